/*
 * Describes the recommendation queries for content, e-services, guides and service bundles, which
 * are all POST operations. The records for content and guides extend those of the recommended
 * content, so a change to the base records reaches these operations, too. The user's variant
 * travels apart from the body, in a query record of its own. Content and e-services share one set
 * of records and converters, while guides and service bundles have their own.
 */
import { Category, TargetAudience } from '../content/classification';
import {
  GetRecommendedGuidesResponseDataApiDomain,
  GetRecommendedSummariesRequestApiDomain,
  GetRecommendedSummariesResponseDataApiDomain,
  GuidesRequestBase,
} from '../content/recommended-content';
import {
  extending,
  IsEnum,
  IsOptional,
  ListOf,
  type QELLanguage,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { AnalyticsEvents } from './analytics-events';
import { VariantType } from './experiment/common';

export class ContentRequestApiDomain extends extending(
  GetRecommendedSummariesRequestApiDomain,
)<ContentRequestApiDomain> {
  @ValidateNested() @Type(() => AnalyticsEvents) analyticsEvents?: AnalyticsEvents;
}

/** Contains the user's variant in the recommendation experiment, if there is one. */
export class ContentRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<ContentRequestQueryApiDomain> {
  /**
   * The string 'NULL' passes this rule, so an absent member isn't the only way in which a request
   * says that there is no variant.
   */
  @IsOptional() @IsEnum(VariantType) variantType?: VariantType;
}

export class ContentResponseDataApiDomain extends extending(
  GetRecommendedSummariesResponseDataApiDomain,
)<ContentResponseDataApiDomain> {}

export class ContentResponseApiDomain extends ServiceResponseBodyApiDomain<ContentResponseApiDomain> {
  @Type(() => ContentResponseDataApiDomain) data!: ContentResponseDataApiDomain;
}

/**
 * Content and EServices both spread this object. The spread copies references, so the two
 * operations hold the same Domain and Transformers objects, and a change made for one affects the
 * other. It also comes after method and route, so a key with either name added here would replace
 * theirs.
 */
const content = {
  Domain: {
    ContentRequestApiDomain,
    ContentRequestQueryApiDomain,
    ContentResponseDataApiDomain,
    ContentResponseApiDomain,
  },
  Transformers: {
    transformContentRequestApiDomainToDto: toDto(ContentRequestApiDomain),
    transformContentRequestApiDtoToDomain: toDomain(ContentRequestApiDomain),
    transformContentRequestQueryApiDtoToDomain: toDomain(ContentRequestQueryApiDomain),
    transformContentResponseDataApiDomainToDto: toDto(ContentResponseDataApiDomain),
    transformContentResponseApiDtoToDomain: toDomain(ContentResponseApiDomain),
  },
} as const;

/** Returns recommended articles, schemes and events. */
export const Content = {
  method: 'POST',
  route: 'personalise/recommendation-system/query/api/v1/content',
  ...content,
} as const;

export const EServices = {
  method: 'POST',
  route: 'personalise/recommendation-system/query/api/v1/eservices',
  ...content,
} as const;

export class GuidesRequestApiDomain extends extending(GuidesRequestBase)<GuidesRequestApiDomain> {
  /**
   * With each, the rule tests the elements instead of the list, so one unknown audience is enough
   * to reject the request.
   */
  @IsOptional() @IsEnum(TargetAudience, { each: true }) targetAudiences?: TargetAudience[];
  @IsOptional() @IsEnum(Category, { each: true }) categories?: Category[];
}

/**
 * Has the same member as ContentRequestQueryApiDomain but isn't derived from it, so a change to
 * the variant has to be made in both classes.
 */
export class GuidesRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GuidesRequestQueryApiDomain> {
  @IsOptional() @IsEnum(VariantType) variantType?: VariantType;
}

export class GuidesResponseDataApiDomain extends extending(
  GetRecommendedGuidesResponseDataApiDomain,
)<GuidesResponseDataApiDomain> {}

export class GuidesResponseApiDomain extends ServiceResponseBodyApiDomain<GuidesResponseApiDomain> {
  @Type(() => GuidesResponseDataApiDomain) data!: GuidesResponseDataApiDomain;
}

export const Guides = {
  method: 'POST',
  route: 'personalise/recommendation-system/query/api/v1/guides',
  Domain: {
    GuidesRequestApiDomain,
    GuidesRequestQueryApiDomain,
    GuidesResponseDataApiDomain,
    GuidesResponseApiDomain,
  },
  Transformers: {
    transformGuidesRequestApiDomainToDto: toDto(GuidesRequestApiDomain),
    transformGuidesRequestApiDtoToDomain: toDomain(GuidesRequestApiDomain),
    transformGuidesRequestQueryApiDtoToDomain: toDomain(GuidesRequestQueryApiDomain),
    transformGuidesResponseDataApiDomainToDto: toDto(GuidesResponseDataApiDomain),
    transformGuidesResponseApiDtoToDomain: toDomain(GuidesResponseApiDomain),
  },
} as const;

export class ServiceBundleRequestApiDomain extends ServiceRequestBodyApiDomain<ServiceBundleRequestApiDomain> {
  language!: QELLanguage;
  targetAudiences?: TargetAudience[];
  categories?: Category[];
  analyticsEvents?: AnalyticsEvents;
}

/** A bundle of services, which opens as a web page. */
export interface ServiceBundleData {
  readonly id: string;
  readonly contentId: string;
  readonly title: string;
  readonly serviceBundleUrl: string;
}

export class ServiceBundleResponseApiDomain extends ServiceResponseBodyApiDomain<ServiceBundleResponseApiDomain> {
  /**
   * ServiceBundleData is an interface and doesn't exist at run time, so there is no class to name
   * here. The type of the elements is known to the compiler only.
   */
  @ListOf() data!: readonly ServiceBundleData[];
}

export const ServiceBundle = {
  method: 'POST',
  route: 'personalise/recommendation-system/query/api/v1/service-bundle',
  Domain: { ServiceBundleRequestApiDomain, ServiceBundleResponseApiDomain },
  Transformers: { transformServiceBundleResponseApiDtoToDomain: toDomain(ServiceBundleResponseApiDomain) },
} as const;
