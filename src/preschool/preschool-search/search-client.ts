import type { Coordinate } from '@contracts/preschool/coordinate';
import {
  GetBinCounts,
  GetCentreNameSuggestions,
  GetDetailsByCentreCode,
  SearchByCentreCodes,
  SearchByLocation,
} from '@contracts/preschool/preschool-search';
import type { PreschoolFilters, PreschoolPrefilters, PreschoolSortOption } from '@contracts/preschool/search-records';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { PAGE_SIZE } from './display/search-display';

/** Page numbers start at 1. Distances are in metres. */
export const SearchApiClient = {
  /** When `paginated` is false, the answer contains all matches. */
  searchByLocation: (
    token: Token,
    location: Coordinate,
    filters: PreschoolFilters,
    radius: number,
    sortOption: PreschoolSortOption,
    page = 1,
    paginated = true,
  ) =>
    callOperation(SearchByLocation, {
      token,
      body: { paginator: paginated ? { page, pageSize: PAGE_SIZE } : undefined, sortOption, location, radius, filters },
      // Otherwise the request for a further page would cancel a new search that is in flight.
      allowParallel: paginated && page > 1,
      convert: SearchByLocation.Transformers.transformResponseApiDtoToDomain,
    }),

  retrieveSuggestionsByName: (token: Token, page: number, centreName: string, filters: PreschoolPrefilters) =>
    callOperation(GetCentreNameSuggestions, {
      token,
      body: { paginator: { page, pageSize: PAGE_SIZE }, centreName, filters },
      convert: GetCentreNameSuggestions.Transformers.transformResponseApiDtoToDomain,
    }),

  /** Loads short records of the centres, for lists. Centres that no longer exist are left out. */
  getCentresDetails: (token: Token, centreCodes: readonly string[]) =>
    callOperation(SearchByCentreCodes, {
      token,
      body: { centreCodes },
      convert: SearchByCentreCodes.Transformers.transformResponseApiDtoToDomain,
    }),

  getPreschoolDetails: (token: Token, centreCode: string) =>
    callOperation(GetDetailsByCentreCode, {
      token,
      segments: [centreCode],
      convert: GetDetailsByCentreCode.Transformers.transformResponseApiDtoToDomain,
      orNull: true,
    }),

  getBinCounts: (token: Token, location: Coordinate, radius: number, filters: PreschoolFilters) =>
    callOperation(GetBinCounts, {
      token,
      body: { location, radius, filters },
      convert: GetBinCounts.Transformers.transformGetBinCountsResponseApiDtoToDomain,
    }),
};
