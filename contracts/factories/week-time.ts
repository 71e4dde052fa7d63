import {
  DayOfWeek,
  type LocalDate,
  type LocalDateTime,
  LocalTime,
  TemporalAdjusters,
  type ZonedDateTime,
} from '@js-joda/core';

/** The device's time, without its seconds. */
export const getCurrentStartTime = (): LocalTime => LocalTime.parse(LocalTime.now().toString().slice(0, 5));

/** The first Monday on or after the date, or a later one. */
export function getMonday<T extends LocalDate | LocalDateTime | ZonedDateTime>(date: T, count = 1): T {
  if (count < 1) return date;
  return date.with(TemporalAdjusters.nextOrSame(DayOfWeek.MONDAY)).plusDays(7 * (count - 1)) as T;
}
