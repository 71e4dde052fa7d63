import { ApiRecord, extending, toDomain, toDto } from '../core';
import { GetSummariesResponseApiDomain, GetSummariesResponseDataApiDomain } from './content-summaries';

export class GetBundledArticlesAndSchemesRequestApiDomain extends ApiRecord<GetBundledArticlesAndSchemesRequestApiDomain> {}

export class GetBundledArticlesAndSchemesResponseDataApiDomain extends extending(
  GetSummariesResponseDataApiDomain,
)<GetBundledArticlesAndSchemesResponseDataApiDomain> {}

export class GetBundledArticlesAndSchemesResponseApiDomain extends extending(
  GetSummariesResponseApiDomain,
)<GetBundledArticlesAndSchemesResponseApiDomain> {}

export const transformGetBundledArticlesAndSchemesRequestApiDomainToDto = toDto(
  GetBundledArticlesAndSchemesRequestApiDomain,
);
export const transformGetBundledArticlesAndSchemesRequestApiDtoToDomain = toDomain(
  GetBundledArticlesAndSchemesRequestApiDomain,
);
export const transformGetBundledArticlesAndSchemesResponseDataApiDomainToDto = toDto(
  GetBundledArticlesAndSchemesResponseDataApiDomain,
);
export const transformGetBundledArticlesAndSchemesResponseApiDtoToDomain = toDomain(
  GetBundledArticlesAndSchemesResponseApiDomain,
);

/** Articles and schemes in one list. No path is known for it. */
export const GetBundledArticlesAndSchemes = {
  Domain: {
    GetBundledArticlesAndSchemesRequestApiDomain,
    GetBundledArticlesAndSchemesResponseDataApiDomain,
    GetBundledArticlesAndSchemesResponseApiDomain,
  },
  Transformers: {
    transformGetBundledArticlesAndSchemesRequestApiDomainToDto,
    transformGetBundledArticlesAndSchemesRequestApiDtoToDomain,
    transformGetBundledArticlesAndSchemesResponseDataApiDomainToDto,
    transformGetBundledArticlesAndSchemesResponseApiDtoToDomain,
  },
} as const;
