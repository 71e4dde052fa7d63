/*
 * Holds the fixed sets of values that describe a person, each as a constant object and a type of
 * the same name. The object exists at run time, for instance for `IsEnum`, and the type is derived
 * from it, so a value added to the object is part of the type at once. Most keys equal their
 * values, with exceptions in `RecordiaUserType` and `ZibUserIdentifierType`.
 */
import type { EnumValue } from '../core';

export const AgeGroup = { OTHERS: 'OTHERS', SENIOR: 'SENIOR' } as const;
export type AgeGroup = EnumValue<typeof AgeGroup>;

/** The life stages that a user can choose. */
export const ParentingMoment = {
  PARENTS_TO_BE: 'PARENTS_TO_BE',
  NEWBORNS: 'NEWBORNS',
  BABIES: 'BABIES',
  TODDLERS: 'TODDLERS',
  YOUNG_CHILDREN: 'YOUNG_CHILDREN',
  ADULTS: 'ADULTS',
  SENIORS: 'SENIORS',
} as const;
export type ParentingMoment = EnumValue<typeof ParentingMoment>;

/**
 * Not interchangeable with `ParentingMoment`: the two share only `PARENTS_TO_BE`, `ADULTS` and
 * `SENIORS`. A value such as `BABIES` exists only in the other set and `YOUTH` only in this one,
 * so moving between them takes an explicit mapping.
 */
export const ParentingMomentRebrand = {
  FAMILIES: 'FAMILIES',
  PARENTS_TO_BE: 'PARENTS_TO_BE',
  PARENT_AND_CHILD: 'PARENT_AND_CHILD',
  NEWBORNS_TO_TODDLERS: 'NEWBORNS_TO_TODDLERS',
  CHILDREN: 'CHILDREN',
  YOUTH: 'YOUTH',
  ADULTS: 'ADULTS',
  SENIORS: 'SENIORS',
} as const;
export type ParentingMomentRebrand = EnumValue<typeof ParentingMomentRebrand>;

export const UserInterest = {
  EDUCATION: 'EDUCATION',
  HEALTH: 'HEALTH',
  FAMILY_AND_COMMUNITY: 'FAMILY_AND_COMMUNITY',
  BENEFITS: 'BENEFITS',
  FINANCES: 'FINANCES',
  ENVIRONMENT: 'ENVIRONMENT',
  HERITAGE_AND_CULTURE: 'HERITAGE_AND_CULTURE',
  TECHNOLOGY: 'TECHNOLOGY',
  SPORTS_AND_RECREATION: 'SPORTS_AND_RECREATION',
  HOUSING: 'HOUSING',
  JOBS_BUSINESS_AND_ECONOMY: 'JOBS_BUSINESS_AND_ECONOMY',
  PUBLIC_SAFETY_AND_SECURITY: 'PUBLIC_SAFETY_AND_SECURITY',
  TRANSPORT_AND_TRAVEL: 'TRANSPORT_AND_TRAVEL',
} as const;
export type UserInterest = EnumValue<typeof UserInterest>;

/** Groups of attributes, each of which is updated separately. */
export const UpdatedAttributes = { BASIC: 'BASIC', RVZ: 'RVZ', FINANCIAL_DATA: 'FINANCIAL_DATA' } as const;
export type UpdatedAttributes = EnumValue<typeof UpdatedAttributes>;

/**
 * Keys and values differ in case. Data holds `USER`, so compare with `RecordiaUserType.User` and
 * not with the name of the key.
 */
export const RecordiaUserType = { User: 'USER', Guest: 'GUEST' } as const;
export type RecordiaUserType = EnumValue<typeof RecordiaUserType>;

/** The kinds of identifiers that a public officer can have. */
export const ZibUserIdentifierType = {
  HASHED_KTWX: 'hashed-ktwx',
  ZIB_EMAIL: 'zib-email',
  GMAIL: 'gmail',
  QKR: 'qkr',
} as const;
/**
 * The union of the values, such as `'zib-email'`, not of the keys, such as `ZIB_EMAIL`.
 */
export type ZibUserIdentifierType = EnumValue<typeof ZibUserIdentifierType>;

/** Organisations with their own lists of hashed identity numbers. */
export const HashedJwdxqbAgency = {
  XKQ_CIVLANE: 'XKQ_CIVLANE',
  PURSAVO_QJ: 'PURSAVO_QJ',
  PURSAVO_GRANIVO: 'PURSAVO_GRANIVO',
  PURSAVO_MVZ: 'PURSAVO_MVZ',
  PURSAVO_XQW: 'PURSAVO_XQW',
  STATEMENT_OF_BENEFITS: 'STATEMENT_OF_BENEFITS',
} as const;
/**
 * The agency reminder request requires one of these values as soon as it lists hashed numbers.
 */
export type HashedJwdxqbAgency = EnumValue<typeof HashedJwdxqbAgency>;
