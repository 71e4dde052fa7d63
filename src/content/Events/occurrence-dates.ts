import type { EventTimeApiDomain } from '@contracts/content/content-records';
import { DateUtils } from '@contracts/core';
import { type Options, RRule } from 'rrule';
import { LocalDate, type LocalDateTime, LocalTime, ZoneOffset } from '@/base/dates/dates';
import { Logger } from '@/base/logger';

/** The limit for a rule without an end. */
const MOST_DATES = 100;

/**
 * Recurrence rules ignore time zones. So they get the country's local time as if it were UTC. Real UTC could shift
 * weekdays and months.
 */
const readAsUtc = (wallClock: LocalDateTime) => new Date(wallClock.toInstant(ZoneOffset.UTC).toEpochMilli());

const onCountryClock = (instant: Date) => DateUtils.toZonedDateTime(instant, DateUtils.QZ_TZ)?.toLocalDateTime();

/** Reads a recurrence rule. If the rule ends at a time in UTC, converts that to the country's local time. */
export function readRule(rrule: string): Partial<Options> {
  const rule = RRule.parseString(rrule);
  const until = rule.until && /UNTIL=\w+Z/.test(rrule) ? onCountryClock(rule.until) : undefined;
  return until ? { ...rule, until: readAsUtc(until) } : rule;
}

/** Returns the dates of a recurring session, from a given time on. */
export function getAllDates(time: EventTimeApiDomain, from = new Date()): LocalDate[] {
  const { startDate, endDate, startTime, rrule, excludedDates } = time;
  const earliest = onCountryClock(from);
  if (!startDate || !rrule || !earliest) return [];
  const start = readAsUtc(earliest);
  let hasReachedStart = false;
  try {
    const rule = new RRule({
      ...readRule(rrule),
      tzid: null,
      dtstart: readAsUtc(startDate.atTime(startTime ?? LocalTime.MIDNIGHT)),
      // Includes the whole last day: a session that passes midnight begins later in the day than it ends.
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
