import { ownMember } from '@/base/unknown-values';
import { settings } from '@/platform/settings';
import type { Coordinates } from '../device/position';
import { QELApiClientUtils } from '../requests/api-client';

/** Base address of the national map service, with a "/" at its end. */
export const mapServiceUrl = settings.mapServiceUrl.replace(/\/*$/, '/');

const SEARCH_PATH = 'api/common/elastic/search';
const NIL = 'NIL';

/** Degrees as the service writes them: text or number. */
export type Degrees = number | string;

export interface LocationAddress<D extends Degrees = number> {
  address: string;
  coordinates: { lat: D; lng: D };
}

interface LocationPage {
  /** Of all pages. */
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
/** A client of its own: its searches cancel each other and nobody else's. */
const cancelableClient = QELApiClientUtils.createAPIClientUtil(mapServiceUrl);

const queryFor = (searchVal: string) => ({ searchVal, returnGeom: 'Y', getAddrDetails: 'Y' });

const isPlace = (row: unknown): row is AddressRow =>
  typeof row === 'object' &&
  row !== null &&
  'LATITUDE' in row &&
  'LONGITUDE' in row &&
  [row.LATITUDE, row.LONGITUDE].every((value) => value !== null && value !== '' && Number.isFinite(Number(value)));

/** What has no position is no place to search around, or to show. */
function placesOf(answer: unknown): AddressRow[] {
  const results = ownMember(answer, 'results');
  return Array.isArray(results) ? results.filter(isPlace) : [];
}

const given = (text?: string) => Boolean(text) && text !== NIL;

const addressOf = ({ ADDRESS, BLK_NO, ROAD_NAME, BUILDING, POSTAL }: AddressRow): string =>
  ADDRESS && given(ADDRESS) ? ADDRESS : [BLK_NO, ROAD_NAME, BUILDING, POSTAL].filter(given).join(' ');

/** One page of addresses. A new search ends the one before it, which then fails as cancelled. */
export async function fetchLocationsCancelable(searchVal: string): Promise<LocationAddress<Degrees>[]> {
  if (!searchVal.trim()) return [];
  const { body } = await cancelableClient.get<unknown>(SEARCH_PATH, queryFor(searchVal));
  return placesOf(body).map(({ ADDRESS = '', LATITUDE: lat, LONGITUDE: lng }) => ({
    address: ADDRESS,
    coordinates: { lat, lng },
  }));
}

/** Pages count from 1; several may be under way at a time. Undefined for a blank search. */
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
  /** Marked on the picture. */
  points?: readonly Pair[];
  /** The style of the map. */
  layerchosen?: string;
}

/** The address of a picture of the map around a place. */
export function constructCartevalStaticImageUrl([latitude, longitude]: Pair, options: StaticImageOptions = {}): string {
  const { layerchosen = 'default', width = 512, height = 200, zoom = 17, points = [] } = options;
  const marked = points.map(([lat, lng]) => `[${lat},${lng}]`).join('|');
  const query = { layerchosen, width, height, zoom, latitude, longitude, ...(marked && { points: marked }) };
  const values = Object.entries(query).map(([name, value]) => `${name}=${encodeURIComponent(value)}`);
  return `${mapServiceUrl}api/staticmap/getStaticImage?${values.join('&')}`;
}
