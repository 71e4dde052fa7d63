/*
 * Checks four display helpers of the search against fixed inputs: the service name, the mapping of
 * a service model to one type, the default service and the address format. Most of the rows
 * concern inputs that compete with each other, such as model against level, or bookmarks against
 * the selected types.
 */
import {
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
  PreschoolType,
} from '@contracts/preschool/preschool-enumerations';
import { expect, it } from 'vitest';
import {
  formatAddress,
  getDefaultServiceTypeToDisplay,
  getPreschoolServiceTypeDisplay,
  transformPreschoolServiceModelToPreschoolType,
} from './search-display';

const { CC, KN, DS, EYC_DS } = PreschoolServiceModel;
const { INFANT, PG, K1 } = PreschoolLevel;
const { FULL_DAY, HALF_DAY_AM, HALF_DAY_PM, FLEXI_CARE_3, EMERGENCY_CARE } = PreschoolServiceType;
const { CHILDCARE_CENTRE, EARLY_YEARS_CENTRE, KINDERGARTEN } = PreschoolType;

// A full day at a kindergarten still reads "Childcare", but for half days the model KN wins even
// over the infant level.
it.each([
  [KN, K1, FULL_DAY, 'Childcare Full Day'],
  [CC, INFANT, FULL_DAY, 'Infant Care Full Day'],
  [KN, INFANT, HALF_DAY_AM, 'Kindergarten Half Day'],
  [CC, INFANT, HALF_DAY_PM, 'Infant Care Half Day'],
  [CC, PG, FLEXI_CARE_3, 'Flexi Care (36 hrs - 48 hrs)'],
  [CC, PG, undefined, undefined],
])('names the service of model %s, level %s and type %s "%s"', (model, level, serviceType, text) => {
  expect(getPreschoolServiceTypeDisplay(model, level, serviceType)).toBe(text);
});

// DS and EYC_DS each combine two types. From the bookmarks, the selected types don't count: DS
// becomes a childcare centre although only kindergartens were selected.
it.each([
  [DS, [KINDERGARTEN], false, KINDERGARTEN],
  [DS, [KINDERGARTEN, CHILDCARE_CENTRE], false, CHILDCARE_CENTRE],
  [DS, undefined, false, KINDERGARTEN],
  [DS, [KINDERGARTEN], true, CHILDCARE_CENTRE],
  [EYC_DS, [CHILDCARE_CENTRE], false, CHILDCARE_CENTRE],
  [EYC_DS, [CHILDCARE_CENTRE], true, EARLY_YEARS_CENTRE],
])('maps the model %s, in a search for %s (from the bookmarks: %s), to %s', (model, types, isBookmark, type) => {
  expect(transformPreschoolServiceModelToPreschoolType(model, types, isBookmark)).toBe(type);
});

it('picks the longest service, without changing the given list', () => {
  // The expected service stands last, so simply taking the first element would fail.
  const types = [EMERGENCY_CARE, HALF_DAY_PM, HALF_DAY_AM];
  // Sorting in place would move HALF_DAY_AM to index 0, which the second element would reveal.
  expect([getDefaultServiceTypeToDisplay(types), types[0]]).toEqual([HALF_DAY_AM, EMERGENCY_CARE]);
  expect(getDefaultServiceTypeToDisplay([])).toBeUndefined();
});

it('adds spaces to addresses, and removes the placeholder for a missing postal code', () => {
  expect(formatAddress('1 MAIN ROAD,#01-01,000000')).toBe('1 MAIN ROAD, #01-01');
  // This code ends in zeros as well, but isn't the placeholder and has to stay.
  expect(formatAddress('1 MAIN ROAD,310000')).toBe('1 MAIN ROAD, 310000');
});
