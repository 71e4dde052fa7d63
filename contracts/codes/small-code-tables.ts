/*
 * Holds the short code tables for a person's status, education, family, housing, insurers and
 * vehicles. Most are built by `codeTable` and paired with a type of the same name. Where a second
 * argument is given, it lists entries whose text differs from the key with underscores turned into
 * spaces. The insurer tables sit one level deeper, under the scheme, so a lookup there needs the
 * scheme first. A code has a meaning only within its own table.
 */
import type { EnumValue } from '../core';
import { codeTable } from './code-table';

/**
 * There is no key for an unfulfilled requirement, so any value other than '1M3D' is outside this
 * table.
 */
export const RecordiaChildVaccReqCode = codeTable({
  MINIMUM_VACCINATION_REQUIREMENT_FOR_PRESCHOOL_ADMISSION_FULFILLED: '1M3D',
});
export type RecordiaChildVaccReqCode = EnumValue<typeof RecordiaChildVaccReqCode>;

export const RecordiaComStatusCode = codeTable({
  ELIGIBLE: 'Y',
  NOT_ELIGIBLE: 'N',
});
export type RecordiaComStatusCode = EnumValue<typeof RecordiaComStatusCode>;

/**
 * 'N' means that no licence is held, which is distinct from 'I' for an invalid one. The same
 * letter stands for NOT_ELIGIBLE, NOT_APPLICABLE and a kind of certification in other tables here,
 * so never look up a code without knowing its table.
 */
export const RecordiaDrivingLicenceValidityCode = codeTable({
  VALID: 'V',
  INVALID: 'I',
  EXPIRED: 'E',
  NOT_HOLDING: 'N',
});
export type RecordiaDrivingLicenceValidityCode = EnumValue<typeof RecordiaDrivingLicenceValidityCode>;

/**
 * The codes are text, not numbers: 'N' sits beside '0' to '9', and Number('N') would give NaN.
 * Code '8' excludes master's degrees and doctorates, which share '9'.
 */
export const RecordiaEduLevelCode = codeTable(
  {
    NO_FORMAL_QUALIFICATION_PRE_PRIMARY_LOWER_PRIMARY: '0',
    PRIMARY: '1',
    LOWER_SECONDARY: '2',
    SECONDARY: '3',
    POST_SECONDARY_NON_TERTIARY_GENERAL_VOCATION: '4',
    POLYTECHNIC_DIPLOMA: '5',
    PROFESSIONAL_QUALIFICATION_AND_OTHER_DIPLOMA: '6',
    BACHELORS_OR_EQUIVALENT: '7',
    POSTGRADUATE_DIPLOMA_CERTIFICATE_EXCLUDING_MASTERS_AND_DOCTORATE: '8',
    MASTERS_AND_DOCTORATE_OR_EQUIVALENT: '9',
    MODULAR_CERTIFICATION_NON_AWARD_COURSES_NON_FULL_QUALIFICATIONS: 'N',
  },
  {
    NO_FORMAL_QUALIFICATION_PRE_PRIMARY_LOWER_PRIMARY: 'NO FORMAL QUALIFICATION / PRE-PRIMARY / LOWER PRIMARY',
    POST_SECONDARY_NON_TERTIARY_GENERAL_VOCATION: 'POST-SECONDARY (NON-TERTIARY): GENERAL & VOCATION',
    BACHELORS_OR_EQUIVALENT: "BACHELOR'S OR EQUIVALENT",
    POSTGRADUATE_DIPLOMA_CERTIFICATE_EXCLUDING_MASTERS_AND_DOCTORATE:
      "POSTGRADUATE DIPLOMA / CERTIFICATE (EXCLUDING MASTER'S AND DOCTORATE)",
    MASTERS_AND_DOCTORATE_OR_EQUIVALENT: "MASTER'S AND DOCTORATE OR EQUIVALENT",
    MODULAR_CERTIFICATION_NON_AWARD_COURSES_NON_FULL_QUALIFICATIONS:
      'MODULAR CERTIFICATION (NON-AWARD COURSES / NON-FULL QUALIFICATIONS)',
  },
);
export type RecordiaEduLevelCode = EnumValue<typeof RecordiaEduLevelCode>;

/**
 * Keys that start with a digit must be quoted and read with brackets, as in
 * table['3_ROOM_FLAT_WKZ']. The codes skip '117', so a code cannot be worked out from an entry's
 * position.
 */
