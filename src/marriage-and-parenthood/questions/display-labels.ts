import { ChildBirthOrder, Gender, MaritalStatus, WorkingStatus } from '@contracts/rqw/rqw-enumerations';
import { getFormattedString } from '@/base/dates/date-helpers';
import { type LocalDate, parseDate } from '@/base/dates/dates';

type Labels<Value extends string | number> = Readonly<Record<Value, string>>;

/** Returns a function that looks up labels. The label is empty for a missing or unknown value. */
const labelFrom =
  <Value extends string | number>(labels: Labels<Value>) =>
  (value: Value | null | undefined): string =>
    value === null || value === undefined ? '' : (labels[value] ?? '');

export const getChildBirthOrderDisplayLabel = labelFrom<ChildBirthOrder>({
  [ChildBirthOrder.FIRST_CHILD]: '1st child',
  [ChildBirthOrder.SECOND_CHILD]: '2nd child',
  [ChildBirthOrder.THIRD_CHILD]: '3rd child',
  [ChildBirthOrder.FOURTH_CHILD]: '4th child',
  [ChildBirthOrder.FIFTH_CHILD_OR_ABOVE]: '5th child or above',
});

export const getGenderDisplayLabel = labelFrom<Gender>({ [Gender.MALE]: 'Male', [Gender.FEMALE]: 'Female' });

export const getMaritalStatusLabel = labelFrom<MaritalStatus>({
  [MaritalStatus.MARRIED]: 'Married',
  [MaritalStatus.SINGLE]: 'Single',
  [MaritalStatus.DIVORCED]: 'Divorced',
  [MaritalStatus.WIDOWED]: 'Widowed',
});

export const getWorkingStatusLabel = labelFrom<WorkingStatus>({
  [WorkingStatus.SINGLE_PERSON_NO_WORK]: 'I am currently not employed',
  [WorkingStatus.SINGLE_PERSON_WORK_LESS_56_HRS]: 'I work less than 56 hours a month',
  [WorkingStatus.SINGLE_PERSON_WORK_MORE_56_HRS]: 'I work at least 56 hours a month',
  [WorkingStatus.WIFE_NO_WORK]: 'My wife is currently not employed',
  [WorkingStatus.WIFE_WORK_LESS_56_HRS]: 'My wife works less than 56 hours a month',
  [WorkingStatus.WIFE_WORK_MORE_56_HRS]: 'My wife works at least 56 hours a month',
});

export const dateFormatter = 'dd MMM yyyy';

export const getFormattedStringFromDate = (date: LocalDate | null | undefined): string =>
  getFormattedString(date, dateFormatter);

/** Undefined if the text isn't a date in this format. */
export const getDateFromString = (text: string): LocalDate | undefined => parseDate(text, dateFormatter)?.toLocalDate();

/** Counts calendar years only: everybody is a year older on New Year's Day. */
export const isMoreThanCertainYearsOld = (
  years: number,
  today: LocalDate,
  dob: LocalDate | null | undefined,
): boolean => Boolean(dob && today.year() - dob.year() > years);
