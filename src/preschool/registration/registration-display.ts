import { PreschoolLevel, PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';

// Texts in English only. Those for citizenships and addresses are the search's own: see `search-display.ts`.

export const enrolmentDateDisplayFormat = 'MMM yyyy';

/** The service types that a parent can register interest in. */
export const ServiceTypeDisplay: Readonly<Partial<Record<PreschoolServiceType, string>>> = {
  [PreschoolServiceType.FULL_DAY]: 'Full Day',
  [PreschoolServiceType.HALF_DAY_AM]: 'Half Day (Morning)',
  [PreschoolServiceType.HALF_DAY_PM]: 'Half Day (Afternoon)',
};

/** For the enrolment step and the review page. */
export const PreschoolLevelDisplayMapping: Readonly<Partial<Record<PreschoolLevel, string>>> = {
  [PreschoolLevel.INFANT]: 'INFANT CARE (IC)',
  [PreschoolLevel.PG]: 'PLAYGROUP (PG)',
  [PreschoolLevel.N1]: 'PRE-NURSERY (N1)',
  [PreschoolLevel.N2]: 'NURSERY (N2)',
  [PreschoolLevel.K1]: 'KINDERGARTEN (K1)',
  [PreschoolLevel.K2]: 'KINDERGARTEN (K2)',
};

/** For the choice of centres. */
export const PreschoolLevelDisplayMap: ReadonlyMap<PreschoolLevel, string> = new Map([
  [PreschoolLevel.INFANT, 'Infant Care'],
  [PreschoolLevel.PG, 'Playgroup (PG)'],
  [PreschoolLevel.N1, 'Pre-Nursery (PN)'],
  [PreschoolLevel.N2, 'Nursery (N)'],
  [PreschoolLevel.K1, 'Kindergarten (K1)'],
  [PreschoolLevel.K2, 'Kindergarten (K2)'],
]);
