/** Local midnight of a moment's day. */
export const dayOf = (date: Date): Date => new Date(date.getFullYear(), date.getMonth(), date.getDate());

const isLaterDay = (date: Date, other: Date) => dayOf(date) > dayOf(other);

type Bound = Date | null | undefined;

/** Whole days count: a child born today at ten is no later than today. */
export const areBoundsCrossed = (minDate: Bound, maxDate: Bound): boolean =>
  Boolean(minDate && maxDate && isLaterDay(minDate, maxDate));

/** The date that a picker opens on: the given one, else today, or the bound that it lies beyond. */
export function startingDate(date: Date | null | undefined, minDate: Bound, maxDate: Bound): Date {
  const wanted = date ?? dayOf(new Date());
  if (maxDate && isLaterDay(wanted, maxDate)) return maxDate;
  if (minDate && isLaterDay(minDate, wanted)) return minDate;
  return wanted;
}
