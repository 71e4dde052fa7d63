/*
 * Describes the operations that find services by topic and audience, by id, by their id in a
 * source, or by recommendation. The two lookups by id convert a typed request to its transport
 * form, and convert the response body to a list of service records. The other operations give a
 * route without converters. All the service classes here build on `EServiceApiDomain`, so a member
 * added there appears in each result.
 */
import {
  ApiRecord,
  extending,
  IsArray,
  IsEnum,
  IsString,
  ListOf,
  QELLanguage,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  StringToArrayClassTransformer,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { EServiceApiDomain } from './content-records';

/**
 * Holds `services` directly, whereas the responses of the two lookups by id keep their list in
 * `data`.
 */
export class GetServiceByTopicAudienceResponseBodyApiDomain extends ApiRecord<GetServiceByTopicAudienceResponseBodyApiDomain> {
  @ListOf(() => EServiceApiDomain) services!: EServiceApiDomain[];
}

export const GetEServiceByTopicsAndAudiences = {
  method: 'GET',
  route: '/content/api/v2/getEserviceByTopicsAndTargetAudiences',
  Domain: { GetServiceByTopicAudienceResponseBodyApiDomain },
} as const;

/**
 * These members travel in the query string of a GET request, which is why the list of ids needs a
 * conversion to text.
 */
export class GetEServicesByIdsRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetEServicesByIdsRequestQueryApiDomain> {
  @IsEnum(QELLanguage) language!: QELLanguage;
  /**
   * Sent as one query value: ['a', 'b'] is written as 'a,b'. The comma separates ids, so an id
   * can't contain one. After reading, `each` applies the string rule to every id, not to the
   * array.
   */
  @IsString({}, { each: true }) @Transform(StringToArrayClassTransformer()) ids!: string[];
}

/**
 * Adds no members. It gives this operation its own class, so a member added here wouldn't affect
 * the lookup by content ids.
 */
export class GetEServicesByIdsResponseDataApiDomain extends extending(
  EServiceApiDomain,
)<GetEServicesByIdsResponseDataApiDomain> {}

export class GetEServicesByIdsResponseApiDomain extends ServiceResponseBodyApiDomain<GetEServicesByIdsResponseApiDomain> {
  @ListOf(() => GetEServicesByIdsResponseDataApiDomain) data!: GetEServicesByIdsResponseDataApiDomain[];
}

/**
 * The response converters work at different levels: the one to the transport form is built for the
 * class of a `data` item, the one to the domain for the whole body.
 */
export const GetEServicesByIds = {
  method: 'GET',
  route: '/content/api/v2/getEServicesByIds',
  Domain: {
    GetEServicesByIdsRequestQueryApiDomain,
    GetEServicesByIdsResponseDataApiDomain,
    GetEServicesByIdsResponseApiDomain,
  },
  Transformers: {
    transformGetEServicesByIdsRequestQueryApiDomainToDto: toDto(GetEServicesByIdsRequestQueryApiDomain),
    transformGetEServicesByIdsRequestQueryApiDtoToDomain: toDomain(GetEServicesByIdsRequestQueryApiDomain),
    transformGetEServicesByIdsResponseDataApiDomainToDto: toDto(GetEServicesByIdsResponseDataApiDomain),
    transformGetEServicesByIdsResponseApiDtoToDomain: toDomain(GetEServicesByIdsResponseApiDomain),
  },
} as const;

/** Identifies a service by its source, and by its id in that source. */
export class EServiceItem extends ApiRecord<EServiceItem> {
  @IsString() contentId!: string;
  @IsString() source!: string;
}

export class GetEServicesByContentIdsRequestBodyApiDomain extends ServiceRequestBodyApiDomain<GetEServicesByContentIdsRequestBodyApiDomain> {
  @IsArray({ minLength: 1 }) @ValidateNested() @Type(() => EServiceItem) eservices!: EServiceItem[];
}

export class GetEServicesByContentIdsResponseDataApiDomain extends extending(
  EServiceApiDomain,
)<GetEServicesByContentIdsResponseDataApiDomain> {}

export class GetEServicesByContentIdsResponseApiDomain extends ServiceResponseBodyApiDomain<GetEServicesByContentIdsResponseApiDomain> {
  @ListOf(() => GetEServicesByContentIdsResponseDataApiDomain) data!: GetEServicesByContentIdsResponseDataApiDomain[];
}

export const GetEServicesByContentIds = {
  method: 'POST',
  route: '/content/api/v1/queryEServicesByContentIDs',
  Domain: {
    EServiceItem,
    GetEServicesByContentIdsRequestBodyApiDomain,
    GetEServicesByContentIdsResponseDataApiDomain,
    GetEServicesByContentIdsResponseApiDomain,
  },
  Transformers: {
    transformGetEServicesByContentIdsRequestBodyApiDomainToDto: toDto(GetEServicesByContentIdsRequestBodyApiDomain),
    transformGetEServicesByContentIdsRequestBodyApiDtoToDomain: toDomain(GetEServicesByContentIdsRequestBodyApiDomain),
    transformGetEServicesByContentIdsResponseDataApiDomainToDto: toDto(GetEServicesByContentIdsResponseDataApiDomain),
    transformGetEServicesByContentIdsResponseApiDtoToDomain: toDomain(GetEServicesByContentIdsResponseApiDomain),
  },
} as const;

/**
 * Has the same path as the next operation apart from the version. Changing v2 to v3 here would
 * call that other operation.
 */
export const GetRecommendedEServices = {
  method: 'POST',
  route: '/content/api/v2/queryEServiceRecommendations',
} as const;

export const GetRecommendedEServicesWithUserProfile = {
  method: 'POST',
  route: '/content/api/v3/queryEServiceRecommendations',
} as const;
