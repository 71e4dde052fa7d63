import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import {
  checkIfUnderMaintenanceFromRange,
  getStartEndDateTimeFromRange,
  isMaintenanceWithin72Hours,
  isWithinTenMins,
  readDateTime,
  showMaintenancePage,
} from './maintenance';

const NOW = '2024-03-09T14:00:00Z';

beforeEach(() => {
  vi.useFakeTimers({ now: new Date(NOW) });
  vi.spyOn(Logger, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

/** A wall-clock time of the device that runs the tests. */
const local = (...parts: [number, number, number, number, number?]) => new Date(...parts).toISOString();

it.each([
  ['2024/03/09T22:00:00+08:00', '2024-03-09T14:00:00.000Z'],
  ['2024-03-09T22:00:00+08:00[Asia/Singapore]', '2024-03-09T14:00:00.000Z'],
  ['2024-03-09T14:00Z', '2024-03-09T14:00:00.000Z'],
  ['2024-03-09T22:00:00+08', '2024-03-09T14:00:00.000Z'],
  ['2024/03/09 10:00:00 PM +08:00', '2024-03-09T14:00:00.000Z'],
  ['2024/03/09 10:00:00 PM', local(2024, 2, 9, 22)],
  ['2024/3/9 12:30:00 am', local(2024, 2, 9, 0, 30)],
  ['2024-03-09T22:00:00', local(2024, 2, 9, 22)],
  ['2024-03-09', local(2024, 2, 9, 0)],
  ['2024-02-31T10:00:00Z', undefined],
  ['09/03/2024 10:00:00 PM', undefined],
  ['N/A', undefined],
  ['', undefined],
  [1_710_000_000_000, undefined],
])('reads %s as %s', (text, expected) => {
  expect(readDateTime(text) && new Date(readDateTime(text)?.toEpochMilli() ?? 0).toISOString()).toBe(expected);
});

it.each([
  { start: '', page: false, banner: false },
  { start: 'tonight', page: false, banner: false },
  { start: '2024-03-09T13:59:59Z', page: true, banner: false },
  { start: '2024-03-09T14:00:00Z', page: false, banner: false },
  { start: '2024/03/09T22:01:00+08:00', page: false, banner: true },
  { start: '2024-03-12T13:59:59Z', page: false, banner: true },
  { start: '2024-03-12T14:00:00Z', page: false, banner: false },
])('a maintenance from $start shows the page: $page, the banner: $banner', ({ start, page, banner }) => {
  expect(showMaintenancePage(start, true)).toBe(page);
  expect(showMaintenancePage(start, false)).toBe(false);
  expect(isMaintenanceWithin72Hours(start)).toBe(banner);
});

describe('ranges', () => {
  const FORMAT = '[Maintenance Util] dateTimeRange in wrong format';
  const PARSE = '[Maintenance Util] failed to parse ZDT';

  it.each([
    { range: '2024-03-09T14:00:00Z,2024-03-09T15:00:00Z', isInside: true },
    { range: '2024-03-09T13:00:00Z,2024-03-09T14:00:00Z', isInside: false },
    { range: '2024/03/09T21:00:00+08:00,2024/03/09T23:00:00+08:00', isInside: true },
    { range: '2024/03-09T14:00:00Z,2024-03/09T15:00:00Z', isInside: true },
    { range: '2024/03/09T21:00:00+08:00[Asia/Singapore],2024/03/09T23:00:00+08:00[Asia/Singapore]', isInside: true },
    { range: '2024-03-09T15:00:00Z,2024-03-09T13:00:00Z', isInside: false },
    { range: '', isInside: false, warning: FORMAT },
    { range: '2024-03-09T13:00:00Z', isInside: false, warning: FORMAT },
    { range: '2024-03-09T13:00:00Z,2024-03-09T15:00:00Z,', isInside: false, warning: FORMAT },
    { range: '2024-03-09T13:00:00Z, 2024-03-09T15:00:00Z', isInside: false, warning: PARSE },
    { range: '2024-03-09T13:00:00,2024-03-09T15:00:00', isInside: false, warning: PARSE },
  ])('now is inside $range: $isInside', ({ range, isInside, warning }) => {
    expect(checkIfUnderMaintenanceFromRange(range)).toBe(isInside);
    expect(vi.mocked(Logger.warn).mock.calls).toEqual(warning ? [[warning]] : []);
    expect(getStartEndDateTimeFromRange(range)).toHaveLength(warning ? 0 : 2);
  });

  it('counts 1 to 600 seconds as within ten minutes', () => {
    expect([0, 1, 600, 601].map(isWithinTenMins)).toEqual([false, true, true, false]);
  });
});
