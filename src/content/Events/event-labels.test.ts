/*
 * Checks the label functions along with the date sections and the session aggregates, mostly as
 * tables of inputs and expected texts. The fake clock is installed before each test and removed
 * after it, so a date set in one test can't leak into another.
 */
import { EventSessionApiDomain, EventTimeApiDomain } from '@contracts/content/content-records';
import { EventSummaryApiDomain } from '@contracts/content/content-summaries';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LocalDate, LocalTime } from '@/base/dates/dates';
import { checkIsDateValidForNow, DateSectionUtils } from './date-sections';
import {
  formatPriceLabel,
  getDateLabel,
  getDateTimeDescriptionLabel,
  getTimeLabel,
  toEventSummaryDomain,
} from './event-labels';
import type { DateSection } from './events-slice';
import { aggregateSessions } from './session-aggregates';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

const day = (text: string | null) => text && LocalDate.parse(text);
const time = (text: string | null) => text && LocalTime.parse(text);

// An end that equals the start or is missing is left out. Without a start there is no date text,
// even if the end is known.
it.each([
  ['2025-01-05', '2025-01-05', '5 Jan 2025'],
  ['2024-12-30', '2025-01-02', '30 Dec 2024 - 2 Jan 2025'],
  ['2025-01-05', null, '5 Jan 2025'],
  [null, '2025-01-05', 'NO DATES'],
])('formats the dates %s to %s as %s', (start, end, label) => {
  expect(getDateLabel(day(start) || null, day(end) || null)).toBe(label);
});

// The flags are isFullDay and isMultiTime, in this order. If both are set, the full day wins.
it.each([
  ['09:00', '09:00', [], '9:00am'],
  ['09:00', '13:30', [], '9:00am - 1:30pm'],
  [null, null, [], 'All Day'],
  ['09:00', '13:30', [false, true], 'Various timings'],
  ['09:00', '13:30', [true, true], 'All Day'],
] as const)('formats the times %s to %s %j as %s', (start, end, flags, label) => {
  expect(getTimeLabel(time(start) || null, time(end) || null, ...flags)).toBe(label);
});

// A missing minimum isn't the same as 0: with a maximum of 8, the first gives "$8" and the second
// "$0 - 8". A minimum of 20 with a maximum of 10, or with none, gives an empty text.
it.each([
  [0, 0, 'FREE'],
  [undefined, undefined, 'FREE'],
  [10, 10, '$10'],
  [10.5, 10.5, '$10.50'],
  [5, 1200, '$5 - 1,200'],
  [0, 8, '$0 - 8'],
  [undefined, 8, '$8'],
  [20, 10, ''],
  [20, undefined, ''],
])('formats the prices %s to %s as "%s"', (min, max, label) => {
  expect(formatPriceLabel(min, max)).toBe(label);
});

// A description wins over the rule, but an empty one doesn't count. No rule gives null, while an
// unreadable rule gives a fallback text and a warning.
it.each([
  ['FREQ=WEEKLY;BYDAY=MO', 'Mondays', 'Mondays'],
  ['RRULE:FREQ=WEEKLY;BYDAY=MO,WE', '', 'Every week on Monday, Wednesday'],
  ['FREQ=MONTHLY;BYDAY=SA;BYSETPOS=-1', null, 'Every month on the last Saturday'],
  ['', undefined, null],
  ['FREQ=NEVER', undefined, 'No session descriptions'],
])('describes the recurrence rule "%s"', (rrule, desc, label) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  expect(getDateTimeDescriptionLabel(rrule, desc)).toBe(label);
});

it("creates the texts of an event's card", () => {
  // Although isMultiLocation is false, the card says that the locations vary, because the summary
  // has no venue name.
  const summary = new EventSummaryApiDomain({ id: '1', title: 'Fair', isMultiLocation: false, dateDesc: 'every week' });
  expect(toEventSummaryDomain(summary)).toMatchObject({
    dateLabel: 'NO DATES',
    timeLabel: 'All Day',
    dateTimeDesc: 'Every week',
    priceLabel: 'FREE',
    locationLabel: 'Various locations',
  });
});

// 1 May 2024 is a Wednesday. On Saturday "thisWeekend" means the current weekend, but on Sunday it
// is already the next one, 11 to 12 May.
it.each<[string, DateSection, string, string | undefined]>([
  ['2024-05-01', 'anyDay', '2024-05-01', undefined],
  ['2024-05-01', 'tomorrow', '2024-05-02', '2024-05-02'],
  ['2024-05-01', 'thisWeekend', '2024-05-04', '2024-05-05'],
  ['2024-05-04', 'thisWeekend', '2024-05-04', '2024-05-05'],
  ['2024-05-05', 'thisWeekend', '2024-05-11', '2024-05-12'],
])('on %s, "%s" means %s to %s', (today, section, start, end) => {
  vi.setSystemTime(`${today}T12:00:00`);
  const { dateStart, dateEnd } = DateSectionUtils.toDate(section);
  expect([dateStart?.toString(), dateEnd?.toString()]).toEqual([start, end]);
});

// Noon UTC is 8pm at UTC+8. Times without a zone are read as the country's, so 19:59 has passed
// and 20:01 hasn't. 11:59Z is the same moment as 19:59 there.
it.each([
  ['2024-05-01T19:59', undefined, true],
  ['2024-05-01T20:01', undefined, false],
  ['2024-05-01T11:59:00Z', '2024-05-01T20:01', true],
  ['2024-05-01T10:00', '2024-05-01T19:59', false],
  ['soon', undefined, false],
])('at 8pm in the country, the period from %s to %s is now: %s', (start, end, isValid) => {
  vi.setSystemTime('2024-05-01T12:00:00Z');
  expect(checkIsDateValidForNow(start, end)).toBe(isValid);
});

// The two language arrays are separate objects with equal contents and still count as common. The
// prices 5 and 6 differ, so there is no common price.
it('finds the details that all sessions have in common', () => {
  const session = (startTime: string, price: number, language?: 'EN'[]) =>
    new EventSessionApiDomain({
      time: new EventTimeApiDomain({ startTime: LocalTime.parse(startTime), startDate: LocalDate.of(2024, 5, 1) }),
      price: { max: price },
      language,
    });
  const {
    time: common,
    price,
    date,
    languages,
  } = aggregateSessions([session('09:00', 5, ['EN']), session('09:00', 6, ['EN'])]);
  expect([common?.startTime?.toString(), price, date?.startDate?.toString(), languages]).toEqual([
    '09:00',
    undefined,
    '2024-05-01',
    ['EN'],
  ]);
});
