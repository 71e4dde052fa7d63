import type { EventTimeApiDomain } from '@contracts/content/content-records';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LocalDate, LocalTime } from '@/base/dates/dates';
import { getAllDates } from '../../occurrence-dates';
import { EvenDetailsService } from './even-details-service';

beforeEach(() => {
  // Thursday, 3pm in the country's time zone.
  vi.useFakeTimers({ now: new Date('2024-03-07T07:00:00Z') });
});
afterEach(() => {
  vi.useRealTimers();
});

const day = (text: string) => LocalDate.parse(text);
const at = (hour: number, minute = 0) => LocalTime.of(hour, minute);
const march5 = { startDate: day('2024-03-05') };
const evening = { startTime: at(18), endTime: at(19) };

it.each<[string, EventTimeApiDomain, string, string, boolean]>([
  ['a morning', { ...march5, startTime: at(9), endTime: at(12, 30) }, '05T01:00', '05T04:30', false],
  ['a day without times', march5, '04T16:01', '05T15:59', true],
  ['an open end', { ...march5, startTime: at(9) }, '05T01:00', '05T15:59', true],
  ['three days', { ...march5, endDate: day('2024-03-07') }, '04T16:01', '07T15:59', true],
  ['a night', { ...march5, startTime: at(22), endTime: at(2) }, '05T14:00', '05T18:00', false],
  ['a daily rule', { startDate: day('2024-01-01'), ...evening, rrule: 'FREQ=DAILY' }, '06T10:00', '06T11:00', false],
  // In UTC that is still Sunday.
  [
    'Mondays before eight',
    { startDate: day('2024-01-01'), startTime: at(7), endTime: at(8), rrule: 'RRULE:FREQ=WEEKLY;BYDAY=MO' },
    '10T23:00',
    '11T00:00',
    false,
  ],
  [
    'a daily rule over several years',
    { startDate: day('2020-01-01'), ...evening, rrule: 'FREQ=DAILY' },
    '06T10:00',
    '06T11:00',
    false,
  ],
  [
    'the last night of a weekly rule',
    {
      startDate: day('2024-02-01'),
      endDate: day('2024-03-07'),
      startTime: at(22),
      endTime: at(2),
      rrule: 'FREQ=WEEKLY',
    },
    '07T14:00',
    '07T18:00',
    false,
  ],
  [
    'the last evening before the end of a rule, which is in UTC',
    { startDate: day('2024-02-01'), ...evening, rrule: 'FREQ=WEEKLY;UNTIL=20240307T155959Z' },
    '07T10:00',
    '07T11:00',
    false,
  ],
  ['a rule that has ended', { ...march5, ...evening, rrule: 'FREQ=DAILY;COUNT=1' }, '05T10:00', '05T11:00', false],
  ['an invalid rule', { ...march5, ...evening, rrule: 'weekly?' }, '05T10:00', '05T11:00', false],
])('converts %s to a calendar event', (_, time, start, end, allDay) => {
  vi.spyOn(console, 'warn').mockReturnValue();
  const session = { time: { startTime: undefined, ...time }, detailsUrl: 'https://a.example' };
  const entry = new EvenDetailsService().eventSessionToCalendarEventConfig(
    'Yoga ()',
    'Slow',
    { venueName: 'Hall' },
    session as never,
  );
  expect(entry).toEqual({
    title: 'Yoga ()',
    notes: 'Slow',
    location: 'Hall',
    url: 'https://a.example',
    allDay,
    startDate: `2024-03-${start}:00.000Z`,
    endDate: `2024-03-${end}:00.000Z`,
  });
});

it('lists at most 100 dates of an endless rule, without the excluded ones', () => {
  const time = { startDate: day('2024-03-08'), rrule: 'FREQ=DAILY' };
  expect(getAllDates(time)).toHaveLength(100);
  const [first] = getAllDates({ ...time, excludedDates: [day('2024-03-08')] });
  expect(first?.toString()).toBe('2024-03-09');
});
