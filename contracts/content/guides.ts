/*
 * Describes the paged request for guides and its response. The request extends the base that it
 * shares with the recommended content. The class of a guide is imported only as a type, so it
 * doesn't exist at run time here and the items can't be converted to it.
 */
import { ApiRecord, extending, ListOf, ServiceResponseBodyApiDomain, Type, toDomain, toDto } from '../core';
import type { GuidesSummaryApiDomain } from './content-summaries';
import { GuidesRequestBase } from './recommended-content';

export class GetGuidesRequestApiDomain extends extending(GuidesRequestBase)<GetGuidesRequestApiDomain> {
  /** Page numbers start at 0. */
  page?: number;
}

export class GetGuidesResponseDataApiDomain extends ApiRecord<GetGuidesResponseDataApiDomain> {
  /** Plain objects, not class instances. */
  @ListOf() guides!: GuidesSummaryApiDomain[];
}

export class GetGuidesResponseApiDomain extends ServiceResponseBodyApiDomain<GetGuidesResponseApiDomain> {
  /**
   * Only this level becomes a class instance. Code that handles the guides inside can't use
   * `instanceof` or methods of their class.
   */
  @Type(() => GetGuidesResponseDataApiDomain) data!: GetGuidesResponseDataApiDomain;
}

export const GetPreferredGuides = {
  method: 'POST',
  route: '/content/api/v1/queryPreferredGuides',
  Domain: { GetGuidesRequestApiDomain, GetGuidesResponseDataApiDomain, GetGuidesResponseApiDomain },
  Transformers: {
    transformGetGuidesRequestApiDomainToDto: toDto(GetGuidesRequestApiDomain),
    transformGetGuidesRequestApiDtoToDomain: toDomain(GetGuidesRequestApiDomain),
    transformGetGuidesResponseDataApiDomainToDto: toDto(GetGuidesResponseDataApiDomain),
    transformGetGuidesResponseApiDtoToDomain: toDomain(GetGuidesResponseApiDomain),
  },
} as const;
