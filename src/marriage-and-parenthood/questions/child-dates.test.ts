import type { ChildBirthOrder } from '@contracts/rqw/rqw-enumerations';
import { expect, it } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import { type ChildParticulars, firstFifthChildIndexOf, minDobOfAllFifthChildren } from '../child-list';
import { getErrorMsg, getMaxDob, getMinDob } from './child-dates';
import { getDateFromString, getFormattedStringFromDate } from './display-labels';

const day = (text: string) => LocalDate.parse(text);
const today = day('2026-06-15');

const family = (...children: [ChildBirthOrder, string?][]): ChildParticulars =>
  children.map(([order, dob]) => ({ order, dob: dob ? day(dob) : undefined }));

it.each<[string, ChildParticulars, (string | undefined)[]]>([
  ['neighbours bound each other', family([0, '2019-05-02'], [1]), ['..2026-06-15', '2019-05-02..2026-06-15']],
  [
    'across those without a date',
    family([0, '2020-01-01'], [1], [2, '2022-02-02']),
    ['..2022-02-02', '2020-01-01..2022-02-02', '2020-01-01..2026-06-15'],
  ],
  [
    'the fifth and above share theirs',
    family([3, '2020-03-01'], [4, '2021-05-05'], [4, '2021-03-03']),
    ['..2021-03-03', '2020-03-01..2026-06-15', '2020-03-01..2026-06-15'],
  ],
  ['as long as they have any', family([3], [4]), ['..2026-06-15', '..2026-06-15']],
])('%s', (_, children, bounds) => {
  const fifth = firstFifthChildIndexOf(children);
  const minDobOfFifth = minDobOfAllFifthChildren(children, today);
  expect(
    children.map((_child, index) => {
      const min = getMinDob(children, index, fifth);
      return `${min ?? ''}..${getMaxDob(children, index, minDobOfFifth, today)}`;
    }),
  ).toEqual(bounds);
});

it('counts ages in calendar years, and shows that error before the one about the order', () => {
  const message = (dob: string | undefined, now: string) =>
    getErrorMsg({ order: 0, dob: dob ? day(dob) : undefined, inconsistentDobError: true }, day(now))?.split(' ')[0];
  expect(message('2019-12-31', '2026-01-01')).toBe('Benefits');
  expect(message('2020-01-01', '2026-12-31')).toBe('Make');
  expect(message(undefined, '2026-12-31')).toBe('Make');
});

it('formats and parses dates', () => {
  expect(getFormattedStringFromDate(day('2020-08-09'))).toBe('09 Aug 2020');
  expect(getDateFromString('09 Aug 2020')).toEqual(day('2020-08-09'));
  expect([getFormattedStringFromDate(null), getDateFromString('soon')]).toEqual(['', undefined]);
});
