import type { Coordinate } from '@contracts/preschool/coordinate';

/** What the pages with results are opened with. */
export interface SearchedPlace {
  /** The searched place, or that of the chosen institution. */
  coordinates: Coordinate;
  /** The place is where the user is. */
  isSearchByCurrentLocation?: boolean;
  /** One institution has been chosen by its name. */
  isSearchByInstitution?: boolean;
}

/** An institution may tell no position, or one of nought. */
const isOnMap = ({ lat, lng }: Coordinate) => [lat, lng].every((degrees) => Number.isFinite(degrees) && degrees !== 0);

/** What a link has opened the page with is anything, or nothing. A search around a place needs one. */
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
