import { afterEach, expect, it, vi } from 'vitest';
import { isExpiredEdd, maskKtwx } from '../profile-helpers';
import { convertDateOnlyFieldsToString, convertTime, generateAgeString, getUTCDate, parseDate } from './recordia-dates';

afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['0930', '9:30 AM'],
  ['0005', '12:05 AM'],
  ['2400', '12:00 AM'],
  ['1200', '12:00 PM'],
  ['2359', '11:59 PM'],
  ['0960', 'invalid time'],
  ['2500', 'invalid time'],
  ['-100', 'invalid time'],
  ['930', 'invalid time'],
  ['ab30', 'invalid time'],
])('converts the time %s to %s', (text, written) => {
  expect(convertTime(text)).toBe(written);
});

it.each([
  ['2022-02-10', '2 yrs 3 mths old'],
  ['2023-05-15', '1 yr old'],
  ['2023-04-15', '1 yr 1 mth old'],
  ['2023-12-15', '5 mths old'],
  ['2024-05-03', '12 days old'],
  ['2024-05-15', '0 day old'],
])('describes the age of a person born on %s as "%s"', (birth, age) => {
  vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) });
  expect(generateAgeString(parseDate(birth) ?? new Date())).toBe(age);
});

it('parses dates in all their forms', () => {
  const midnight = new Date(2024, 4, 6);
  expect([parseDate('2024-05-06'), parseDate(midnight.getTime()), parseDate(midnight.toISOString())]).toEqual(
    Array(3).fill(midnight),
  );
  expect(parseDate(0)).toEqual(new Date(0));
  expect([parseDate(''), parseDate(null), parseDate('soon'), getUTCDate('2023-02-30')]).toEqual(Array(4).fill(null));
});

it('converts the named dates of a record to calendar dates at every depth', () => {
  const record = {
    T1: { dob: new Date(2019, 0, 2, 23, 30), name: 'IVA', tob: 'null', order: 1 },
    T2: { dob: 'null', dates: { dob: [new Date(2020, 0, 1), '2020-01-02'] } },
    none: null,
  };
  expect(convertDateOnlyFieldsToString(record, ['dob'])).toEqual({
    T1: { dob: '2019-01-02', name: 'IVA', tob: null, order: 1 },
    T2: { dob: null, dates: { dob: ['2020-01-01', '2020-01-02'] } },
    none: null,
  });
  expect(() => convertDateOnlyFieldsToString({ dob: 'soon' }, ['dob'])).toThrow('key: dob , value: soon');
});

it.each([
  ['2024-02-28', true],
  ['2024-02-29', false],
  [null, false],
])('counts the delivery date %s as expired on 31 March 2024: %s', (date, isOver) => {
  vi.useFakeTimers({ now: new Date(2024, 2, 31, 12) });
  expect(isExpiredEdd(date)).toBe(isOver);
});

it.each<[args: Parameters<typeof maskKtwx>, masked: string]>([
  [['S1234567A'], 'Sxxxx567A'],
  [['S12'], 'Sxx'],
  [[''], ''],
  [['S1234567A', '*', 3, 3], 'S1234567A'],
  [['S1234567A', '*', 0, 2], '**234567A'],
])('masks %j as %s', (args, masked) => {
  expect(maskKtwx(...args)).toBe(masked);
});
