import type { EventApiDomain, EventSessionApiDomain, EventTimeApiDomain } from '@contracts/content/content-records';
import { DateUtils, QELLanguage } from '@contracts/core';
import { RRule } from 'rrule';
import { toDate } from '@/base/dates/date-helpers';
import { formatDate, type LocalDate, LocalTime, type ZonedDateTime } from '@/base/dates/dates';
import { Logger } from '@/base/logger';

/** Moments as the device's calendar takes them. For an all-day event they name the day on the country's clock. */
interface CalendarDay {
  startDate: string;
  endDate: string;
}

/** A session, with every day on which it takes place. */
export interface CalendarEntry {
  id: string;
  title: string;
  allDay: boolean;
  computedDateTime: CalendarDay[];
  location: string;
  description: string;
  notes: string;
  url: string;
}

const onCountryClock = (instant: Date) => DateUtils.toZonedDateTime(instant, DateUtils.QZ_TZ);

/** "2024-05-01T01:00:00.000Z": in UTC, or what the country's clocks show. */
export function zonedDateTimeFormat(instant: Date, inCountryZone = false): string {
  const time = DateUtils.toZonedDateTime(instant, inCountryZone ? DateUtils.QZ_TZ : 'UTC');
  return time ? formatDate(time, 'YYYY-MM-DDTHH:mm:ss.SSS[Z]') : '';
}

type Dates = readonly LocalDate[] | null | undefined;

/** `text`: the day's start on the country's clock. */
export const shouldExcludeDate = (text: string, excludedDates: Dates): boolean =>
  (excludedDates ?? []).some((date) => date.toString() === text.slice(0, 10));

/** The days from one moment to the other, each with their times of day. An event that passes midnight ends a day later. */
export function getArrayOfDates(start: Date, end: Date, excludedDates: Dates, allDay: boolean): CalendarDay[] {
  const [from, to] = [onCountryClock(start), onCountryClock(end)];
  if (!from || !to) return [];
  const first = allDay ? from.with(LocalTime.MIDNIGHT) : from;
  const endTime = allDay ? LocalTime.MIDNIGHT : to.toLocalTime();
  const endOf = (day: ZonedDateTime) => {
    const sameDay = day.with(endTime);
    return sameDay.isBefore(day) ? sameDay.plusDays(1) : sameDay;
  };
  const text = (moment: ZonedDateTime) => zonedDateTimeFormat(new Date(moment.toInstant().toEpochMilli()), allDay);

  const days: CalendarDay[] = [];
  // The first day counts in any case: of an event that passes midnight only the first evening may be named.
  for (let day = first; day === first || !day.isAfter(to); day = day.plusDays(1)) {
    if (!shouldExcludeDate(day.toLocalDate().toString(), excludedDates)) {
      days.push({ startDate: text(day), endDate: text(endOf(day)) });
    }
  }
  return days;
}

/** Rules count in UTC, so a calendar date is its midnight there. */
const utcMidnight = (date: LocalDate) => new Date(`${date}T00:00:00Z`);

/** The days between first and last that the session leaves out: a weekly one all but one a week. */
function freeDaysOf({ startDate, endDate, rrule, excludedDates }: EventTimeApiDomain): Dates {
  if (!startDate || !endDate || !rrule) return excludedDates;
  try {
    const dtstart = utcMidnight(startDate);
    const rule = new RRule({ ...RRule.parseString(rrule), dtstart });
    const occurrences = new Set(
      rule.between(dtstart, utcMidnight(endDate), true).map((it) => it.toISOString().slice(0, 10)),
    );
    const freeDays = [...(excludedDates ?? [])];
    for (let day = startDate; !day.isAfter(endDate); day = day.plusDays(1)) {
      if (!occurrences.has(day.toString())) freeDays.push(day);
    }
    return freeDays;
  } catch (error) {
    Logger.warn(`The recurrence rule "${rrule}" can't be read`, error);
    return excludedDates;
  }
}

function priceText({ price }: EventSessionApiDomain): string {
  const { min, max, desc } = price ?? {};
  if (desc) return desc;
  const amounts = [...new Set([min, max])].filter((amount) => typeof amount === 'number');
  return amounts.map((amount) => `$${amount}`).join(' - ');
}

/** Their names in the enumeration, in its order. */
const languagesText = ({ language }: EventSessionApiDomain): string =>
  QELLanguage.fn
    .keys()
    .filter((name) => language?.includes(QELLanguage[name]))
    .join(', ');

function toEntry(event: EventApiDomain, venueIndex: number, session: EventSessionApiDomain): CalendarEntry {
  const { venueName, desc } = event.eventVenues?.[venueIndex] ?? {};
  const { time = {} } = session;
  const { startDate, endDate, startTime, endTime } = time;
  const allDay = !startTime || !endTime;
  const { specialInstructions, detailsUrl } = session;
  const lines = [priceText(session), languagesText(session), desc, specialInstructions];
  const description = lines.map((line) => (line ? `${line}\n` : '')).join('') + (detailsUrl ?? '');
  const computedDateTime = startDate
    ? getArrayOfDates(toDate(startDate, startTime), toDate(endDate ?? startDate, endTime), freeDaysOf(time), allDay)
    : [];
  Logger.info('computedDateTime ', computedDateTime);
  return {
    id: event.id,
    title: event.title,
    allDay,
    computedDateTime,
    location: venueName ?? '',
    description,
    notes: description,
    url: detailsUrl ?? '',
  };
}

/** One entry for each session of the venue. */
export const generateCalendarEvent = (event: EventApiDomain, venueIndex: number): CalendarEntry[] =>
  (event.eventVenues?.[venueIndex]?.eventSessions ?? []).map((session) => toEntry(event, venueIndex, session));
