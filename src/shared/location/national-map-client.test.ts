import { beforeEach, expect, it, vi } from 'vitest';
import { answerRequests } from '@/testing/answer-requests';
import { fetchAddressSuggestions } from './address-suggestions';
import { constructCartevalStaticImageUrl, fetchLocations, fetchLocationsCancelable } from './national-map-client';

const spot = { LATITUDE: '1.30', LONGITUDE: '103.80' };
const coordinates = { lat: 1.3, lng: 103.8 };

beforeEach(() => {
  vi.spyOn(console, 'debug').mockImplementation(() => {});
  vi.spyOn(console, 'info').mockImplementation(() => {});
});

it.each([
  [{ ADDRESS: '5 Lantern Walk' }, '5 Lantern Walk'],
  [
    { ADDRESS: 'NIL', BLK_NO: '5', ROAD_NAME: 'Lantern Walk', BUILDING: 'NIL', POSTAL: '310105' },
    '5 Lantern Walk 310105',
  ],
  [{ ROAD_NAME: 'Lantern Walk', BUILDING: '', POSTAL: '310105' }, 'Lantern Walk 310105'],
])('formats the address of %j', async (row, address) => {
  answerRequests(() => ({ body: { found: 41, results: [{ ...row, ...spot }] } }));
  expect(await fetchLocations('lantern')).toEqual({ found: 41, results: [{ address, coordinates }] });
});

it.each([
  ['no answer', '', 0],
  ['a page instead of an answer', '<html></html>', 0],
  ['null', null, 0],
  ['an answer without results', { found: 0 }, 0],
  ['results that are no list', { found: 3, results: 'error' }, 3],
  [
    'places without a position',
    { found: 3, results: [{ ADDRESS: 'A' }, { ADDRESS: 'B', LATITUDE: '', LONGITUDE: 'x' }, null] },
    3,
  ],
])('finds nothing in %s', async (_, body, found) => {
  answerRequests(() => ({ body }));
  expect(await fetchLocations('lantern')).toEqual({ found, results: [] });
  expect(await fetchLocationsCancelable('lantern')).toEqual([]);
});

it('sends no request for a blank text', async () => {
  const requests = answerRequests(() => ({ body: {} }));
  expect([await fetchLocations('   ', 2), await fetchLocationsCancelable('  ')]).toEqual([undefined, []]);
  expect(await fetchAddressSuggestions('   ')).toEqual({ totalRecords: 0, items: [], lastPage: 0 });
  expect(requests).toEqual([]);
});

it('cancels the previous search, but no search for pages', async () => {
  answerRequests(async ({ address }) => ({ body: { found: 1, results: [{ ADDRESS: address, ...spot }] } }));
  const paged = [fetchLocations('one', 1), fetchLocations('one', 2)];
  const first = fetchLocationsCancelable('310001');
  const second = fetchLocationsCancelable('310002');
  await expect(first).rejects.toMatchObject({ type: 'REQUEST_CANCELLED' });
  expect(await second).toMatchObject([{ coordinates: { lat: '1.30', lng: '103.80' } }]);
  expect(await Promise.all(paged)).toHaveLength(2);
});

it('loads two pages at first, then one at a time', async () => {
  const pageOf = (address: string) => new URL(address, 'http://map').searchParams.get('pageNum');
  const requests = answerRequests(({ address }) => ({
    body: { found: 30, results: [{ ADDRESS: `page ${pageOf(address)}`, ...spot }] },
  }));
  const first = await fetchAddressSuggestions('lantern');
  expect(first).toMatchObject({ totalRecords: 30, lastPage: 2 });
  expect(first.items).toEqual([1, 2].map((page) => ({ text: `page ${page}`, dataToPassBack: coordinates })));
  expect((await fetchAddressSuggestions('lantern', first.lastPage)).items[0]?.text).toBe('page 3');
  expect(requests).toHaveLength(3);
});

it.each([
  [undefined, 'layerchosen=default&width=512&height=200&zoom=17&latitude=1.5&longitude=103.8'],
  [
    {
      zoom: 15,
      points: [
        [1, 2],
        [3.5, 4],
      ] as const,
    },
    'layerchosen=default&width=512&height=200&zoom=15&latitude=1.5&longitude=103.8&points=%5B1%2C2%5D%7C%5B3.5%2C4%5D',
  ],
])('creates the address of a map image with %j', (options, query) => {
  const [address, asked] = constructCartevalStaticImageUrl([1.5, 103.8], options).split('?');
  expect(address).toMatch(/[^/]\/api\/staticmap\/getStaticImage$/);
  expect(asked).toBe(query);
});
