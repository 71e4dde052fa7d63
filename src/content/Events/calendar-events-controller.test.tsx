import { EventApiDomain, EventSessionApiDomain, EventTimeApiDomain } from '@contracts/content/content-records';
import { render, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalDate, LocalTime } from '@/base/dates/dates';
import * as alerts from '@/platform/alerts';
import * as calendar from '@/platform/calendar';
import * as permissions from '@/platform/permissions';
import { press, settled, TestFrame } from '@/testing';
import { CalendarEventsController } from './calendar-events-controller';

type Texts = { [name in keyof EventTimeApiDomain]?: string };

const session = ({ startDate, endDate, startTime, endTime, excludedDates, rrule }: Texts, more = {}) =>
  new EventSessionApiDomain({
    time: new EventTimeApiDomain({
      ...(startDate && { startDate: LocalDate.parse(startDate) }),
      ...(endDate && { endDate: LocalDate.parse(endDate) }),
      ...(startTime && { startTime: LocalTime.parse(startTime) }),
      ...(endTime && { endTime: LocalTime.parse(endTime) }),
      ...(excludedDates && { excludedDates: [LocalDate.parse(excludedDates)] }),
      rrule,
    }),
    ...more,
  });

const eventWith = (...eventSessions: EventSessionApiDomain[]) =>
  new EventApiDomain({
    id: '1',
    type: 'Event',
    title: 'Fair',
    eventVenues: [{ venueName: 'Hall', desc: 'Behind the market', eventSessions }],
  });

const may = { startDate: '2024-05-01', endDate: '2024-05-03' };
const day = { startTime: '09:00', endTime: '17:00' };
const night = { startTime: '22:00', endTime: '02:00' };

it.each<[string, Texts, string[]]>([
  ['one day', { startDate: '2024-05-01', ...day }, ['05-01T01:00 05-01T09:00']],
  [
    'three days except for the second',
    { ...may, ...day, excludedDates: '2024-05-02' },
    ['05-01T01:00 05-01T09:00', '05-03T01:00 05-03T09:00'],
  ],
  ['a night', { startDate: '2024-05-01', ...night }, ['05-01T14:00 05-01T18:00']],
  ['a night with its end date', { ...may, endDate: '2024-05-02', ...night }, ['05-01T14:00 05-01T18:00']],
  ['whole days', { ...may, endDate: '2024-05-02' }, ['05-01T00:00 05-01T00:00', '05-02T00:00 05-02T00:00']],
  ['a start without an end', { startDate: '2024-05-01', startTime: '09:00' }, ['05-01T00:00 05-01T00:00']],
  [
    'every second week',
    { startDate: '2024-05-01', endDate: '2024-05-20', ...day, rrule: 'FREQ=WEEKLY;INTERVAL=2' },
    ['05-01T01:00 05-01T09:00', '05-15T01:00 05-15T09:00'],
  ],
  [
    'a weekly morning whose last date is the day before in UTC',
    {
      startDate: '2024-05-01',
      endDate: '2024-05-08',
      startTime: '07:30',
      endTime: '08:30',
      rrule: 'FREQ=WEEKLY;UNTIL=20240507T233000Z',
    },
    ['04-30T23:30 05-01T00:30', '05-07T23:30 05-08T00:30'],
  ],
  [
    'a weekly night, including the last one',
    { startDate: '2024-05-01', endDate: '2024-05-08', ...night, rrule: 'FREQ=WEEKLY' },
    ['05-01T14:00 05-01T18:00', '05-08T14:00 05-08T18:00'],
  ],
  ['no date', {}, []],
])('finds the calendar dates of %s', (_, time, days) => {
  const [entry] = CalendarEventsController.generateCalendarEvent(eventWith(session(time)), 0);
  const written = entry?.computedDateTime.map((it) => [it.startDate, it.endDate].map((text) => text.slice(5, 16)));
  expect(written?.map((it) => it.join(' '))).toEqual(days);
});

it.each([
  [{ price: { min: 5, max: 5 }, language: ['TA', 'EN'] }, '$5\nENGLISH, TAMIL\nBehind the market\n'],
  [
    { price: { min: 0, max: 12.5 }, detailsUrl: 'https://fair.example' },
    '$0 - $12.5\nBehind the market\nhttps://fair.example',
  ],
  [{ price: { min: 1, desc: 'Pay as you like' } }, 'Pay as you like\nBehind the market\n'],
])('describes a session with %o', (more, description) => {
  const [entry] = CalendarEventsController.generateCalendarEvent(eventWith(session(may, more)), 0);
  expect(entry).toMatchObject({ description, notes: description, location: 'Hall' });
});

const alert = vi.spyOn(alerts, 'alert').mockReturnValue();
const save = vi.spyOn(calendar, 'saveEvent');
const list = vi.spyOn(calendar, 'listCalendars');
const main = { id: 'main', title: '', isPrimary: true, allowsModifications: true };

beforeEach(() => {
  vi.clearAllMocks();
  vi.spyOn(console, 'error').mockReturnValue();
  save.mockResolvedValue('1');
  list.mockResolvedValue([{ ...main, id: 'holidays', allowsModifications: false }, main]);
});

it.each([
  ['granted', 'Added successfully!', () => {}],
  ['granted', 'Oops!', () => save.mockRejectedValueOnce(new Error('full'))],
  ['granted', 'Oops!', () => list.mockResolvedValue([])],
  ['denied', 'Unable to access calendar', () => {}],
] as const)('with the calendar permission %s, shows "%s"', async (permission, message, prepare) => {
  vi.spyOn(permissions, 'obtainPermission').mockResolvedValue({
    permissionGranted: permission === 'granted',
    permissionDetails: { calendar: permission },
  });
  prepare();
  const event = eventWith(session({ ...may, ...day }), session(may));
  render(
    <>
      {CalendarEventsController.addToCalendarButton('Add all', event, 0)}
      {CalendarEventsController.displayToastbar()}
    </>,
    { wrapper: TestFrame },
  );
  await press('Add all');
  await settled();
  const said = screen.queryByText('Added successfully!')?.textContent ?? alert.mock.calls[0]?.[0];
  expect(said).toBe(message);
  const isWritten = permission === 'granted' && (await list()).length > 0;
  expect(save.mock.calls.map(([, details]) => details.calendarId)).toEqual(isWritten ? Array(6).fill('main') : []);
});
