import type { CentreEligibilityApiDomain } from '@contracts/preschool/registration';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import {
  calculatePreschoolLevel,
  isEligibleToIndicate,
  makeAllKNineligible,
  splitAndSortList,
} from './registration-rules';

/** Midnight in the device's time zone. */
const day = (text: string) => new Date(`${text}T00:00`);

it.each([
  ['2024-01-15', '2025-07-01', 'PG'],
  ['2024-01-01', '2025-07-01', 'PG'],
  ['2024-02-16', '2025-07-01', 'INFANT'],
  ['2024-01-31', '2025-03-01', 'INFANT'],
  ['2025-03-20', '2025-02-01', 'INFANT'],
  ['2022-12-31', '2025-01-01', 'N1'],
  ['2021-06-30', '2025-01-01', 'N2'],
  ['2020-01-01', '2025-12-01', 'K1'],
  ['2017-05-05', '2025-12-01', 'K2'],
])('puts a child born on %s who starts on %s into %s', (dob, start, level) => {
  expect(calculatePreschoolLevel(day(dob), LocalDate.parse(start))).toBe(level);
});

beforeEach(() => {
  vi.useFakeTimers({ now: day('2026-01-01') });
});
afterEach(() => {
  vi.useRealTimers();
});

it.each([
  ['2020-01-01', 0, true],
  ['2019-12-31', 0, false],
  ['2026-11-05', 9, true],
  ['2024-01-01', 10, false],
  ['2024-01-01', 11, false],
])('lets a child born on %s with %i centres register: %s', (dob, registered, isEligible) => {
  const child = { birthCertNo: 'T1', name: 'IVA', dob: day(dob) };
  const centre = { centreCode: 'A', centreName: 'Acorn' };
  expect(isEligibleToIndicate(child, { T1: Array(registered).fill(centre) })).toBe(isEligible);
  expect(isEligibleToIndicate(child, { T2: Array(10).fill(centre) })).toBe(dob >= '2020');
});

it('sorts centres by name, and never offers kindergartens', () => {
  const centre = (centreName: string, rest: Partial<CentreEligibilityApiDomain> = {}): CentreEligibilityApiDomain => ({
    centreCode: '',
    centreName,
    centreAddress: '',
    eligibility: 'ELIGIBLE',
    ...rest,
  });
  const centres = [
    centre('Zeta'),
    centre('ABD'),
    centre('Acorn', { serviceModel: 'KN' }),
    centre('abc'),
    centre('alpha', { eligibility: 'CENTRE_NOT_FOUND' }),
    centre('closed', { centreName: undefined, eligibility: 'CENTRE_NOT_FOUND' }),
  ];
  const { sortedEligibleList, sortedIneligibleList } = splitAndSortList(makeAllKNineligible(centres));
  expect(sortedEligibleList.map(({ centreName }) => centreName)).toEqual(['abc', 'ABD', 'Zeta']);
  expect(sortedIneligibleList.map(({ centreName, eligibility }) => [centreName, eligibility])).toEqual([
    [undefined, 'CENTRE_NOT_FOUND'],
    ['Acorn', 'KN_NOT_OFFERED'],
    ['alpha', 'CENTRE_NOT_FOUND'],
  ]);
});
