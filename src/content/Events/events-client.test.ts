import { expect, it } from 'vitest';
import { toEventDetailRequest, toEventSummaryRequest } from './events-client';
import { buildDefaultFilter } from './events-slice';

const family = buildDefaultFilter(false);
const senior = buildDefaultFilter(true);
const nearMe = { region: 'Near Me', lat: 10.25, lng: 20.5, distance: 2 } as const;

it.each([
  [
    'the default filter of families',
    family,
    { areaZones: ['Central', 'East', 'North', 'North-East', 'West'], dateEnd: null, targetAudiences: [] },
  ],
  [
    'the default filter of seniors, without a position',
    senior,
    { areaZones: [], targetAudiences: ['Seniors'], lat: undefined },
  ],
  ['a position', { ...senior, location: nearMe }, { areaZones: undefined, lat: '10.25', lng: '20.5', distance: '2' }],
  ['a latitude of 0', { location: { ...nearMe, lat: 0 } }, { areaZones: [], lat: undefined }],
  [
    'overlapping options',
    { eventFor: ['Children', 'Parent and Child', 'Pets'] },
    { targetAudiences: ['Children', 'Young children', 'Parent and child', 'Parent and child'] },
  ],
  ['the audiences of the explore page', { targetAudiences: ['Babies'] as const }, { targetAudiences: ['Babies'] }],
])('creates the request for %s', (_, filter, asked) => {
  const request: Record<string, unknown> = toEventSummaryRequest(0, 20, 'EN', filter);
  const members = Object.keys(asked).map((name) => [name, request[name]]);
  expect(Object.fromEntries(members)).toEqual(asked);
});

it('requests a single event with the whole filter except for the location', () => {
  const { location: _, ...others } = family;
  expect(toEventDetailRequest('7', 'ZH', family)).toMatchObject({ ...others, id: '7', language: 'ZH' });
  expect(toEventDetailRequest('7', 'ZH', { date: 'anyDay' })).not.toHaveProperty('areaZones');
});
