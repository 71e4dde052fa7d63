import {
  ChronoUnit,
  convert,
  formatDate,
  Instant,
  IsoFields,
  LocalDate,
  LocalDateTime,
  LocalTime,
  Period,
  ZonedDateTime,
  ZoneId,
  ZoneOffset,
} from './dates';

const COUNTRY_OFFSET = ZoneOffset.ofHours(8);

type Absent = null | undefined;

/** Converts a date and time in the country's zone, whatever the device's own zone is. Without a time: midnight. */
export function toDate(date: LocalDate, time: LocalTime | Absent = null): Date {
  const wallClock = date.atTime((time ?? LocalTime.MIDNIGHT).truncatedTo(ChronoUnit.SECONDS));
  return new Date(wallClock.toInstant(COUNTRY_OFFSET).toEpochMilli());
}

/**
 * Converts to the device's zone, like `toLocalDate` and `toLocalTime` below. For the country's zone, and for dates in
 * any other form, use `DateUtils.toZonedDateTime` from the contracts.
 */
export function toZonedDateTime(instant: Date): ZonedDateTime;
export function toZonedDateTime(instant: Date | Absent): ZonedDateTime | null;
export function toZonedDateTime(instant: Date | Absent): ZonedDateTime | null {
  // A date that couldn't be parsed when the answer arrived is still a text, whatever its type says.
  if (!(instant instanceof Date) || Number.isNaN(instant.getTime())) return null;
  return ZonedDateTime.ofInstant(Instant.ofEpochMilli(instant.getTime()), ZoneId.systemDefault());
}

export function toLocalDate(instant: Date): LocalDate;
export function toLocalDate(instant: Date | Absent): LocalDate | null;
export function toLocalDate(instant: Date | Absent): LocalDate | null {
  return toZonedDateTime(instant)?.toLocalDate() ?? null;
}

/**
 * Returns midnight of that day in the device's zone, as date pickers expect it. `new Date(year, month, day)` isn't
 * safe: where a clock change skips midnight, phones may return the evening before.
 */
export const toDeviceDate = (date: LocalDate): Date => convert(date).toDate();

export function toLocalTime(instant: Date): LocalTime;
export function toLocalTime(instant: Date | Absent): LocalTime | null;
export function toLocalTime(instant: Date | Absent): LocalTime | null {
  return toZonedDateTime(instant)?.toLocalTime() ?? null;
}

type Formattable = LocalDate | LocalTime | LocalDateTime | ZonedDateTime;

/** Replaces `YYYY`, which `formatDate` takes for the calendar year. A date that couldn't be parsed has no `get`. */
const withWeekYear = (pattern: string, value: Formattable) =>
  pattern.replace('YYYY', () => String(value.get?.(IsoFields.WEEK_BASED_YEAR)));

/**
 * Always in English; "" without a value. Use `yyyy` for the calendar year. `YYYY` is the year that the week belongs to:
 * around New Year, it may be the next or the previous one.
 */
export const getFormattedString = (value: Formattable | Absent, pattern: string): string =>
  value ? formatDate(value, withWeekYear(pattern, value)) : '';

export const getLocalDateNow = (): LocalDate => LocalDate.now();

export const getLocalDateTimeNow = (): LocalDateTime => LocalDateTime.now();

/** Whole months between the dates, in either order. `withFraction` adds the elapsed share of the current month. */
export function getMonthsDifference(from: LocalDate, to: LocalDate, withFraction = false): number {
  const wholeMonths = from.until(to, ChronoUnit.MONTHS);
  if (!withFraction) return Math.abs(wholeMonths);
  const lastWholeMonth = from.plusMonths(wholeMonths);
  const days = Math.abs(lastWholeMonth.until(to, ChronoUnit.DAYS));
  return Math.abs(wholeMonths) + days / lastWholeMonth.lengthOfMonth();
}

/** The period between the calendar dates of both instants, in the device's zone. */
export const getPeriodDifferenceYears = (instantA: Date, instantB: Date): Period =>
  Period.between(toLocalDate(instantA), toLocalDate(instantB));
