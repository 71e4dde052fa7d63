import type { EventApiDomain, EventSessionApiDomain, EventTimeApiDomain } from '@contracts/content/content-records';
import { DateUtils, QELLanguage } from '@contracts/core';
import { toDate } from '@/base/dates/date-helpers';
import { formatDate, type LocalDate, LocalTime, type ZonedDateTime } from '@/base/dates/dates';
import { Logger } from '@/base/logger';
import { getAllDates } from './occurrence-dates';

/** Start and end for the device's calendar. For an all-day event, both contain the date in the country's time zone. */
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

/**
 * Returns for instance "2024-05-01T01:00:00.000Z". With `inCountryZone`, that is the country's local time despite the
 * "Z".
 */
export function zonedDateTimeFormat(instant: Date, inCountryZone = false): string {
  const time = DateUtils.toZonedDateTime(instant, inCountryZone ? DateUtils.QZ_TZ : 'UTC');
  return time ? formatDate(time, 'YYYY-MM-DDTHH:mm:ss.SSS[Z]') : '';
}

type Dates = readonly LocalDate[] | null | undefined;

/** `text` begins with a date in the country's time zone. */
export const shouldExcludeDate = (text: string, excludedDates: Dates): boolean =>
  (excludedDates ?? []).some((date) => date.toString() === text.slice(0, 10));

/**
 * Returns an entry for each day from `start` to `end`, always with the same times of day. An event that passes midnight
 * ends on the next day.
 */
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
  // The first day always counts. If an event passes midnight but has only one date, `end` is earlier than `start`.
  for (let day = first; day === first || !day.isAfter(to); day = day.plusDays(1)) {
    if (!shouldExcludeDate(day.toLocalDate().toString(), excludedDates)) {
      days.push({ startDate: text(day), endDate: text(endOf(day)) });
    }
  }
  return days;
}

/**
 * `endDate` is the last day on which a recurring session begins. If the session passes midnight, it ends a day later.
 */
function lastDayOf({ endDate, startTime, endTime, rrule }: EventTimeApiDomain): LocalDate | undefined {
  const passesMidnight = startTime && endTime?.isBefore(startTime);
  return rrule && passesMidnight ? endDate?.plusDays(1) : endDate;
}

/**
 * Returns the days on which a recurring session doesn't take place. For a weekly session, these are six days a week.
 */
function freeDaysOf(time: EventTimeApiDomain): Dates {
  const { startDate, endDate, startTime, rrule, excludedDates } = time;
  if (!startDate || !endDate || !rrule) return excludedDates;
  const dates = new Set(getAllDates(time, toDate(startDate, startTime)).map(String));
  // The rule can't be read, so the session may take place on every day.
  if (dates.size === 0) return excludedDates;
  const freeDays: LocalDate[] = [];
  for (let day = startDate; !day.isAfter(endDate); day = day.plusDays(1)) {
    if (!dates.has(day.toString())) freeDays.push(day);
  }
  return freeDays;
}

function priceText({ price }: EventSessionApiDomain): string {
  const { min, max, desc } = price ?? {};
  if (desc) return desc;
  const amounts = [...new Set([min, max])].filter((amount) => typeof amount === 'number');
  return amounts.map((amount) => `$${amount}`).join(' - ');
}

/** Returns the names of the languages in the enum, in the enum's order. */
const languagesText = ({ language }: EventSessionApiDomain): string =>
  QELLanguage.fn
    .keys()
    .filter((name) => language?.includes(QELLanguage[name]))
    .join(', ');

function toEntry(event: EventApiDomain, venueIndex: number, session: EventSessionApiDomain): CalendarEntry {
  const { venueName, desc } = event.eventVenues?.[venueIndex] ?? {};
  const time = session.time ?? {};
  const { startDate, startTime, endTime } = time;
  const allDay = !startTime || !endTime;
  const { specialInstructions, detailsUrl } = session;
  const lines = [priceText(session), languagesText(session), desc, specialInstructions];
  const description = lines.map((line) => (line ? `${line}\n` : '')).join('') + (detailsUrl ?? '');
  const computedDateTime = startDate
    ? getArrayOfDates(
        toDate(startDate, startTime),
        toDate(lastDayOf(time) ?? startDate, endTime),
        freeDaysOf(time),
        allDay,
      )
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

/** Creates one entry for each session of the venue. */
export const generateCalendarEvent = (event: EventApiDomain, venueIndex: number): CalendarEntry[] =>
  (event.eventVenues?.[venueIndex]?.eventSessions ?? []).map((session) => toEntry(event, venueIndex, session));
