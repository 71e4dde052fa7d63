/*
 * Sends requests straight to the router, without opening a port, and checks the answers against
 * the address data and the map's geometry.
 */
import { expect, it } from 'vitest';
import { places } from '../data/places';
import { areaAt, isDryLand } from './estavia';
import { mapsRouter } from './maps';

const maps = mapsRouter();
const search = async (text: string, pageNum = 1) =>
  (await maps.request(`/api/common/elastic/search?searchVal=${encodeURIComponent(text)}&pageNum=${pageNum}`)).json();

it('has every address on land', () => {
  const drowned = places.filter(({ longitude, latitude }) => !isDryLand([longitude, latitude]));
  expect(drowned).toEqual([]);
  // The middle of a lake must count as water, otherwise the empty list above would prove little.
  expect(areaAt([103.797, 1.352])?.kind).toBe('water');
});

it('finds addresses by any of their words, page by page', async () => {
  expect((await search('310105')).results).toMatchObject([{ ROAD_NAME: 'Lantern Walk', POSTAL: '310105' }]);
  // The address has these words in the opposite order. Its 12 matches fill one page of 10 and
  // leave 2 for the next.
  const [first, second] = [await search('walk lantern'), await search('walk lantern', 2)];
  expect([first.found, first.results.length, second.results.length]).toEqual([12, 10, 2]);
  expect((await search('nowhere')).results).toEqual([]);
});

it('draws a street’s name at the same place on both tiles that it crosses', async () => {
  const labels = async (x: number) => {
    const svg = await (await maps.request(`/maps/tiles/16/${x}/32521.svg`)).text();
    return new Map(
      [...svg.matchAll(/<path id="(\w+)" d="M([-\d.]+) ([-\d.]+)/g)].map(([, id, left, top]) => [id, [left, top]]),
    );
  };
  const [west, east] = [await labels(51670), await labels(51671)];
  const shared = [...west].filter(([id]) => east.has(id));
  expect(shared.length).toBeGreaterThan(0);
  for (const [id, [left, top]] of shared) {
    const [otherLeft, otherTop] = east.get(id) ?? [];
    // Paths are written with one decimal, so the difference may be slightly off 256. Both tiles
    // are in the same row, so the heights must match exactly, as text.
    expect(Number(left) - Number(otherLeft)).toBeCloseTo(256, 0);
    expect(top).toBe(otherTop);
  }
});