export const RecordiaWKZTypeCode = codeTable(
  {
    '1_ROOM_FLAT_WKZ': '111',
    '2_ROOM_FLAT_WKZ': '112',
    '3_ROOM_FLAT_WKZ': '113',
    '4_ROOM_FLAT_WKZ': '114',
    '5_ROOM_FLAT_WKZ': '115',
    EXECUTIVE_FLAT_WKZ: '116',
    STUDIO_APARTMENT_WKZ: '118',
  },
  {
    '1_ROOM_FLAT_WKZ': '1-ROOM FLAT (WKZ)',
    '2_ROOM_FLAT_WKZ': '2-ROOM FLAT (WKZ)',
    '3_ROOM_FLAT_WKZ': '3-ROOM FLAT (WKZ)',
    '4_ROOM_FLAT_WKZ': '4-ROOM FLAT (WKZ)',
    '5_ROOM_FLAT_WKZ': '5-ROOM FLAT (WKZ)',
    EXECUTIVE_FLAT_WKZ: 'EXECUTIVE FLAT (WKZ)',
    STUDIO_APARTMENT_WKZ: 'STUDIO APARTMENT (WKZ)',
  },
);
export type RecordiaWKZTypeCode = EnumValue<typeof RecordiaWKZTypeCode>;

/**
 * These codes run from '121' to '139' with gaps and do not overlap the flat codes '111' to '118'
 * above, so a value belongs to at most one of the two tables.
 */
export const RecordiaHousingTypeCode = codeTable(
  {
    DETACHED_HOUSE: '121',
    SEMI_DETACHED_HOUSE: '122',
    TERRACE_HOUSE: '123',
    CONDOMINIUM: '131',
    EXECUTIVE_CONDOMINIUM: '132',
    APARTMENT: '139',
  },
  {
    SEMI_DETACHED_HOUSE: 'SEMI-DETACHED HOUSE',
  },
);
export type RecordiaHousingTypeCode = EnumValue<typeof RecordiaHousingTypeCode>;

/** Each insurance scheme has its own table, because an insurer can have a different code in each. */
export const RecordiaInsurerCode = Object.freeze({
  Rvzdependantprotectionscheme: codeTable({
    GREAT_EASTERN_LIFE_INSURANCE: '9GEL',
    INCOME_INSURANCE: '9NTU',
  }),
  Rvzaegivorlife: codeTable({
    INCOME_INSURANCE: 'NTU',
    AIA: 'AIA',
    GREAT_EASTERN: 'GEL',
    PRUDENTIAL: 'PRU',
    SINGLIFE: 'AVI',
    HSBC_LIFE: 'AXA',
    RAFFLES_HEALTH_INSURANCE: 'RHI',
  }),
});

export const RecordiaLifeStatusCode = codeTable({
  ALIVE: 'A',
  DECEASED: 'D',
});
export type RecordiaLifeStatusCode = EnumValue<typeof RecordiaLifeStatusCode>;

/**
 * There is no '4': DIVORCED is '5', although it is the fourth entry.
 */
export const RecordiaMaritalStatusCode = codeTable({
  SINGLE: '1',
  MARRIED: '2',
  WIDOWED: '3',
  DIVORCED: '5',
});
export type RecordiaMaritalStatusCode = EnumValue<typeof RecordiaMaritalStatusCode>;

/**
 * The last digit does not give the sex. HUSBAND, ending in 1, comes before WIFE, but MOTHER, also
 * ending in 1, comes before FATHER.
 */
export const RecordiaRelationshipTypeCode = codeTable({
  HUSBAND: 'REL101',
  WIFE: 'REL102',
  MOTHER: 'REL201',
  FATHER: 'REL202',
  SON: 'REL401',
  DAUGHTER: 'REL402',
  BROTHER: 'REL601',
  SISTER: 'REL602',
});
export type RecordiaRelationshipTypeCode = EnumValue<typeof RecordiaRelationshipTypeCode>;

/**
 * UNKNOWN and NOT_APPLICABLE are separate answers with separate codes, 'U' and 'N'; merging them
 * would lose that difference.
 */
export const RecordiaResidentialCode = codeTable({
  ALIEN: 'A',
  CITIZEN: 'C',
  PR: 'P',
  UNKNOWN: 'U',
  NOT_APPLICABLE: 'N',
});
export type RecordiaResidentialCode = EnumValue<typeof RecordiaResidentialCode>;

export const RecordiaSexCode = codeTable({
  FEMALE: 'F',
  MALE: 'M',
  UNKNOWN: 'U',
});
export type RecordiaSexCode = EnumValue<typeof RecordiaSexCode>;

export const RecordiaVehicleStatus = codeTable(
  {
    LIVE: '1',
    DEREGISTERED: '2',
  },
  {
    DEREGISTERED: 'DE-REGISTERED',
  },
);
export type RecordiaVehicleStatus = EnumValue<typeof RecordiaVehicleStatus>;

/**
 * A plain frozen object that does not go through `codeTable`, so it holds just these four entries.
 * The leading zero is part of the value: '01' turned into a number and back becomes '1', which
 * matches nothing.
 */
export const ProfileStatusEnum = Object.freeze({
  NO_PROFILE: '01',
  INCOMPLETE_VERIFIED_FIELDS: '02',
  COMPLETE_VERIFIED_FIELDS: '03',
  UNKNOWN: '04',
} as const);
export type ProfileStatusEnum = EnumValue<typeof ProfileStatusEnum>;
