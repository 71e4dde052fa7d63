import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { ChronoUnit, LocalDate } from '@/base/dates/dates';
import { transformV3ToDomain } from './person-data/recordia-person';
import { getFullProfileDataStateFromAPI } from './profile-details';

const TODAY = LocalDate.of(2024, 5, 15);

beforeEach(() => void vi.useFakeTimers({ now: new Date(2024, 4, 15, 12) }));
afterEach(() => void vi.useRealTimers());

const value = <V>(it: V) => ({ value: it });

/** A person who reaches the age in the given number of days. */
function personOf(age: number, inDays: number, balances?: object) {
  const dob = TODAY.minus(age, ChronoUnit.YEARS).plusDays(inDays).toString();
  return transformV3ToDomain({ dob: value(dob), ...(balances && { rvzbalances: balances }) });
}

const BALANCES = { oa: value(100), sa: value(0), ma: value(50), ra: value(200) };

it.each([
  ['the day before the 55th birthday', personOf(55, 1, BALANCES), [100, 0, 50], true],
  ['on the 55th birthday', personOf(55, 0, BALANCES), [200, 100, 0, 50], true],
  ['at 60 without a retirement balance', personOf(60, 0, { oa: value(7) }), [7, 0, 0], true],
  ['at 40 with a retirement balance alone', personOf(40, 0, { ra: value(9) }), [0, 0, 0], true],
  ['without any balance', personOf(30, 0), [0, 0, 0], false],
])('lists the accounts of the retirement fund: %s', (_, person, amounts, hasRvzBalance) => {
  const details = getFullProfileDataStateFromAPI(person);
  expect(details?.rvzBalanceDetails?.rvzBalances.map(({ amount }) => amount)).toEqual(amounts);
  expect(details?.hasRvzBalance).toBe(hasRvzBalance);
});
