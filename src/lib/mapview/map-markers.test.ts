import { expect, it } from 'vitest';
import type { MapMarker } from './map-marker';
import { SearchType, transformToMapMarkerViewModel } from './map-markers';
import { getZoomLevel } from './zoom-level';

const spot = { lat: 1, lng: 2 };
const mapMarkerStrategy = {
  idOf: (code: string) => code,
  renderMarker: (codes: readonly string[]): MapMarker => ({ id: codes.join('+'), type: 'default', coordinates: spot }),
  extractCoordinates: () => spot,
};
const clustersByPostalCode = { '310001': ['a'], '680002': ['b', 'c', 'b'], '090000': [] };
const searchInfo = { type: SearchType.BY_LOCATION, query: '', coordinates: spot };

it.each([
  ['a search by place', { searchInfo }, ['a', 'b+c', '__query_location__']],
  ['an empty location', { searchInfo, currentLocation: {} }, ['a', 'b+c', '__query_location__']],
  ['the own position', { searchInfo, currentLocation: spot }, ['a', 'b+c', '__user_location__']],
  ['a search by name', { searchInfo: { ...searchInfo, type: SearchType.BY_NAME } }, ['a', 'b+c']],
  ['a focused place', { focusedPostalCode: '310001' }, ['a', 'b+c', '__focused_location__']],
  ['a focused place without results', { focusedPostalCode: '090000' }, ['a', 'b+c']],
  ['a focused place that is none', { focusedPostalCode: 'toString' }, ['a', 'b+c']],
] as const)('marks %s', (_, sources, ids) => {
  const markers = transformToMapMarkerViewModel({ clustersByPostalCode, mapMarkerStrategy, ...sources });
  expect(markers.map(({ id }) => id)).toEqual(ids);
});

it.each([
  [0, 500, 15.934],
  [60, 500, 14.934],
  [0, 250, 16.934],
])('shows a circle at latitude %d with a radius of %d m at zoom %d', (lat, radius, zoom) => {
  expect(getZoomLevel({ lat }, 400, radius)).toBeCloseTo(zoom, 3);
});
