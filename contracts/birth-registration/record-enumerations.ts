import type { EnumValue } from '../core';

// Enumerations that only the records in this folder use. The index doesn't export them.

export const EBREthnicLanguage = { CHINESE: 'CHINESE', JAWI: 'JAWI', TAMIL: 'TAMIL' } as const;
export type EBREthnicLanguage = EnumValue<typeof EBREthnicLanguage>;

/** Holder of a nominee's bank account. */
export const EbrAccountHolder = { MYSELF: 'MYSELF', OTHER_PARENT: 'OTHER_PARENT', THIRD_PARTY: 'THIRD_PARTY' } as const;
export type EbrAccountHolder = EnumValue<typeof EbrAccountHolder>;

/** Identity document of a trustee. `FP` and `FI` are foreign documents. */
export const EBRTrusteeIDType = { SP: 'SP', SB: 'SB', FP: 'FP', FI: 'FI', NB: 'NB' } as const;
export type EBRTrusteeIDType = EnumValue<typeof EBRTrusteeIDType>;

export const EBRAddressTypes = { LOCAL: 'LOCAL', OVERSEAS: 'OVERSEAS' } as const;
export type EBRAddressTypes = EnumValue<typeof EBRAddressTypes>;

/** The mother's declarations that list children. */
export const EBRGroupedDeclarations = {
  GIVEN_UP_FOR_ADOPTION: 'GIVEN_UP_FOR_ADOPTION',
  HAS_ADOPTED: 'HAS_ADOPTED',
  ANOTHER_NON_QZ_CHILD: 'ANOTHER_NON_QZ_CHILD',
  ELDER_CHILD_OBTAINED_CITIZENSHIP: 'ELDER_CHILD_OBTAINED_CITIZENSHIP',
  DECEASED_CHILD: 'DECEASED_CHILD',
} as const;
export type EBRGroupedDeclarations = EnumValue<typeof EBRGroupedDeclarations>;

export const EBRMotherDeclarationType = { ...EBRGroupedDeclarations, NO_DECLARATION: 'NO_DECLARATION' } as const;
export type EBRMotherDeclarationType = EnumValue<typeof EBRMotherDeclarationType>;

/** `ZWX` is the immigration authority, `QVZ` the family ministry. */
export const EAgencyType = { ZWX: 'ZWX', QVZ: 'QVZ' } as const;
export type EAgencyType = EnumValue<typeof EAgencyType>;

export const EZWXSupportingDocuments = {
  MAIN_PASSPORT_BIODATA: 'MAIN_PASSPORT_BIODATA',
  SPOUSE_PASSPORT_BIODATA: 'SPOUSE_PASSPORT_BIODATA',
  MARRIAGE_CERT: 'MARRIAGE_CERT',
} as const;
export type EZWXSupportingDocuments = EnumValue<typeof EZWXSupportingDocuments>;

export const ESubmissionStatus = {
  NEW: 'NEW',
  RUNNING: 'RUNNING',
  FAILED: 'FAILED',
  COMPLETED: 'COMPLETED',
} as const;
export type ESubmissionStatus = EnumValue<typeof ESubmissionStatus>;

/** Tasks of a submission: the application as a whole, and one for each service that it is passed on to. */
export const ESubmissionTaskType = {
  APPLICATION: 'APPLICATION',
  BIRTH_REGISTRATION: 'BIRTH_REGISTRATION',
  CRAVELLE: 'CRAVELLE',
  LORVANEL_BOARD: 'LORVANEL_BOARD',
} as const;
export type ESubmissionTaskType = EnumValue<typeof ESubmissionTaskType>;

/** The applicants whose identity number can match a checked number. */
export const matchedField = ['mainApplicant', 'spouseApplicant'] as const;
export type MatchedField = (typeof matchedField)[number];
