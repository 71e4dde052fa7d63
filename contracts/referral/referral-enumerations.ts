/*
 * Lists the fixed answers of a referral as constant objects whose keys equal their values. Each
 * has a type of the same name, so one import serves both for values and for annotations.
 */
import type { EnumValue } from '../core';

/** Reasons why a person may need help. */
export const ECategories = {
  LIVES_ALONE: 'LIVES_ALONE',
  LOST_OR_CONFUSED: 'LOST_OR_CONFUSED',
  SLEEPS_OUTDOORS: 'SLEEPS_OUTDOORS',
  UNABLE_TO_CARE_FOR_SELF: 'UNABLE_TO_CARE_FOR_SELF',
  OTHERS: 'OTHERS',
} as const;
export type ECategories = EnumValue<typeof ECategories>;

/** Whether the person agrees to be contacted. */
export const EConsent = { YES: 'YES', NO: 'NO', NOT_ASKED: 'NOT_ASKED' } as const;
export type EConsent = EnumValue<typeof EConsent>;

/** The person's estimated age. */
export const EAgeRanges = {
  BELOW_18: 'BELOW_18',
  FROM_18_TO_34: 'FROM_18_TO_34',
  FROM_35_TO_54: 'FROM_35_TO_54',
  FROM_55_TO_74: 'FROM_55_TO_74',
  FROM_75: 'FROM_75',
} as const;
/**
 * The ranges meet without overlapping: 74 belongs to `FROM_55_TO_74` and 75 to `FROM_75`.
 */
export type EAgeRanges = EnumValue<typeof EAgeRanges>;

export const ESex = { MALE: 'MALE', FEMALE: 'FEMALE', UNSURE: 'UNSURE' } as const;
export type ESex = EnumValue<typeof ESex>;

export const ERace = {
  CHINESE: 'CHINESE',
  MALAY: 'MALAY',
  INDIAN: 'INDIAN',
  OTHERS: 'OTHERS',
  UNSURE: 'UNSURE',
} as const;
export type ERace = EnumValue<typeof ERace>;
