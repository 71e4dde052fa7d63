/*
 * Gives the combined list of articles and schemes its own record classes and converters, built on
 * those of the content summaries. The response classes add no fields, so a change to the
 * summaries' classes also changes this operation. The order matters: the converters receive the
 * classes while the module loads, and a class used above its declaration throws a ReferenceError.
 */
import { ApiRecord, extending, toDomain, toDto } from '../core';
import { GetSummariesResponseApiDomain, GetSummariesResponseDataApiDomain } from './content-summaries';

export class GetBundledArticlesAndSchemesRequestApiDomain extends ApiRecord<GetBundledArticlesAndSchemesRequestApiDomain> {}

/**
 * `extending` takes the base class, and the type argument then names the new subclass, so its
 * typing refers to itself and not to the base.
 */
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
/**
 * Not the inverse of the next converter: this one writes the data record, while the next reads the
 * whole response.
 */
export const transformGetBundledArticlesAndSchemesResponseDataApiDomainToDto = toDto(
  GetBundledArticlesAndSchemesResponseDataApiDomain,
);
export const transformGetBundledArticlesAndSchemesResponseApiDtoToDomain = toDomain(
  GetBundledArticlesAndSchemesResponseApiDomain,
);

/** Returns articles and schemes in one list. The path of this operation is unknown. */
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
