import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import {
  addChar,
  capitalizeLetterFollowingSymbols,
  filterRvzBalances,
  formatChildTobToDisplay,
  formatJsDateToDisplay,
  isObjectEmpty,
  isPassportAvailForRenewal,
  joinStringsWithOperator,
  momentParameters,
  toShowMarriageRecord,
} from './display-helpers';

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => void vi.useRealTimers());

it('formats dates and times in English, and returns an empty text for missing or invalid ones', () => {
  expect([undefined, '', '1430', '0005', '1200', '0000', '2561', 'soon'].map(formatChildTobToDisplay)).toEqual([
    '',
    '',
    '2:30pm',
    '12:05am',
    '12:00pm',
    '12:00am',
    '',
    '',
  ]);
  expect([formatJsDateToDisplay(null), formatJsDateToDisplay(new Date(2024, 2, 1), 'MMM yyyy')]).toEqual([
    '',
    'Mar 2024',
  ]);
});

it('uses the calendar year in the last days of December, not the week-based one', () => {
  expect(momentParameters(ZonedDateTime.parse('2024-12-31T09:05+08:00'))).toEqual({
    'DD MMM YYYY, HH:MMpm': '31 Dec 2024, 9:05am',
    YYYY: '2024',
    MM: '12',
    DD: '31',
    'HH:MMpm': '9:05am',
  });
});

it.each([
  [undefined, false],
  [new Date(2024, 4, 14), true],
  [new Date(2024, 4, 15), true],
  [new Date(2025, 1, 15), true],
  [new Date(2025, 1, 16), false],
  [new Date(2026, 4, 15), false],
])('offers to renew a passport that expires on %s: %s', (expiry, expected) => {
  expect(isPassportAvailForRenewal(expiry)).toBe(expected);
});

it.each([
  ['self-employed/part-time (eg tutor)', true, 'self-Employed/Part-Time (E.g. tutor)'],
  ['self-employed/part-time (eg tutor)', false, 'self-Employed/Part-Time (Eg tutor)'],
  ['Driver (EG bus)', true, 'Driver (E.g. bus)'],
  ['a--b - c-', false, 'a--b - c-'],
  [null, true, ''],
])('capitalizes letters after symbols in "%s" (with "E.g.": %s)', (text, mendsExamples, expected) => {
  expect(capitalizeLetterFollowingSymbols(text, mendsExamples)).toBe(expected);
});

it('finds the parts of a record that have a value', () => {
  expect([toShowMarriageRecord({ status: '1' }, true), toShowMarriageRecord({ status: '2' }, false)]).toEqual([
    false,
    false,
  ]);
  expect(toShowMarriageRecord({ status: '2' }, true)).toBe(true);
  expect(filterRvzBalances([{ amount: 0 }, { amount: 120.5 }, {}])).toEqual([120.5]);
  expect([isObjectEmpty(null), isObjectEmpty({ a: null, b: '' }), isObjectEmpty({ a: 'x', b: null })]).toEqual([
    true,
    true,
    false,
  ]);
  expect([addChar('12', ':', 5), addChar('12', ':', -1), addChar('', ':', 0)]).toEqual(['12:', ':12', null]);
  expect(joinStringsWithOperator(', ', undefined, 'a', '', 'b')).toBe('a, b');
});
