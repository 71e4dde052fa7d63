import type { Coordinate } from '@contracts/preschool/coordinate';

/** The parameters of the pages that show results. */
export interface SearchedPlace {
  coordinates: Coordinate;
  /** Whether the searched place is the user's position. */
  isSearchByCurrentLocation: boolean;
}

/** Undefined if a deep link has opened the page without valid coordinates. */
export function readSearchedPlace(params: Partial<SearchedPlace> | undefined): SearchedPlace | undefined {
  const { coordinates, isSearchByCurrentLocation = false } = params ?? {};
  if (!Number.isFinite(coordinates?.lat) || !Number.isFinite(coordinates?.lng) || !coordinates) return undefined;
  return { coordinates, isSearchByCurrentLocation };
}
