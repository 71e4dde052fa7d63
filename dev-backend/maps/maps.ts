/*
 * Answers address searches and draws maps, as single tiles or as an image around a chosen point.
 * Searches filter the list of places in memory and return one page of rows. Both kinds of map turn
 * the request into a corner in world pixels at the given zoom and leave the drawing to `drawMap`,
 * so they show the same country.
 */
import { Hono } from 'hono';
import { project, TILE_SIZE, worldSize } from '@/lib/mapview/page/geometry';
import { buildMapPage } from '../../scripts/map-page.mjs';
import { page } from '../answers';
import { type Place, places } from '../data/places';
import { answerPng } from '../png';
import { drawMap } from './draw-map';
import type { Spot } from './estavia';

const PAGE_SIZE = 10;
const ZOOMS = { from: 8, to: 19 };

const addressOf = ({ name, block, street, postalCode }: Place) =>
  [`${block} ${street}`, name, `Estavia ${postalCode}`].filter(Boolean).join(', ');

/**
 * A place matches if its address contains every word, in any order and also as part of a longer
 * word. An empty text has no words and therefore matches all places.
 */
function search(text: string): readonly Place[] {
  const words = text
    .toLowerCase()
    .split(/[\s,]+/)
    .filter(Boolean);
  return places.filter((place) => {
    const address = addressOf(place).toLowerCase();
    return words.every((word) => address.includes(word));
  });
}

const toRow = (place: Place) => ({
  SEARCHVAL: place.name || `${place.block} ${place.street}`,
  BLK_NO: place.block,
  ROAD_NAME: place.street,
  BUILDING: place.name || 'NIL',
  ADDRESS: addressOf(place),
  POSTAL: place.postalCode,
  LATITUDE: String(place.latitude),
  LONGITUDE: String(place.longitude),
});

/** Parses "[lat,lng]|[lat,lng]". */
const spotsOf = (points: string): Spot[] =>
  [...points.matchAll(/\[(-?[\d.]+),(-?[\d.]+)\]/g)]
    .map(([, lat, lng]) => [Number(lat), Number(lng)])
    .map(([lat = 0, lng = 0]) => [lng, lat]);

/** Serves the national map service of Estavia, and the page of the app's map view. */
export function mapsRouter() {
  const router = new Hono();

  router.get('/maps/index.html', async (context) => context.html(await buildMapPage()));

  router.get('/maps/tiles/:zoom/:x/:file{\\d+\\.svg}', (context) => {
    const { zoom, x, file } = context.req.param();
    const [level, column, row] = [Number(zoom), Number(x), Number.parseInt(file, 10)];
    // Written as a negated range, so that NaN from a text that isn't a number also ends in "not
    // found".
    if (!(level >= ZOOMS.from && level <= ZOOMS.to && column >= 0)) return context.notFound();
    const corner = { left: column * TILE_SIZE, top: row * TILE_SIZE };
    const svg = drawMap({ zoom: level, ...corner, width: TILE_SIZE, height: TILE_SIZE });
    return context.body(svg, 200, { 'content-type': 'image/svg+xml', 'cache-control': 'public, max-age=86400' });
  });

  router.get('/api/common/elastic/search', (context) => {
    const found = search(context.req.query('searchVal') ?? '');
    // A missing page number, 0 or text becomes page 1.
    const pageNum = Number(context.req.query('pageNum')) || 1;
    return context.json({
      found: found.length,
      totalNumPages: Math.ceil(found.length / PAGE_SIZE),
      pageNum,
      results: page(found, pageNum, PAGE_SIZE).map(toRow),
    });
  });

  router.get('/api/staticmap/getStaticImage', (context) => {
    // Missing or unreadable values count as 0 before they are limited, so an absent width becomes
    // 64 and an absent zoom 8.
    const number = (name: string, low: number, high: number) =>
      Math.min(high, Math.max(low, Number(context.req.query(name)) || 0));
    const [width, height] = [number('width', 64, 1024), number('height', 64, 1024)];
    const zoom = Math.round(number('zoom', ZOOMS.from, ZOOMS.to));
    const middle = project({ lat: number('latitude', -80, 80), lng: number('longitude', -180, 180) });
    // The corner lies half an image left of and above the requested middle.
    const corner = { left: middle.x * worldSize(zoom) - width / 2, top: middle.y * worldSize(zoom) - height / 2 };
    // Points arrive with the latitude first, but a `Spot` starts with the longitude:
    // "[1.35,103.8]" becomes [103.8, 1.35].
    return answerPng(context, drawMap({ zoom, width, height, ...corner }, spotsOf(context.req.query('points') ?? '')));
  });

  return router;
}
