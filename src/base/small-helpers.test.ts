import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { compareVersions, isValidVersion } from './compare-versions';
import { debounce, throttle } from './debounce';
import { deepEqual } from './deep-equal';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['debounce, leading only', debounce, { leading: true, trailing: false }, [0, 2600]],
  ['debounce, trailing only', debounce, {}, [2500, 3600]],
  ['throttle, leading only', throttle, { trailing: false }, [0, 1400, 2600]],
  ['throttle, both edges', throttle, {}, [0, 1000, 2000, 3000]],
] as const)('%s', (_, limit, edges, expected) => {
  const start = Date.now();
  const ran: number[] = [];
  const limited = limit(() => ran.push(Date.now() - start), 1000, edges);
  // The first four calls are each less than a second apart.
  for (const at of [0, 700, 1400, 1500, 2600]) {
    vi.advanceTimersByTime(at - (Date.now() - start));
    limited();
  }
  vi.advanceTimersByTime(5000);
  expect(ran).toEqual(expected);
});

it('returns the last result for a dropped call', () => {
  let count = 0;
  const next = debounce(() => ++count, 100, { leading: true, trailing: false });
  expect([next(), next()]).toEqual([1, 1]);
});

it.each([
  ['1.2.3', '1.2.3', 0],
  ['1.10.0', '1.9.9', 1],
  ['1.0.0-beta.2', '1.0.0-beta.11', -1],
  ['1.0.0-beta', '1.0.0', -1],
  ['1.0.0-1', '1.0.0-a', -1],
  ['2.0.0+build', '2.0.0', 0],
])('%s against %s: %s', (one, other, expected) => {
  expect(compareVersions(one, other)).toBe(expected);
  expect(compareVersions(other, one)).toBe(expected === 0 ? 0 : -expected);
});

it.each(['N/A', '', '1.2', 'abc', undefined])('%s is not a valid version', (text) => {
  expect(isValidVersion(text)).toBe(false);
});

it.each([
  [{ a: [1, { b: null }] }, { a: [1, { b: null }] }, true],
  [{ a: undefined }, { b: undefined }, false],
  [[1, 2], [1], false],
  [[], {}, false],
  [new Date(5), new Date(6), false],
  [new Map([['a', [1]]]), new Map([['a', [1]]]), true],
  [Number.NaN, Number.NaN, true],
])('deepEqual, case %#', (one, other, expected) => {
  expect(deepEqual(one, other)).toBe(expected);
});
