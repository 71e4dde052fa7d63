import { type AppValue, appEnumeration, keysOf } from './app-enumeration';
import { RecordiaOccupationCode } from './recordia-occupation-code';

/** Two names that are spelled differently in the code table. */
const SPELLINGS = new Map([
  ['CHILD_AFTER_SCHOOL_CARE_CENTRE_WORKER', 'CHILD__AFTER_SCHOOL_CARE_CENTRE_WORKER'],
  ['AIR_CONDITIONING_REFRIGERATION_EQUIPMENT_MECHANICS', 'AIR_CONDITIONING__REFRIGERATION_EQUIPMENT_MECHANICS'],
]);

export const Occupation = appEnumeration(
  ...RecordiaOccupationCode.fn.keys().map((key) => SPELLINGS.get(key) ?? key),
  'WORKERS_NOT_CLASSIFIABLE_BY_OCCUPATION',
  'PERSON_NOT_WORKING',
);
export type Occupation = AppValue<typeof Occupation>;

export const Occupations = keysOf(Occupation);
