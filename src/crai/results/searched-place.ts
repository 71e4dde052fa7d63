import type { Coordinate } from '@contracts/preschool/coordinate';

/** The parameters of the pages with results. */
export interface SearchedPlace {
  /** The searched place, or the position of the chosen institution. */
  coordinates: Coordinate;
  /** The searched place is the user's own position. */
  isSearchByCurrentLocation?: boolean;
  /** The user has chosen one institution by name. */
  isSearchByInstitution?: boolean;
}

/** The position of an institution may be missing or 0. */
const isOnMap = ({ lat, lng }: Coordinate) => [lat, lng].every((degrees) => Number.isFinite(degrees) && degrees !== 0);

/**
 * Reads the route parameters, which can contain anything if a deep link opens the page. Returns undefined if the search
 * has no place.
 */
export function readSearchedPlace(
  params: Partial<SearchedPlace> = {},
): (SearchedPlace & { hasMap: boolean }) | undefined {
  const { coordinates, isSearchByCurrentLocation = false, isSearchByInstitution = false } = params;
  const hasPlace = Number.isFinite(coordinates?.lat) && Number.isFinite(coordinates?.lng);
  if (!coordinates || (!hasPlace && !isSearchByInstitution)) return undefined;
  return {
    coordinates,
    isSearchByCurrentLocation,
    isSearchByInstitution,
    hasMap: !isSearchByInstitution || isOnMap(coordinates),
  };
}
