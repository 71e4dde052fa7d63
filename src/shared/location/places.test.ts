import { afterEach, expect, it } from 'vitest';
import { setOs } from '@/platform/device';
import { formatToDistance, getDistanceBetweenTwoLatLngsInMetres } from './distance';
import { mapsLink } from './maps-link';

afterEach(() => setOs('android'));

it.each([
  ['Hall A', 'Hall A'],
  ['Blk 5 #03-12', 'Blk 5 %2303-12'],
  ['Arts & Crafts + 100%?', 'Arts %26 Crafts %2B 100%25%3F'],
  ['Café “Ösel”, (2nd floor)', 'Café “Ösel”, (2nd floor)'],
])('creates a link that map apps can read for %s', (name, written) => {
  const place = { lat: 10.5, lng: 20.25 };
  expect(mapsLink(place, name)).toBe(`geo:0,0?q= 10.5,20.25 (${written})`);
  setOs('ios');
  expect(mapsLink(place, name)).toBe(`maps:0,0?q=${written}@10.5,20.25`);
});

it.each([
  [0, '0m'],
  [523.4, '523.4m'],
  [999, '999m'],
  [1000, '1km'],
  [1005, '1.01km'],
  [1050, '1.05km'],
  [1100, '1.1km'],
  [1234, '1.23km'],
  [8000, '8km'],
])('formats %d metres as %s', (metres, text) => {
  expect(formatToDistance(metres)).toBe(text);
});

it('measures the great-circle distance', () => {
  const from = { lat: 1, lng: 103 };
  expect(getDistanceBetweenTwoLatLngsInMetres(from, from)).toBe(0);
  expect(getDistanceBetweenTwoLatLngsInMetres(from, { lat: 2, lng: 103 })).toBeCloseTo((6371_000 * Math.PI) / 180, 3);
  const [north, equator] = [60, 0].map((lat) =>
    getDistanceBetweenTwoLatLngsInMetres({ lat, lng: 103 }, { lat, lng: 103.01 }),
  );
  expect((equator ?? 0) / (north ?? 1)).toBeCloseTo(2, 3);
});
