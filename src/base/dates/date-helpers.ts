import {
  ChronoUnit,
  convert,
  formatDate,
  Instant,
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

/** The instant of that date and time in the country, whatever the device's own zone; midnight without a time. */
export function toDate(date: LocalDate, time: LocalTime | Absent = null): Date {
  const wallClock = date.atTime((time ?? LocalTime.MIDNIGHT).truncatedTo(ChronoUnit.SECONDS));
  return new Date(wallClock.toInstant(COUNTRY_OFFSET).toEpochMilli());
}

/**
 * A native date in the device's zone, like the two below. For the country's zone, and for a date in any other form, there
 * is `DateUtils.toZonedDateTime` of the contracts.
 */
export function toZonedDateTime(instant: Date): ZonedDateTime;
export function toZonedDateTime(instant: Date | Absent): ZonedDateTime | null;
export function toZonedDateTime(instant: Date | Absent): ZonedDateTime | null {
  // An instant that could not be read on arrival is still the text that came.
  if (!(instant instanceof Date) || Number.isNaN(instant.getTime())) return null;
  return ZonedDateTime.ofInstant(Instant.ofEpochMilli(instant.getTime()), ZoneId.systemDefault());
}

export function toLocalDate(instant: Date): LocalDate;
export function toLocalDate(instant: Date | Absent): LocalDate | null;
export function toLocalDate(instant: Date | Absent): LocalDate | null {
  return toZonedDateTime(instant)?.toLocalDate() ?? null;
}

/**
 * The other way round: the day's midnight in the device's zone, as date pickers count. Where the clocks skip midnight, the
 * phones' own `new Date(year, month, day)` may be the evening before.
 */
export const toDeviceDate = (date: LocalDate): Date => convert(date).toDate();

export function toLocalTime(instant: Date): LocalTime;
export function toLocalTime(instant: Date | Absent): LocalTime | null;
export function toLocalTime(instant: Date | Absent): LocalTime | null {
  return toZonedDateTime(instant)?.toLocalTime() ?? null;
}

/** Always in English; "" without a value. */
export const getFormattedString = (
  value: LocalDate | LocalTime | LocalDateTime | ZonedDateTime | Absent,
  pattern: string,
): string => (value ? formatDate(value, pattern) : '');

export const getLocalDateNow = (): LocalDate => LocalDate.now();

export const getLocalDateTimeNow = (): LocalDateTime => LocalDateTime.now();

/** Complete months between the dates, in either order; the fraction is the share of the month that has begun. */
export function getMonthsDifference(from: LocalDate, to: LocalDate, withFraction = false): number {
  const wholeMonths = from.until(to, ChronoUnit.MONTHS);
  if (!withFraction) return Math.abs(wholeMonths);
  const lastWholeMonth = from.plusMonths(wholeMonths);
  const days = Math.abs(lastWholeMonth.until(to, ChronoUnit.DAYS));
  return Math.abs(wholeMonths) + days / lastWholeMonth.lengthOfMonth();
}

/** Between the calendar dates of both instants in the device's zone. */
export const getPeriodDifferenceYears = (from: Date, to: Date): Period =>
  Period.between(toLocalDate(from), toLocalDate(to));
