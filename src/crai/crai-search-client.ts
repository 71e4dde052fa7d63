import type { CraiFilters, CraiPrefilters, CraiSortOption } from '@contracts/crai/crai-records';
import { GetInstitutionNameSuggestions, SearchByInstitutionCode, SearchByLocation } from '@contracts/crai/crai-search';
import type { Coordinate } from '@contracts/preschool/coordinate';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { PAGE_SIZE } from './crai-display';

/** `page` starts at 1. Distances are in metres. */
export const CraiSearchApiClient = {
  retrieveApprovedInstitutionsByName: (token: Token, page: number, institutionName: string, filters: CraiPrefilters) =>
    callOperation(GetInstitutionNameSuggestions, {
      token,
      body: { paginator: { page, pageSize: PAGE_SIZE }, institutionName, filters },
      convert: GetInstitutionNameSuggestions.Transformers.transformResponseApiDtoToDomain,
    }),

  /** If `paginated` is false, the answer contains all results. */
  retrieveApprovedInstitutionsByLocation: (
    token: Token,
    location: Coordinate,
    filters: CraiFilters,
    radius: number,
    sortOption: CraiSortOption,
    page = 1,
    paginated = true,
  ) =>
    callOperation(SearchByLocation, {
      token,
      body: {
        ...(paginated && { paginator: { page, pageSize: PAGE_SIZE } }),
        sortOption,
        location,
        radius,
        filters,
      },
      convert: SearchByLocation.Transformers.transformResponseApiDtoToDomain,
    }),

  retrieveApprovedInstitutionsByCode: (token: Token, institutionCode: string) =>
    callOperation(SearchByInstitutionCode, {
      token,
      body: { institutionCode },
      convert: SearchByInstitutionCode.Transformers.transformResponseApiDtoToDomain,
    }),
};
