import { expect, it } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import { isInWindow, readBanner } from './maintenance-banners';

const now = ZonedDateTime.parse('2024-03-05T10:00:00+08:00');
const [before, after] = ['2024-03-05T09:59:59+08:00', '2024-03-05T10:00:01+08:00'];

it.each([
  ['without bounds', {}, true],
  ['at its end', { renderUntil: '2024-03-05T02:00:00Z' }, true],
  ['after its end', { renderUntil: before }, false],
  ['at its start', { renderFrom: '2024-03-05T10:00:00+08:00', renderUntil: after }, true],
  ['before its start', { renderFrom: after, renderUntil: '2024-03-06T10:00:00+08:00' }, false],
  ['before a start without an end', { renderFrom: after }, true],
  ['after an end with slashes and a zone', { renderUntil: '2024/03/05T09:59:59+08:00[Asia/Manila]' }, false],
  ['with an invalid end', { renderFrom: after, renderUntil: 'soon' }, true],
  ['with an invalid start', { renderFrom: 'now', renderUntil: after }, true],
])('a banner %s, %j, is shown: %s', (_, banner, isShown) => {
  expect(isInWindow(banner, now)).toBe(isShown);
});

it.each(['', 'none', 'null', '{"inboxListingPage": "soon"}'])('finds no banner in the document "%s"', (text) => {
  expect([readBanner(text), readBanner(text, 'Others')]).toEqual([undefined, undefined]);
});

it('finds the banner of each page', () => {
  const banners = { inboxListingPage: { message: 'all' }, filteredPages: { 'WKZ estate notices': { message: 'one' } } };
  const json = JSON.stringify(banners);
  expect([readBanner(json), readBanner(json, 'WKZ estate notices'), readBanner(json, 'Others')]).toEqual([
    { message: 'all' },
    { message: 'one' },
    undefined,
  ]);
});
