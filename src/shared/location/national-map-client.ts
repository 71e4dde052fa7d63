import { ownMember } from '@/base/unknown-values';
import { settings } from '@/platform/settings';
import type { Coordinates } from '../device/position';
import { QELApiClientUtils } from '../requests/api-client';

/** Base address of the national map service, with a trailing slash. */
export const mapServiceUrl = settings.mapServiceUrl.replace(/\/*$/, '/');

const SEARCH_PATH = 'api/common/elastic/search';
const NIL = 'NIL';

/** The service writes degrees as text or as a number. */
export type Degrees = number | string;

export interface LocationAddress<D extends Degrees = number> {
  address: string;
  coordinates: { lat: D; lng: D };
}

interface LocationPage {
  /** Number of results on all pages. */
  found: number;
  results: LocationAddress[];
}

interface AddressRow {
  ADDRESS?: string;
  BLK_NO?: string;
  ROAD_NAME?: string;
  BUILDING?: string;
  POSTAL?: string;
  LATITUDE: Degrees;
  LONGITUDE: Degrees;
}

export const getQELAPIClient = QELApiClientUtils.createAPIClientUtil(mapServiceUrl);
/** A separate client: its searches cancel each other, but no request of `getQELAPIClient`. */
const cancelableClient = QELApiClientUtils.createAPIClientUtil(mapServiceUrl);

const queryFor = (searchVal: string) => ({ searchVal, returnGeom: 'Y', getAddrDetails: 'Y' });

const isPlace = (row: unknown): row is AddressRow =>
  typeof row === 'object' &&
  row !== null &&
  'LATITUDE' in row &&
  'LONGITUDE' in row &&
  [row.LATITUDE, row.LONGITUDE].every((value) => value !== null && value !== '' && Number.isFinite(Number(value)));

/** Leaves out results without coordinates: they can't be shown on a map or searched around. */
function placesOf(answer: unknown): AddressRow[] {
  const results = ownMember(answer, 'results');
  return Array.isArray(results) ? results.filter(isPlace) : [];
}

const given = (text?: string) => Boolean(text) && text !== NIL;

const addressOf = ({ ADDRESS, BLK_NO, ROAD_NAME, BUILDING, POSTAL }: AddressRow): string =>
  ADDRESS && given(ADDRESS) ? ADDRESS : [BLK_NO, ROAD_NAME, BUILDING, POSTAL].filter(given).join(' ');

/** Returns one page of addresses. A new search cancels the previous one, which then fails with a cancelled error. */
export async function fetchLocationsCancelable(searchVal: string): Promise<LocationAddress<Degrees>[]> {
  if (!searchVal.trim()) return [];
  const { body } = await cancelableClient.get<unknown>(SEARCH_PATH, queryFor(searchVal));
  return placesOf(body).map(({ ADDRESS = '', LATITUDE: lat, LONGITUDE: lng }) => ({
    address: ADDRESS,
    coordinates: { lat, lng },
  }));
}

/** Pages count from 1, and several can load at the same time. Undefined for a blank text. */
export async function fetchLocations(searchVal: string, pageNum?: number): Promise<LocationPage | undefined> {
  if (!searchVal.trim()) return undefined;
  const query = { ...queryFor(searchVal), pageNum: pageNum || 1 };
  const { body } = await getQELAPIClient.get<unknown>(SEARCH_PATH, query, undefined, { allowParallel: true });
  const results = placesOf(body).map((row) => ({
    address: addressOf(row),
    coordinates: { lat: Number(row.LATITUDE), lng: Number(row.LONGITUDE) } satisfies Coordinates,
  }));
  return { found: Number(ownMember(body, 'found')) || results.length, results };
}

export const CartevalApiClient = { fetchLocations };

type Pair = readonly [lat: Degrees, lng: Degrees];

interface StaticImageOptions {
  width?: number;
  height?: number;
  zoom?: number;
  /** Places to mark on the image. */
  points?: readonly Pair[];
  /** The map's style. */
  layerchosen?: string;
}

/** The address of a map image with the place in its centre. */
export function constructCartevalStaticImageUrl([latitude, longitude]: Pair, options: StaticImageOptions = {}): string {
  const { layerchosen = 'default', width = 512, height = 200, zoom = 17, points = [] } = options;
  const marked = points.map(([lat, lng]) => `[${lat},${lng}]`).join('|');
  const query = { layerchosen, width, height, zoom, latitude, longitude, ...(marked && { points: marked }) };
  const values = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${mapServiceUrl}api/staticmap/getStaticImage?${values.join('&')}`;
}
