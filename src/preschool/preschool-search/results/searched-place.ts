import type { Coordinate } from '@contracts/preschool/coordinate';

/** What the pages with results are opened with. */
export interface SearchedPlace {
  coordinates: Coordinate;
  /** The place is where the user is. */
  isSearchByCurrentLocation: boolean;
}

/** Undefined when a link has opened the page without a place, or with anything else for one. */
export function readSearchedPlace(params: Partial<SearchedPlace> | undefined): SearchedPlace | undefined {
  const { coordinates, isSearchByCurrentLocation = false } = params ?? {};
  if (!Number.isFinite(coordinates?.lat) || !Number.isFinite(coordinates?.lng) || !coordinates) return undefined;
  return { coordinates, isSearchByCurrentLocation };
}
