import { ChronoUnit, LocalDate } from '@js-joda/core';
import type { ChildBenefits, ChildInfo, GetRqwBenefitsRequestApiDomain } from '../../contracts/rqw/rqw-benefits';

type Family = Pick<GetRqwBenefitsRequestApiDomain, 'workingStatus' | 'householdSize' | 'householdIncome'>;
type Benefits = ChildBenefits['benefits'];

const OLDEST_AGE = 6;

// The amounts for the first child to the fifth.
const CASH_GIFTS = [8000, 8000, 10_000, 10_000, 10_000];
const MATCHED_SAVINGS = [2500, 5000, 7500, 7500, 12_500];

const INFANT_CARE_MONTHS = 16;
const CHILD_CARE_MONTHS = 54;
const KINDERGARTEN_MONTHS = 24;

const byTheMonth = (perMonth: number, months: number) => ({ perMonth, total: perMonth * months });

/** The months of childcare that are left until the child is too old for it. */
function monthsOfChildCare(dob: ChildInfo['dob'], today: LocalDate): number {
  const left = dob ? today.until(dob.plusYears(OLDEST_AGE + 1), ChronoUnit.MONTHS) : CHILD_CARE_MONTHS;
  return Math.min(Math.max(left, 0), CHILD_CARE_MONTHS);
}

/** Whether the child was born in the period that the app's text about the grant names. */
const hasSupportGrant = (dob: ChildInfo['dob']) =>
  Boolean(dob && !dob.isBefore(LocalDate.of(2020, 10, 1)) && !dob.isAfter(LocalDate.of(2023, 2, 13)));

/** An invented rule: later children, working parents and small incomes get more. Children above six get nothing. */
export function benefitsOf({ order, dob }: ChildInfo, family: Family, today = LocalDate.now()): Benefits {
  if (dob && today.year() - dob.year() > OLDEST_AGE) return {};
  const { workingStatus, householdSize, householdIncome } = family;
  const isWorking = workingStatus.endsWith('WORK_MORE_56_HRS');
  const need = Math.max(0, 1 - householdIncome / householdSize / 4000);
  const supplement = Math.round(need * 40) * 10;
  return {
    SUPPORT_GRANT: hasSupportGrant(dob) ? { total: 3000 } : null,
    QUELLARY: { total: 4000 },
    CASH_GIFT: { total: CASH_GIFTS[order] ?? 0 },
    BWQ_FIRST_STEP: { total: 3000 },
    BWQ_DOLLAR_FOR_DOLLAR: { total: MATCHED_SAVINGS[order] ?? 0 },
    INFANT_CARE_SUBSIDIES: byTheMonth((isWorking ? 600 : 150) + supplement, INFANT_CARE_MONTHS),
    CHILD_CARE_SUBSIDIES: byTheMonth((isWorking ? 300 : 150) + supplement, monthsOfChildCare(dob, today)),
    DORVEX: supplement > 0 ? byTheMonth(supplement / 2, KINDERGARTEN_MONTHS) : null,
  };
}
