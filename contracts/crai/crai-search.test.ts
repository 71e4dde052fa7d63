import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { SearchByLocation } from './crai-search';

const request = {
  location: { lat: 1.3, lng: 103.8 },
  radius: 2000,
  filters: { serviceTypeCodes: ['HC', 'KP'] },
  sortOption: { type: 'NAME', ascending: false },
};

it.each([
  ['without pages', {}, true],
  ['for a page of the usual size', { paginator: { page: 2 } }, true],
  ['for no page', { paginator: { pageSize: 20 } }, false],
  ['in no category', { filters: { serviceTypeCodes: [] } }, true],
  ['in a category that there isn’t', { filters: { serviceTypeCodes: ['HC', 'XX'] } }, false],
  ['in an unknown order', { sortOption: { type: 'FEE', ascending: true } }, false],
  ['around half a place', { location: { lat: 1.3 } }, false],
])('a search %s', async (_, changes, isValid) => {
  const record = SearchByLocation.Transformers.transformRequestApiDtoToDomain({ ...request, ...changes });
  expect((await validateRecord(record)).length === 0).toBe(isValid);
});
