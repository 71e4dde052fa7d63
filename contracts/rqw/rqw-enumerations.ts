import { type EnumValue, enumOf } from '../core/enumerations';

export const Gender = enumOf({ MALE: 'MALE', FEMALE: 'FEMALE' });
export type Gender = EnumValue<typeof Gender>;

export const MaritalStatus = enumOf({
  MARRIED: 'MARRIED',
  SINGLE: 'SINGLE',
  DIVORCED: 'DIVORCED',
  WIDOWED: 'WIDOWED',
});
export type MaritalStatus = EnumValue<typeof MaritalStatus>;

/**
 * Working hours per month. For a married man, these are his wife's hours, and for everybody else their own, even if
 * `SINGLE_PERSON` doesn't fit them. "MORE" means 56 hours or more.
 */
export const WorkingStatus = enumOf({
  WIFE_WORK_MORE_56_HRS: 'WIFE_WORK_MORE_56_HRS',
  WIFE_WORK_LESS_56_HRS: 'WIFE_WORK_LESS_56_HRS',
  WIFE_NO_WORK: 'WIFE_NO_WORK',
  SINGLE_PERSON_WORK_MORE_56_HRS: 'SINGLE_PERSON_WORK_MORE_56_HRS',
  SINGLE_PERSON_WORK_LESS_56_HRS: 'SINGLE_PERSON_WORK_LESS_56_HRS',
  SINGLE_PERSON_NO_WORK: 'SINGLE_PERSON_NO_WORK',
  getMarriedMaleWorkingStatus: () => ['WIFE_NO_WORK', 'WIFE_WORK_LESS_56_HRS', 'WIFE_WORK_MORE_56_HRS'] as const,
  getNonMarriedMaleWorkingStatus: () =>
    ['SINGLE_PERSON_NO_WORK', 'SINGLE_PERSON_WORK_LESS_56_HRS', 'SINGLE_PERSON_WORK_MORE_56_HRS'] as const,
});
export type WorkingStatus = EnumValue<typeof WorkingStatus>;

/** Several children can have the value `FIFTH_CHILD_OR_ABOVE`. */
export const ChildBirthOrder = enumOf({
  FIRST_CHILD: 0,
  SECOND_CHILD: 1,
  THIRD_CHILD: 2,
  FOURTH_CHILD: 3,
  FIFTH_CHILD_OR_ABOVE: 4,
});
export type ChildBirthOrder = EnumValue<typeof ChildBirthOrder>;

/** Schemes that support a child. "BWQ" is the child's savings account; the government contributes in two ways. */
export const RqwSchemes = enumOf({
  QUELLARY: 'QUELLARY',
  CASH_GIFT: 'CASH_GIFT',
  BWQ_FIRST_STEP: 'BWQ_FIRST_STEP',
  BWQ_DOLLAR_FOR_DOLLAR: 'BWQ_DOLLAR_FOR_DOLLAR',
  INFANT_CARE_SUBSIDIES: 'INFANT_CARE_SUBSIDIES',
  CHILD_CARE_SUBSIDIES: 'CHILD_CARE_SUBSIDIES',
  DORVEX: 'DORVEX',
  SUPPORT_GRANT: 'SUPPORT_GRANT',
});
export type RqwSchemes = EnumValue<typeof RqwSchemes>;
