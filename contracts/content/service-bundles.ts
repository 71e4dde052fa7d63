import {
  ApiRecord,
  checkedApi,
  HttpMethod,
  IsEnum,
  IsString,
  ListOf,
  QELLanguage,
  ServiceApi,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  toDomain,
  toDto,
} from '../core';
import { EServiceApiDomain } from './content-records';

export class QueryServiceBundleRequestBodyApiDomain extends ServiceRequestBodyApiDomain<QueryServiceBundleRequestBodyApiDomain> {}

export class QueryServiceBundleResponseApiDomain extends ApiRecord<QueryServiceBundleResponseApiDomain> {}

export class GetServiceBundleResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetServiceBundleResponseBodyApiDomain> {
  @ListOf(() => QueryServiceBundleResponseApiDomain) data!: QueryServiceBundleResponseApiDomain[];
}

export class GetServiceBundlesByIdsRequestApiDomain extends ServiceRequestBodyApiDomain<GetServiceBundlesByIdsRequestApiDomain> {
  @IsEnum(QELLanguage) language!: QELLanguage;
  @IsString({}, { each: true }) ids!: string[];
}

export class GetServiceBundlesByIdsResponseApiDomain extends ServiceResponseBodyApiDomain<GetServiceBundlesByIdsResponseApiDomain> {
  @ListOf(() => QueryServiceBundleResponseApiDomain) data!: QueryServiceBundleResponseApiDomain[];
}

export const GetServiceBundlesByIds = {
  method: 'POST',
  route: '/content/api/v1/getServiceBundlesByIds',
  /** Path within the service. */
  internalRoute: '/api/v1/getServiceBundlesByIds',
  Domain: {
    GetServiceBundlesByIdsRequestApiDomain,
    QueryServiceBundleResponseApiDomain,
    GetServiceBundlesByIdsResponseApiDomain,
  },
  Transformers: {
    transformGetServiceBundlesByIdsRequestApiDomainToDto: toDto(GetServiceBundlesByIdsRequestApiDomain),
    transformGetServiceBundlesByIdsRequestApiDtoToDomain: toDomain(GetServiceBundlesByIdsRequestApiDomain),
    transformGetServiceBundlesByIdsResponseDataApiDomainToDto: toDto(QueryServiceBundleResponseApiDomain),
    transformGetServiceBundlesByIdsResponseApiDtoToDomain: toDomain(GetServiceBundlesByIdsResponseApiDomain),
  },
} as const;

export class GetFeaturedServicesForBundleResponseBodyApiDomain extends ApiRecord<GetFeaturedServicesForBundleResponseBodyApiDomain> {
  @ListOf(() => EServiceApiDomain) services!: EServiceApiDomain[];
}

export class GetServicesForBundleResponseBodyApiDomain extends ApiRecord<GetServicesForBundleResponseBodyApiDomain> {
  @ListOf(() => EServiceApiDomain) services!: EServiceApiDomain[];
}

export class GetServicesForBundleWithOptionsResponseBodyApiDomain extends ApiRecord<GetServicesForBundleWithOptionsResponseBodyApiDomain> {
  @ListOf(() => EServiceApiDomain) featuredServices!: EServiceApiDomain[];
  @ListOf(() => EServiceApiDomain) services!: EServiceApiDomain[];
}

class GetServiceBundlesServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/getServiceBundles';
  readonly path = '/content/api/v1/getServiceBundles';
}

class GetRecServiceBundlesServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/v1/getServiceBundleRecommendationsWithConstantScore';
  readonly path = '/content/api/v1/getServiceBundleRecommendationsWithConstantScore';
  override readonly requestContentType = 'application/json';
}

class GetFeaturedServicesForBundleServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/getFeaturedServicesForBundle';
  readonly path = '/content/api/v1/getFeaturedServicesForBundle';
}

class GetServicesForBundleServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/getServicesForBundle';
  readonly path = '/content/api/v1/getServicesForBundle';
}

class GetServicesForBundleWithOptionsServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v2/getServicesForBundle';
  readonly path = '/content/api/v2/getServicesForBundle';
}

export const getServiceBundlesServiceApi = checkedApi(new GetServiceBundlesServiceApi());
export const getRecServiceBundlesServiceApi = checkedApi(new GetRecServiceBundlesServiceApi());
export const getFeaturedServicesForBundleServiceApi = checkedApi(new GetFeaturedServicesForBundleServiceApi());
export const getServicesForBundleServiceApi = checkedApi(new GetServicesForBundleServiceApi());
export const getServicesForBundleWithOptionsServiceApi = checkedApi(new GetServicesForBundleWithOptionsServiceApi());
