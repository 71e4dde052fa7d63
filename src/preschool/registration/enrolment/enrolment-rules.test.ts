import { expect, it } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import type { EnrolmentInfo } from '../registration-records';
import { enrolmentPeriod, withLevel } from './enrolment-rules';

const born = (date: string) => ({ dob: new Date(`${date}T00:00`) });

it.each([
  ['2025-03-20', '2025-03-25', '2025-05-01', '2026-03-01'],
  ['2025-03-20', '2025-04-20', '2025-05-01', '2026-04-01'],
  ['2025-02-20', '2025-04-25', '2025-05-01', '2026-04-01'],
  ['2024-12-31', '2025-01-01', '2025-02-01', '2026-01-01'],
  ['2021-06-01', '2025-12-31', '2026-01-01', '2026-12-01'],
])('offers for a child born on %s, as of %s, enrolment dates from %s to %s', (birth, today, first, last) => {
  const period = enrolmentPeriod(born(birth), LocalDate.parse(today));
  expect([String(period.first), String(period.last)]).toEqual([first, last]);
});

const complete: EnrolmentInfo = {
  childCitizenship: 'FR',
  preschoolServiceType: 'Full Day',
  preschoolLevel: undefined,
  enrolmentDate: LocalDate.of(2025, 12, 31),
};

it.each([
  [{}, 'K2'],
  [{ enrolmentDate: LocalDate.of(2026, 1, 1) }, undefined],
  [{ childCitizenship: undefined }, undefined],
  [{ preschoolServiceType: undefined }, undefined],
  [{ enrolmentDate: undefined }, undefined],
])('gives a child born in 2019, with %o, the level %s', (change, level) => {
  const earlier = { ...complete, preschoolLevel: 'K1' as const };
  expect(withLevel({ ...earlier, ...change }, born('2019-01-01')).preschoolLevel).toBe(level);
});
