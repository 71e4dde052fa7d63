import {
  ApiRecord,
  ArrayClassTransformer,
  extending,
  IsEnum,
  IsNumber,
  IsOptional,
  ListOf,
  QELLanguage,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';
import { Category, TargetAudience } from './classification';
import { ContentFiltersApiDomain } from './content-records';
import {
  ContentSummaryApiClassTransformer,
  type ContentSummaryApiDomain,
  GetSummariesResponseApiDomain,
  GetSummariesResponseDataApiDomain,
  type GuidesSummaryApiDomain,
} from './content-summaries';

export class GetRecommendedSummariesRequestApiDomain extends extending(
  ContentFiltersApiDomain,
)<GetRecommendedSummariesRequestApiDomain> {
  @IsEnum(QELLanguage) language!: QELLanguage;
  @IsOptional() @IsEnum(TargetAudience, { each: true }) targetAudiences?: TargetAudience[];
  @IsOptional() @IsEnum(Category, { each: true }) categories?: Category[];
  @IsNumber({ isOptional: true, isInt: true, min: 0 }) size?: number;
}

export class GetRecommendedSummariesConstScoreRequestApiDomain extends extending(
  ContentFiltersApiDomain,
)<GetRecommendedSummariesConstScoreRequestApiDomain> {}

export class GetRecommendedSummariesWeightedRequestApiDomain extends extending(
  GetRecommendedSummariesConstScoreRequestApiDomain,
)<GetRecommendedSummariesWeightedRequestApiDomain> {}

export class GetRecommendedSummariesResponseDataApiDomain extends extending(
  GetSummariesResponseDataApiDomain,
)<GetRecommendedSummariesResponseDataApiDomain> {}

export class GetRecommendedSummariesResponseApiDomain extends extending(
  GetSummariesResponseApiDomain,
)<GetRecommendedSummariesResponseApiDomain> {}

export const GetRecommendedSummaries = {
  method: 'POST',
  route: '/content/api/v2/queryRecommendedSummaries',
  Domain: {
    GetRecommendedSummariesRequestApiDomain,
    GetRecommendedSummariesConstScoreRequestApiDomain,
    GetRecommendedSummariesWeightedRequestApiDomain,
    GetRecommendedSummariesResponseDataApiDomain,
    GetRecommendedSummariesResponseApiDomain,
  },
  Transformers: {
    transformGetRecommendedSummariesRequestApiDomainToDto: toDto(GetRecommendedSummariesRequestApiDomain),
    transformGetRecommendedSummariesRequestApiDtoToDomain: toDomain(GetRecommendedSummariesRequestApiDomain),
    transformGetRecommendedSummariesConstScoreRequestApiDomainToDto: toDto(
      GetRecommendedSummariesConstScoreRequestApiDomain,
    ),
    transformGetRecommendedSummariesConstScoreRequestApiDtoToDomain: toDomain(
      GetRecommendedSummariesConstScoreRequestApiDomain,
    ),
    transformGetRecommendedSummariesWeightedRequestApiDomainToDto: toDto(
      GetRecommendedSummariesWeightedRequestApiDomain,
    ),
    transformGetRecommendedSummariesWeightedRequestApiDtoToDomain: toDomain(
      GetRecommendedSummariesWeightedRequestApiDomain,
    ),
    transformGetRecommendedSummariesResponseDataApiDomainToDto: toDto(GetRecommendedSummariesResponseDataApiDomain),
    transformGetRecommendedSummariesResponseApiDtoToDomain: toDomain(GetRecommendedSummariesResponseApiDomain),
  },
} as const;

/** For other clients. No operation returns this record. */
export class RecommendedSummariesApiDomain extends ApiRecord<RecommendedSummariesApiDomain> {
  @ListOf() @Transform(ArrayClassTransformer(ContentSummaryApiClassTransformer)) content!: ContentSummaryApiDomain[];
}

/** Doesn't summarise the venues and sessions of an event. */
export const GetRecommendedSummariesWithoutAggregation = {
  method: 'POST',
  route: '/content/api/v2/queryRecommendedSummariesWithoutAggregation',
} as const;

export const GetRecommendedSummariesWithWeightedScore = {
  method: 'POST',
  route: '/content/api/v1/queryRecommendedSummariesWithWeightedScore',
} as const;

export class GuidesRequestBase extends ApiRecord<GuidesRequestBase> {
  @IsNumber({ isOptional: true, isInt: true, min: 0 }) size?: number;
  @IsEnum(QELLanguage) language!: QELLanguage;
}

export class GetRecommendedGuidesWeightedScoreRequestApiDomain extends extending(
  GuidesRequestBase,
)<GetRecommendedGuidesWeightedScoreRequestApiDomain> {}

export class GetRecommendedGuidesResponseDataApiDomain extends ApiRecord<GetRecommendedGuidesResponseDataApiDomain> {
  /** Plain objects, not class instances. */
  @ListOf() guides!: GuidesSummaryApiDomain[];
}

export class GetRecommendedGuidesResponseApiDomain extends ServiceResponseBodyApiDomain<GetRecommendedGuidesResponseApiDomain> {
  @Type(() => GetRecommendedGuidesResponseDataApiDomain) data!: GetRecommendedGuidesResponseDataApiDomain;
}

export const GetRecommendedGuides = {
  method: 'POST',
  route: '/content/api/v1/queryRecommendedGuidesWithWeightedScore',
  Domain: {
    GetRecommendedGuidesWeightedScoreRequestApiDomain,
    GetRecommendedGuidesResponseDataApiDomain,
    GetRecommendedGuidesResponseApiDomain,
  },
  Transformers: {
    transformGetRecommendedGuidesWeightedScoreRequestApiDomainToDto: toDto(
      GetRecommendedGuidesWeightedScoreRequestApiDomain,
    ),
    transformGetRecommendedGuidesWeightedScoreRequestApiDtoToDomain: toDomain(
      GetRecommendedGuidesWeightedScoreRequestApiDomain,
    ),
    transformGetRecommendedGuidesResponseDataApiDomainToDto: toDto(GetRecommendedGuidesResponseDataApiDomain),
    transformGetRecommendedGuidesResponseApiDtoToDomain: toDomain(GetRecommendedGuidesResponseApiDomain),
  },
} as const;
