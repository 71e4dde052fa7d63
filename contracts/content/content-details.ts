/*
 * Describes the request for one content item in full, where the `type` of the returned `data`
 * decides whether it becomes an article or an event. The response converter reaches `data` through
 * its transform, which hands it to the converter built from the class table below.
 */
import {
  extending,
  instanceToPlain,
  type QELLanguage,
  ServiceResponseBodyApiDomain,
  Transform,
  toDomain,
  toDto,
} from '../core';
import { ArticleApiDomain, ContentFiltersApiDomain, convertByType, EventApiDomain, readBy } from './content-records';

export type ContentApiDomain = ArticleApiDomain | EventApiDomain;

/**
 * 'EService' and 'Guide' are valid content types but have no entry here, so an item of either type
 * makes the conversion throw.
 */
export const transformContentApiDtoToDomain = convertByType<ContentApiDomain>({
  Benefit: ArticleApiDomain,
  Resource: ArticleApiDomain,
  Event: EventApiDomain,
});
export const ContentApiClassTransformer = readBy(transformContentApiDtoToDomain);

export class GetDetailRequestApiDomain extends extending(ContentFiltersApiDomain)<GetDetailRequestApiDomain> {
  id!: string;
  language!: QELLanguage;
}

export class GetDetailResponseApiDomain extends ServiceResponseBodyApiDomain<GetDetailResponseApiDomain> {
  @Transform(ContentApiClassTransformer) data?: ContentApiDomain;
}

export const GetDetails = {
  method: 'POST',
  route: '/content/api/v2/queryDetail',
  Domain: { GetDetailRequestApiDomain, GetDetailResponseApiDomain },
  Transformers: {
    transformGetDetailRequestApiDomainToDto: toDto(GetDetailRequestApiDomain),
    transformGetDetailRequestApiDtoToDomain: toDomain(GetDetailRequestApiDomain),
    // Accepts either class of the union, so it isn't bound to a single class as the `toDto`
    // converters are.
    transformGetDetailResponseDataApiDomainToDto: (domain: ContentApiDomain) => instanceToPlain(domain),
    transformGetDetailResponseApiDtoToDomain: toDomain(GetDetailResponseApiDomain),
  },
} as const;
