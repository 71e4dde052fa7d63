import type { EventTimeApiDomain } from '@contracts/content/content-records';
import { DateUtils } from '@contracts/core';
import { RRule } from 'rrule';
import { toDate } from '@/base/dates/date-helpers';
import { LocalDate, type LocalDateTime, LocalTime, ZoneOffset } from '@/base/dates/dates';
import { Logger } from '@/base/logger';

/** Of a rule without an end. */
const MOST_DATES = 100;

/** Rules know no zones. They run on the country's clock, read as if it showed UTC: else weekdays and months could shift. */
const readAsUtc = (wallClock: LocalDateTime) => new Date(wallClock.toInstant(ZoneOffset.UTC).toEpochMilli());

/** Whether the session has begun for the last time. Without a time of day that is known once the day is over. */
export function hasBegun({ startDate, endDate, startTime, rrule }: EventTimeApiDomain): boolean {
  const lastDay = endDate ?? (rrule ? null : startDate);
  return !!lastDay && toDate(lastDay, startTime ?? LocalTime.MAX).getTime() <= Date.now();
}

/** The dates on which a recurring session takes place, from that moment on. */
export function getAllDates(time: EventTimeApiDomain, from = new Date()): LocalDate[] {
  const { startDate, endDate, startTime, rrule, excludedDates } = time;
  const earliest = DateUtils.toZonedDateTime(from, DateUtils.QZ_TZ)?.toLocalDateTime();
  if (!startDate || !rrule || !earliest) return [];
  const start = readAsUtc(earliest);
  let hasReachedStart = false;
  try {
    const rule = new RRule({
      ...RRule.parseString(rrule),
      tzid: null,
      dtstart: readAsUtc(startDate.atTime(startTime ?? LocalTime.MIDNIGHT)),
      // All of the last day: a session that passes midnight begins later than it ends.
      ...(endDate && { until: readAsUtc(endDate.atTime(LocalTime.MAX)) }),
    });
    const occurrences = rule.all((occurrence, index) => {
      if (!endDate && index >= MOST_DATES && hasReachedStart) return false;
      hasReachedStart ||= occurrence >= start;
      return true;
    });
    return occurrences
      .filter((occurrence) => occurrence >= start)
      .map((occurrence) => LocalDate.parse(occurrence.toISOString().slice(0, 10)))
      .filter((date) => !excludedDates?.some((excluded) => excluded.equals(date)));
  } catch (error) {
    Logger.warn(`The recurrence rule "${rrule}" can't be read`, error);
    return [];
  }
}
