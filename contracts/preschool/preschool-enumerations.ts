import { type EnumValue, enumOf } from '../core/enumerations';

// Only these enumerations contain the backend's values. Some values are shown to users unchanged. Pages list them in
// the order of the members.

/** Citizen, permanent resident or foreigner. Decides which prices apply. */
export const PreschoolChildCitizenship = enumOf({ SC: 'SC', PR: 'PR', FR: 'FR' });
export type PreschoolChildCitizenship = EnumValue<typeof PreschoolChildCitizenship>;

/** Infant care, playgroup, pre-nursery, nursery and two kindergarten years. Users can't search for `SC`. */
export const PreschoolLevel = enumOf({
  INFANT: 'INFANT',
  PG: 'PG',
  N1: 'N1',
  N2: 'N2',
  K1: 'K1',
  K2: 'K2',
  SC: 'SC',
});
export type PreschoolLevel = EnumValue<typeof PreschoolLevel>;

export const PreschoolServiceType = enumOf({
  FULL_DAY: 'Full Day',
  HALF_DAY_AM: 'HALF_DAY_AM',
  HALF_DAY_PM: 'HALF_DAY_PM',
  FLEXI_CARE_1: 'FLEXI_CARE_1',
  FLEXI_CARE_3: 'FLEXI_CARE_3',
  EMERGENCY_CARE: 'Emergency Care',
});
export type PreschoolServiceType = EnumValue<typeof PreschoolServiceType>;

/** Childcare centre, early years centre or kindergarten. `DS` and `EYC_DS` each combine two of them. */
export const PreschoolServiceModel = enumOf({ CC: 'CC', EYC: 'EYC', KN: 'KN', DS: 'DS', EYC_DS: 'EYC_DS' });
export type PreschoolServiceModel = EnumValue<typeof PreschoolServiceModel>;

/** `NA` means that the centre gives no information. */
export const PreschoolVacancyAvailability = enumOf({
  IMMEDIATE: 'IMMEDIATE',
  WITHIN_1_YEAR: 'WITHIN_1_YEAR',
  MORE_THAN_1_YEAR: 'MORE_THAN_1_YEAR',
  NA: 'NA',
});
export type PreschoolVacancyAvailability = EnumValue<typeof PreschoolVacancyAvailability>;

/** The types that parents can choose from. They are also the licence types of fees. */
export const PreschoolType = enumOf({
  CHILDCARE_CENTRE: 'Childcare Centre',
  EARLY_YEARS_CENTRE: 'Early Years Centre',
  KINDERGARTEN: 'Kindergarten',
});
export type PreschoolType = EnumValue<typeof PreschoolType>;

export const PreschoolSortType = enumOf({ DISTANCE: 'DISTANCE', FEE: 'FEE', VACANCY: 'VACANCY' });
export type PreschoolSortType = EnumValue<typeof PreschoolSortType>;

/** Pages search for these values inside longer strings, so no value may contain another one. */
export const PreschoolSecondLanguage = enumOf({
  ZH: 'Chinese',
  MS: 'Malay',
  TA: 'Tamil',
  OTHERS: 'Others',
  NA: 'NA',
});
export type PreschoolSecondLanguage = EnumValue<typeof PreschoolSecondLanguage>;

export const PreschoolFood = enumOf({
  VEGETARIAN: 'VEGETARIAN',
  HALAL_CERTIFIED_BEEF: 'HALAL_CERTIFIED_BEEF',
  HALAL_CERTIFIED_NO_BEEF: 'HALAL_CERTIFIED_NO_BEEF',
  HALAL_NOT_CERTIFIED_BEEF: 'HALAL_NOT_CERTIFIED_BEEF',
  HALAL_NOT_CERTIFIED_NO_BEEF: 'HALAL_NOT_CERTIFIED_NO_BEEF',
  NON_HALAL_BEEF: 'NON_HALAL_BEEF',
  NON_HALAL_NO_BEEF: 'NON_HALAL_NO_BEEF',
});
export type PreschoolFood = EnumValue<typeof PreschoolFood>;
