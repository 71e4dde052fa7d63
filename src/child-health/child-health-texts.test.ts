import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { appointmentDateText, daysFromNow, immunisationDateText } from './child-health-texts';

// A time zone far west of Estavia, where midnight in UTC still belongs to the previous day.
vi.hoisted(() => {
  process.env.TZ = 'America/New_York';
});

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 2, 4, 23, 0) }));
afterEach(() => void vi.useRealTimers());

it.each([
  [new Date(2024, 2, 4, 23, 30), 0, '4 Mar 2024, 11:30 pm'],
  [new Date(2024, 2, 5, 0, 5), 1, '5 Mar 2024, 12:05 am'],
  [new Date(2024, 11, 30, 14, 30), 301, '30 Dec 2024, 2:30 pm'],
  [undefined, undefined, ''],
])('an appointment at %s is in %s days, on "%s"', (date, days, text) => {
  const appointment = { date, address: '' };
  expect([daysFromNow(appointment), appointmentDateText(appointment)]).toEqual([days, text]);
});

it.each([
  ['2024-03-05', '5 Mar 2024'],
  ['2024-03-05T00:00:00', '5 Mar 2024'],
  ['2024-03-05T02:00:00Z', '4 Mar 2024'],
  ['soon', ''],
])('shows the date of a dose, %s, as "%s"', (date, text) => {
  expect(immunisationDateText({ sortId: 1, name: 'Polio', sequenceNo: 1, date })).toBe(text);
});
