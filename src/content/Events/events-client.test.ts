import { expect, it } from 'vitest';
import { toEventDetailRequest, toEventSummaryRequest } from './events-client';
import { buildDefaultFilter } from './events-slice';

const family = buildDefaultFilter(false);
const senior = buildDefaultFilter(true);
const nearMe = { region: 'Near Me', lat: 10.25, lng: 20.5, distance: 2 } as const;

it.each([
  [
    'a family’s first filter',
    family,
    { areaZones: ['Central', 'East', 'North', 'North-East', 'West'], dateEnd: null, targetAudiences: [] },
  ],
  ['a senior’s without a position', senior, { areaZones: [], targetAudiences: ['Seniors'], lat: undefined }],
  ['a position', { ...senior, location: nearMe }, { areaZones: undefined, lat: '10.25', lng: '20.5', distance: '2' }],
  ['a position on the equator’s edge', { location: { ...nearMe, lat: 0 } }, { areaZones: [], lat: undefined }],
  [
    'options that overlap',
    { eventFor: ['Children', 'Parent and Child', 'Pets'] },
    { targetAudiences: ['Children', 'Young children', 'Parent and child', 'Parent and child'] },
  ],
  ['audiences of explore', { targetAudiences: ['Babies'] as const }, { targetAudiences: ['Babies'] }],
])('asks by %s', (_, filter, asked) => {
  const request: Record<string, unknown> = toEventSummaryRequest(0, 20, 'EN', filter);
  const members = Object.keys(asked).map((name) => [name, request[name]]);
  expect(Object.fromEntries(members)).toEqual(asked);
});

it('asks for one event with the whole filter but its place', () => {
  const { location: _, ...others } = family;
  expect(toEventDetailRequest('7', 'ZH', family)).toMatchObject({ ...others, id: '7', language: 'ZH' });
  expect(toEventDetailRequest('7', 'ZH', { date: 'anyDay' })).not.toHaveProperty('areaZones');
});
