import { expect, it } from 'vitest';
import { getFormattedString, getMonthsDifference, getPeriodDifferenceYears, toDate, toLocalDate } from './date-helpers';
import { LocalDate, LocalTime } from './dates';

const day = (text: string) => LocalDate.parse(text);

it("converts a date and time in the country's zone", () => {
  expect(toDate(day('2024-03-05')).toISOString()).toBe('2024-03-04T16:00:00.000Z');
  expect(toDate(day('2024-03-05'), LocalTime.parse('09:30:15.5')).toISOString()).toBe('2024-03-05T01:30:15.000Z');
});

it.each([
  ['2024-01-15', '2024-03-20', 2, 2 + 5 / 31],
  ['2024-03-20', '2024-01-15', 2, 2 + 5 / 31],
  ['2024-01-31', '2024-02-29', 0, 29 / 31],
  ['2024-01-31', '2024-03-01', 1, 1 + 1 / 29],
])('counts the months from %s to %s', (from, to, whole, withFraction) => {
  expect(getMonthsDifference(day(from), day(to))).toBe(whole);
  expect(getMonthsDifference(day(from), day(to), true)).toBeCloseTo(withFraction, 10);
});

it('counts full years by the calendar, not by hours', () => {
  const yearsOn = (month: number, date: number) =>
    getPeriodDifferenceYears(new Date(1969, 5, 15, 23), new Date(2024, month, date, 1)).years();
  expect([yearsOn(5, 14), yearsOn(5, 15)]).toEqual([54, 55]);
});

it('tells the year from the year of the week', () => {
  expect(getFormattedString(day('2024-12-30'), 'yyyy, YYYY')).toBe('2024, 2025');
});

it('converts a missing or invalid date to nothing', () => {
  expect([toLocalDate(null), getFormattedString(null, 'dd')]).toEqual([null, '']);
  expect(getFormattedString(toLocalDate(new Date('soon')), 'dd')).toBe('');
});
