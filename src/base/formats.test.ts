import { expect, it, vi } from 'vitest';
import {
  getFormattedDate,
  lastUpdatedDateTimeFormatter,
  transactionDateTimeFormatter,
  transferMessageDateTimeFormatter,
} from './dates/date-formats';
import { LocalDate, ZonedDateTime } from './dates/dates';
import { formatCurrency } from './format-currency';
import { Logger } from './logger';

it.each([
  [5, '$ 5'],
  [5.5, '$ 5.50'],
  [0.3, '$ 0.30'],
  [0, '$ 0'],
  [1234.5, '$ 1,234.50'],
  [1234567, '$ 1,234,567'],
  [undefined, ''],
  [null, ''],
])('formats the amount %j as %j', (amount, expected) => {
  expect(formatCurrency(amount)).toBe(expected);
});

it('formats date-times in their own zone', () => {
  const morning = ZonedDateTime.parse('2024-03-05T09:05:07+08:00');
  expect(lastUpdatedDateTimeFormatter.format(morning)).toBe('5 Mar 2024');
  expect(transactionDateTimeFormatter.format(morning)).toBe('05 Mar 2024, \n9:05 AM');
  expect(transferMessageDateTimeFormatter.format(morning.plusHours(6))).toBe('05 Mar 2024, 3:05:07 PM');
});

it('formats a date with or without its year, and returns null without a date', () => {
  const date = LocalDate.of(2023, 8, 5);
  expect([getFormattedDate(date), getFormattedDate(date.atStartOfDay(), true)]).toEqual(['5 Aug', '5 Aug 2023']);
  const debug = vi.spyOn(Logger, 'debug').mockImplementation(() => {});
  expect(getFormattedDate(undefined)).toBeNull();
  expect(debug).toHaveBeenCalledExactlyOnceWith('Failed to format date', expect.any(Error));
});
