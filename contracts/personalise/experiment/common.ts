/*
 * Holds the closed sets of strings that describe experiments and the attributes of user segments.
 * Each constant is paired with a type of the same name, so the values serve runtime checks and
 * typing alike. The rules in user-segment.ts are built from the values of some of these sets, so a
 * member added to one of those widens what a segment accepts.
 */
import type { EnumValue } from '../../core';

/**
 * Compare with the values, not with the keys: X_SELL_GUIDE_RECOMMENDATION has the value
 * 'X_SELL_GUIDE_REC', and Experiments is keyed by that shorter string.
 */
export const ExperimentType = {
  RECOMMENDATION_SYSTEM: 'RECOMMENDATION_SYSTEM',
  CHP_SEQUENCE: 'CHP_SEQUENCE',
  X_SELL_GUIDE_RECOMMENDATION: 'X_SELL_GUIDE_REC',
} as const;
export type ExperimentType = EnumValue<typeof ExperimentType>;

/** "NULL" means that there is no variant. Treat it like a missing experiment. */
export const VariantType = { CONTROL: 'CONTROL', TEST: 'TEST', NULL: 'NULL' } as const;
export type VariantType = EnumValue<typeof VariantType>;

export const ExperimentStatus = { ACTIVE: 'ACTIVE', INACTIVE: 'INACTIVE', COMPLETED: 'COMPLETED' } as const;
export type ExperimentStatus = EnumValue<typeof ExperimentStatus>;

/** Attributes that can define a segment of users. */
export const UserSegmentAttributes = {
  AGE_RANGE: 'ageRange',
  RESIDENTIAL_STATUS: 'residentialStatus',
  SEX: 'sex',
  MARITAL_STATUS: 'maritalStatus',
  CHILDREN_BIRTH_RECORDS: 'childrenBirthRecords',
  HOUSING_TYPE_FOR_REGISTERED_ADDRESS: 'housingTypeForRegisteredAddress',
  DRIVING_LICENSE: 'drivingLicense',
  VEHICLE_OWNERSHIP: 'vehicleOwnership',
  HIGHEST_EDUCATION_LEVEL: 'highestEducationLevel',
  OCCUPATION: 'occupation',
  EXPECTED_DELIVERY_DATE: 'expectedDeliveryDate',
  APP_ONBOARDED_DAYS: 'appOnboardedDays',
} as const;
export type UserSegmentAttributes = EnumValue<typeof UserSegmentAttributes>;

/**
 * The digits are strings, so the number 1 equals none of them.
 */
export const EducationLevel = {
  ZERO: '0',
  ONE: '1',
  TWO: '2',
  THREE: '3',
  FOUR: '4',
  FIVE: '5',
  SIX: '6',
  SEVEN: '7',
  EIGHT: '8',
  NINE: '9',
  N: 'N',
} as const;
export type EducationLevel = EnumValue<typeof EducationLevel>;

export const ResidenceType = { WKZ: 'WKZ', PRIVATE: 'Private' } as const;
export type ResidenceType = EnumValue<typeof ResidenceType>;

/**
 * The codes have a gap: '4' is no member, so IsMaritalStatus rejects it.
 */
export const MaritalStatus = { SINGLE: '1', MARRIED: '2', WIDOWED: '3', DIVORCED: '5' } as const;
export type MaritalStatus = EnumValue<typeof MaritalStatus>;

export const ResidentialStatus = {
  ALIEN: 'A',
  CITIZEN: 'C',
  PR: 'P',
  UNKNOWN: 'U',
  NOT_APPLICABLE: 'N',
  XQB: 'NIL',
} as const;
export type ResidentialStatus = EnumValue<typeof ResidentialStatus>;

export const Sex = { FEMALE: 'F', MALE: 'M', UNKNOWN: 'U' } as const;
export type Sex = EnumValue<typeof Sex>;
