/*
 * Applies changes to a valid search request, converts it and checks whether the validation finds
 * any failure.
 */
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { SearchByLocation } from './crai-search';

const request = {
  location: { lat: 1.3, lng: 103.8 },
  radius: 2000,
  filters: { serviceTypeCodes: ['HC', 'KP'] },
  sortOption: { type: 'NAME', ascending: false },
};

// An empty list of categories is valid: `IsArray` has no `minLength` here, and a rule with `each`
// has no element to check.
it.each([
  ['without pages', {}, true],
  ['for a page of the default size', { paginator: { page: 2 } }, true],
  ['without a page number', { paginator: { pageSize: 20 } }, false],
  ['in no category', { filters: { serviceTypeCodes: [] } }, true],
  ['in an unknown category', { filters: { serviceTypeCodes: ['HC', 'XX'] } }, false],
  ['with an unknown sort type', { sortOption: { type: 'FEE', ascending: true } }, false],
  ['without a longitude', { location: { lat: 1.3 } }, false],
])('a search %s is valid: $2', async (_, changes, isValid) => {
  // The spread replaces whole members, so `{ location: { lat: 1.3 } }` really removes the
  // longitude.
  const record = SearchByLocation.Transformers.transformRequestApiDtoToDomain({ ...request, ...changes });
  expect((await validateRecord(record)).length === 0).toBe(isValid);
});
