/** Midnight of the same day, in the device's time zone. */
export const dayOf = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate());

const isLaterDay = (date: Date, other: Date) => dayOf(date) > dayOf(other);

type Bound = Date | null | undefined;

/** Compares whole days: 10 o'clock today is not later than today. */
export const areBoundsCrossed = (minDate: Bound, maxDate: Bound): boolean =>
  Boolean(minDate && maxDate && isLaterDay(minDate, maxDate));

/** The date that a picker shows first: the given one or today. If it is out of bounds, the nearest bound. */
export function startingDate(date: Date | null | undefined, minDate: Bound, maxDate: Bound): Date {
  const wanted = date ?? dayOf(new Date());
  if (maxDate && isLaterDay(wanted, maxDate)) return maxDate;
  if (minDate && isLaterDay(minDate, wanted)) return minDate;
  return wanted;
}
