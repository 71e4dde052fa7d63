import { getMonthsDifference, toLocalDate } from '@/base/dates/date-helpers';
import type { LocalDate } from '@/base/dates/dates';
import { mandatory } from '@/forms/field-validators';
import { ValidationStatus } from '@/forms/validation-result';
import type { EnrolmentInfo, RegistrationChild } from '../registration-records';
import { calculatePreschoolLevel } from '../registration-rules';

type Born = Pick<RegistrationChild, 'dob'>;

/** Children go to school from the calendar year in which they reach this age. */
const SCHOOL_AGE = 7;
const YOUNGEST_MONTHS = 2;

const isChosen = (value: unknown) => mandatory().check(value).status === ValidationStatus.PASS;

export const isPreschoolDate = ({ dob }: Born, date: LocalDate): boolean =>
  date.year() < toLocalDate(dob).year() + SCHOOL_AGE;

/** Sets the preschool level, which depends on all other members. Undefined until they are complete and valid. */
export function withLevel(info: EnrolmentInfo, child: Born): EnrolmentInfo {
  const { childCitizenship, preschoolServiceType, enrolmentDate } = info;
  const isComplete = isChosen(childCitizenship) && isChosen(preschoolServiceType);
  const preschoolLevel =
    isComplete && enrolmentDate && isPreschoolDate(child, enrolmentDate)
      ? calculatePreschoolLevel(child.dob, enrolmentDate)
      : undefined;
  return { ...info, preschoolLevel };
}

const startOfMonth = (date: LocalDate, monthsLater: number) => date.withDayOfMonth(1).plusMonths(monthsLater);

/** The next twelve months. A newborn can't start before the second month after the month of birth. */
export function enrolmentPeriod({ dob }: Born, today: LocalDate): { first: LocalDate; last: LocalDate } {
  const birthDate = toLocalDate(dob);
  const isNewborn = Math.ceil(getMonthsDifference(birthDate, today, true)) < YOUNGEST_MONTHS;
  return { first: isNewborn ? startOfMonth(birthDate, 2) : startOfMonth(today, 1), last: startOfMonth(today, 12) };
}
