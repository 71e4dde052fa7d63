import type { Coordinates } from '@/shared/device/position';
import { LocationType, type MapMarker } from './map-marker';

export const SearchType = { BY_NAME: 'byName', BY_LOCATION: 'byLocation' } as const;
export type SearchType = (typeof SearchType)[keyof typeof SearchType];

interface SearchInfo {
  type: SearchType;
  query: string;
  coordinates?: Coordinates | null;
}

/** Lets the map read search results of any type. */
export interface MapMarkerStrategy<Item> {
  idOf(item: Item): unknown;
  /** Creates the marker for all results with the same postal code. */
  renderMarker: (items: readonly [Item, ...Item[]]) => MapMarker;
  extractCoordinates(item: Item): Coordinates;
}

interface MarkerSources<Item> {
  focusedPostalCode?: string | null;
  searchInfo?: SearchInfo | null;
  clustersByPostalCode: Readonly<Record<string, readonly Item[]>>;
  /** An empty object counts as no location. */
  currentLocation?: Coordinates | Record<string, never> | false | null;
  mapMarkerStrategy: MapMarkerStrategy<Item>;
}

const marker = (id: string, type: LocationType, { lat, lng }: Coordinates): MapMarker => ({
  id,
  type,
  coordinates: { lat, lng },
});

export const getCurrentLocationMarker = (location: Coordinates): MapMarker =>
  marker('__user_location__', LocationType.USER, location);

const isLocation = (value: object | false | null | undefined): value is Coordinates =>
  Boolean(value) && typeof value === 'object' && value !== null && 'lat' in value && 'lng' in value;

function withoutRepeats<Item>(items: readonly Item[], idOf: (item: Item) => unknown): Item[] {
  const seen = new Set<unknown>();
  return items.filter((item) => !seen.has(idOf(item)) && seen.add(idOf(item)));
}

/** Creates the markers in drawing order: places, then the user or the searched place, and on top the focused place. */
export function transformToMapMarkerViewModel<Item>(sources: MarkerSources<Item>): MapMarker[] {
  const { focusedPostalCode, searchInfo, clustersByPostalCode, currentLocation, mapMarkerStrategy: strategy } = sources;
  const markers = Object.values(clustersByPostalCode).flatMap((items) => {
    const [first, ...others] = withoutRepeats(items, (item) => strategy.idOf(item));
    return first === undefined ? [] : strategy.renderMarker([first, ...others]);
  });

  if (isLocation(currentLocation)) {
    markers.push(getCurrentLocationMarker(currentLocation));
  } else if (searchInfo?.coordinates && searchInfo.type === SearchType.BY_LOCATION) {
    markers.push(marker('__query_location__', LocationType.QUERY, searchInfo.coordinates));
  }
  const isPlace = focusedPostalCode && Object.hasOwn(clustersByPostalCode, focusedPostalCode);
  const [focused] = (isPlace && clustersByPostalCode[focusedPostalCode]) || [];
  if (focused !== undefined) {
    markers.push(marker('__focused_location__', LocationType.FOCUSED, strategy.extractCoordinates(focused)));
  }
  return markers;
}
