import { type EnumValue, enumOf } from '../core/enumerations';

// The wire texts stand here alone. Some are shown to users as they are, so these are readable. The order of the members is
// the order in which pages list them.

/** Selects prices: citizen, permanent resident, foreigner. */
export const PreschoolChildCitizenship = enumOf({ SC: 'SC', PR: 'PR', FR: 'FR' });
export type PreschoolChildCitizenship = EnumValue<typeof PreschoolChildCitizenship>;

/** Infant care, playgroup, pre-nursery, nursery, both kindergarten years; nobody can search for SC. */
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

/** How a centre is run: childcare, early years, kindergarten; DS and EYC_DS are two things at once. */
export const PreschoolServiceModel = enumOf({ CC: 'CC', EYC: 'EYC', KN: 'KN', DS: 'DS', EYC_DS: 'EYC_DS' });
export type PreschoolServiceModel = EnumValue<typeof PreschoolServiceModel>;

/** NA: the centre doesn't tell. */
export const PreschoolVacancyAvailability = enumOf({
  IMMEDIATE: 'IMMEDIATE',
  WITHIN_1_YEAR: 'WITHIN_1_YEAR',
  MORE_THAN_1_YEAR: 'MORE_THAN_1_YEAR',
  NA: 'NA',
});
export type PreschoolVacancyAvailability = EnumValue<typeof PreschoolVacancyAvailability>;

/** What parents choose from; also the licence that a fee belongs to. */
export const PreschoolType = enumOf({
  CHILDCARE_CENTRE: 'Childcare Centre',
  EARLY_YEARS_CENTRE: 'Early Years Centre',
  KINDERGARTEN: 'Kindergarten',
});
export type PreschoolType = EnumValue<typeof PreschoolType>;

export const PreschoolSortType = enumOf({ DISTANCE: 'DISTANCE', FEE: 'FEE', VACANCY: 'VACANCY' });
export type PreschoolSortType = EnumValue<typeof PreschoolSortType>;

/** Mother tongues. Pages search for these texts inside longer ones, so none may contain another. */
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
