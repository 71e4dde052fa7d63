/*
 * Describes the search for services by a term, with results returned in pages. A request states
 * its offset and size, and the response carries one page together with the total, from which a
 * caller can tell whether more results remain. The body converter builds `data` first and then
 * each result within it.
 */
import { ApiRecord, ListOf, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';

export class EServiceSearchRequestApiDomain extends ApiRecord<EServiceSearchRequestApiDomain> {
  term!: string;
  /** Index of the first result on the page. The request for the first page has neither `from` nor `size`. */
  from?: number;
  size?: number;
}

export class EServiceSearchResultApiDomain extends ApiRecord<EServiceSearchResultApiDomain> {
  uuid!: string;
  contentId!: string;
  title!: string;
  eserviceGroupName!: string;
}

/**
 * With `from` 20, `size` 10 and `totalRecords` 35, the page holds results 20 to 29 and another
 * page follows, because 30 is less than 35.
 */
export class EServiceSearchResponseDataApiDomain extends ApiRecord<EServiceSearchResponseDataApiDomain> {
  @ListOf(() => EServiceSearchResultApiDomain) results!: EServiceSearchResultApiDomain[];
  /** Number of results on all pages. */
  totalRecords!: number;
}

export class EServiceSearchResponseApiDomain extends ServiceResponseBodyApiDomain<EServiceSearchResponseApiDomain> {
  @Type(() => EServiceSearchResponseDataApiDomain) data!: EServiceSearchResponseDataApiDomain;
}

/**
 * These four converters are exported by name and also placed in the descriptor below. Both ways
 * give the same functions.
 */
export const transformEServiceSearchRequestApiDomainToDto = toDto(EServiceSearchRequestApiDomain);
export const transformEServiceSearchRequestApiDtoToDomain = toDomain(EServiceSearchRequestApiDomain);
export const transformEServiceSearchResponseDataApiDomainToDto = toDto(EServiceSearchResponseDataApiDomain);
export const transformEServiceSearchResponseApiDtoToDomain = toDomain(EServiceSearchResponseApiDomain);

export const GetEServiceSearch = {
  method: 'POST',
  route: '/content/api/v1/searchEServices',
  Domain: { EServiceSearchRequestApiDomain, EServiceSearchResponseDataApiDomain, EServiceSearchResponseApiDomain },
  Transformers: {
    transformEServiceSearchRequestApiDomainToDto,
    transformEServiceSearchRequestApiDtoToDomain,
    transformEServiceSearchResponseDataApiDomainToDto,
    transformEServiceSearchResponseApiDtoToDomain,
  },
} as const;
