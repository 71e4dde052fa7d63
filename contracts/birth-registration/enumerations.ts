/*
 * Defines the closed sets of values used in birth registration, such as applicant, spouse and
 * identity document types, education levels and image formats. Each exported const is paired with
 * a type of the same name, so a single import serves for both the runtime values and their type.
 * Two sets also get a toEnumDesc function, built from the same plain object as their members, for
 * text that people can read.
 */
import { EnumUtils, type EnumValue, enumOf } from '../core';

export const EBRApplicantType = enumOf({
  MAIN_APPLICANT: 'MAIN_APPLICANT',
  SPOUSE: 'SPOUSE',
});
export type EBRApplicantType = EnumValue<typeof EBRApplicantType>;

/** The kind of spouse decides which of the spouse's details are required. */
export const EBRSpouseType = enumOf({
  /** The mother is single: there is no spouse. */
  MOTHER_SINGLE: 'MOTHER_SINGLE',
  MOTHER_WITH_SP: 'MOTHER_WITH_SP',
  FATHER_WITH_SP: 'FATHER_WITH_SP',
  FOREIGNER_NO_SP: 'FOREIGNER_NO_SP',
});
export type EBRSpouseType = EnumValue<typeof EBRSpouseType>;

export const EBRIdType = enumOf({
  FOREIGN_ID: 'FOREIGN_ID',
  FOREIGN_PASSPORT: 'FOREIGN_PASSPORT',
  ESTAVIAN_BLUE: 'ESTAVIAN_BLUE',
  ESTAVIAN_PINK: 'ESTAVIAN_PINK',
  NEW_MALAYSIAN_BLUE_IDENTIFICATION_CARD: 'NEW_MALAYSIAN_BLUE_IDENTIFICATION_CARD',
  NEW_MALAYSIAN_RED_IDENTIFICATION_CARD: 'NEW_MALAYSIAN_RED_IDENTIFICATION_CARD',
});
export type EBRIdType = EnumValue<typeof EBRIdType>;

/**
 * Kept as a separate const because it is needed twice: as the members of the enum and, inside the
 * callback, as the source for the descriptions.
 */
const residentialStatuses = {
  CITIZEN: 'CITIZEN',
  PERMANENT_RESIDENT: 'PERMANENT_RESIDENT',
  FOREIGNER: 'FOREIGNER',
} as const;

/**
 * Descriptions are keyed by member name, so a renamed status has to be renamed here too.
 */
export const EBRResidentialStatus = enumOf(residentialStatuses, () => ({
  toEnumDesc: EnumUtils.toEnumDescFunc(residentialStatuses, {
    CITIZEN: 'Estavia citizen',
    PERMANENT_RESIDENT: 'Permanent resident',
    FOREIGNER: 'Foreigner',
  }),
}));
export type EBRResidentialStatus = EnumValue<typeof EBRResidentialStatus>;

/**
 * The codes have to stay strings: '5A' to '5D' and '6A' to '6C' extend '5' and '6' with a letter,
 * and Number('5A') is NaN. The descriptions below use the names as keys, not these codes.
 */
const educationLevels = {
  NO_QUALIFICATION: '1',
  PRIMARY: '2',
  LOWER_SECONDARY: '3',
  SECONDARY: '4',
  POST_SECONDARY: '5',
  POST_SECONDARY_GENERAL: '5A',
  POST_SECONDARY_VOCATIONAL: '5B',
  POLYTECHNIC_DIPLOMA: '5C',
  PROFESSIONAL_DIPLOMA: '5D',
  UNIVERSITY: '6',
  BACHELOR: '6A',
  POSTGRADUATE_DIPLOMA: '6B',
  MASTER_OR_DOCTORATE: '6C',
  OTHERS: '7',
} as const;

/** Education levels of the immigration authority. `POST_SECONDARY`, `UNIVERSITY` and `OTHERS` have no description. */
export const EBRZWXEducationLevelCode = enumOf(educationLevels, () => ({
  toEnumDesc: EnumUtils.toEnumDescFunc(educationLevels, {
    NO_QUALIFICATION: 'No formal qualification',
    PRIMARY: 'Primary school',
    LOWER_SECONDARY: 'Lower secondary school',
    SECONDARY: 'Secondary school',
    POST_SECONDARY_GENERAL: 'Post-secondary, general',
    POST_SECONDARY_VOCATIONAL: 'Post-secondary, vocational',
    POLYTECHNIC_DIPLOMA: 'Polytechnic diploma',
    PROFESSIONAL_DIPLOMA: 'Professional qualification or other diploma',
    BACHELOR: "Bachelor's degree",
    POSTGRADUATE_DIPLOMA: 'Postgraduate diploma',
    MASTER_OR_DOCTORATE: "Master's degree or doctorate",
  }),
}));
export type EBRZWXEducationLevelCode = EnumValue<typeof EBRZWXEducationLevelCode>;

export const EBROccupationCategory = enumOf({
  MANAGERS: 'MANAGERS',
  PROFESSIONALS: 'PROFESSIONALS',
  TECHNICIANS: 'TECHNICIANS',
  CLERICAL_WORKERS: 'CLERICAL_WORKERS',
  SERVICE_AND_SALES_WORKERS: 'SERVICE_AND_SALES_WORKERS',
  CRAFT_AND_TRADE_WORKERS: 'CRAFT_AND_TRADE_WORKERS',
  MACHINE_OPERATORS: 'MACHINE_OPERATORS',
  CLEANERS_AND_LABOURERS: 'CLEANERS_AND_LABOURERS',
  STUDENTS: 'STUDENTS',
  HOMEMAKERS: 'HOMEMAKERS',
  NOT_WORKING: 'NOT_WORKING',
  OTHERS: 'OTHERS',
});
export type EBROccupationCategory = EnumValue<typeof EBROccupationCategory>;

/**
 * A plain object, unlike the other exported sets, which go through enumOf; it has its two values
 * and nothing more.
 */
export const EMarriageSource = {
  BIRTH_REGISTRATION_V2: 'BIRTH_REGISTRATION_V2',
  RECORDIA: 'RECORDIA',
} as const;
export type EMarriageSource = EnumValue<typeof EMarriageSource>;

/**
 * CHINESE, JAWI and TAMIL carry the same names as the ethnic-name languages, but ANY has no
 * counterpart in ethnicNameRules.
 */
export const TextScript = enumOf({
  CHINESE: 'CHINESE',
  JAWI: 'JAWI',
  TAMIL: 'TAMIL',
  ANY: 'ANY',
});
export type TextScript = EnumValue<typeof TextScript>;

/**
 * The values are MIME types, so name and value differ: ImageType.PNG is 'image/png'.
 */
export const ImageType = enumOf({
  JPEG: 'image/jpeg',
  PNG: 'image/png',
});
export type ImageType = EnumValue<typeof ImageType>;
