/*
 * Holds the fixed texts for the registration of interest, and the order in which children are
 * listed. The tables are keyed by service type or by level and need not cover every value, so a
 * lookup can give undefined.
 */
import { PreschoolLevel, PreschoolServiceType } from '@contracts/preschool/preschool-enumerations';

// Texts for the registration of interest. Citizenships and addresses look the same as in the search, levels don't.

export const enrolmentDateDisplayFormat = 'MMM yyyy';

/** The service types that a parent can register interest in. */
export const ServiceTypeDisplay: Readonly<Partial<Record<PreschoolServiceType, string>>> = {
  [PreschoolServiceType.FULL_DAY]: 'Full Day',
  [PreschoolServiceType.HALF_DAY_AM]: 'Half Day (Morning)',
  [PreschoolServiceType.HALF_DAY_PM]: 'Half Day (Afternoon)',
};

/**
 * The table of the same name in `search-display.ts` holds objects with title, years and pill text;
 * here a level maps to one string. Take care which of the two is imported.
 */
export const PreschoolLevelDisplayMapping: Readonly<Partial<Record<PreschoolLevel, string>>> = {
  [PreschoolLevel.INFANT]: 'INFANT CARE (IC)',
  [PreschoolLevel.PG]: 'PLAYGROUP (PG)',
  [PreschoolLevel.N1]: 'PRE-NURSERY (N1)',
  [PreschoolLevel.N2]: 'NURSERY (N2)',
  [PreschoolLevel.K1]: 'KINDERGARTEN (K1)',
  [PreschoolLevel.K2]: 'KINDERGARTEN (K2)',
};

export const PreschoolLevelLegend: Readonly<
  Partial<Record<PreschoolLevel, { readonly label: string; readonly ageRange: string }>>
> = {
  [PreschoolLevel.INFANT]: { label: 'Infant Care', ageRange: '2 - 18 mths' },
  [PreschoolLevel.PG]: { label: 'Playgroup', ageRange: '18 mths - 2 yrs' },
  [PreschoolLevel.N1]: { label: 'Pre-Nursery', ageRange: '3 yrs' },
  [PreschoolLevel.N2]: { label: 'Nursery', ageRange: '4 yrs' },
  [PreschoolLevel.K1]: { label: 'Kindergarten', ageRange: '5 yrs' },
  [PreschoolLevel.K2]: { label: 'Kindergarten', ageRange: '6 yrs' },
};

/**
 * A Map, so it is read with `get`, and iterating over it goes from infants to K2.
 */
export const PreschoolLevelDisplayMap: ReadonlyMap<PreschoolLevel, string> = new Map([
  [PreschoolLevel.INFANT, 'Infant Care'],
  [PreschoolLevel.PG, 'Playgroup (PG)'],
  [PreschoolLevel.N1, 'Pre-Nursery (PN)'],
  [PreschoolLevel.N2, 'Nursery (N)'],
  [PreschoolLevel.K1, 'Kindergarten (K1)'],
  [PreschoolLevel.K2, 'Kindergarten (K2)'],
]);

interface Child {
  readonly name: string;
  readonly dob: Date;
}

/** Sorts the youngest child first, and twins by name. */
export function childSortPredicate(a: Child, b: Child): number {
  // If `a` was born in 2022 and `b` in 2020, this is negative, and `a` comes first.
  const difference = b.dob.getTime() - a.dob.getTime();
  // A difference of 0 is falsy, so the names decide only if the birth times are equal to the
  // millisecond.
  return difference || (a.name > b.name ? 1 : -1);
}
