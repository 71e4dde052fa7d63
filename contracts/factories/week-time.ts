import {
  DayOfWeek,
  type LocalDate,
  type LocalDateTime,
  LocalTime,
  TemporalAdjusters,
  type ZonedDateTime,
} from '@js-joda/core';

/** The device's current time, without seconds. */
export const getCurrentStartTime = (): LocalTime => LocalTime.parse(LocalTime.now().toString().slice(0, 5));

/** Returns the first Monday on or after the date. A higher `count` selects a later Monday. */
export function getMonday<T extends LocalDate | LocalDateTime | ZonedDateTime>(date: T, count = 1): T {
  if (count < 1) return date;
  return date.with(TemporalAdjusters.nextOrSame(DayOfWeek.MONDAY)).plusDays(7 * (count - 1)) as T;
}
