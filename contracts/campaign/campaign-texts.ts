import type { LocalDateTime } from '@js-joda/core';
import {
  ApiRecord,
  extending,
  LocalDateTimeClassTransformer,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';

// Summary and details of a campaign, in one language.

export class GetCampaignBaseRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<GetCampaignBaseRequestQueriesApiDomain> {
  campaignId!: string;
  /** "EN", "ZH", "MS" or "TA". */
  language!: string;
}

export class GetCampaignBaseResponseDataApiDomain extends ApiRecord<GetCampaignBaseResponseDataApiDomain> {
  @Transform(LocalDateTimeClassTransformer) startDate?: LocalDateTime;
  @Transform(LocalDateTimeClassTransformer) endDate?: LocalDateTime;
}

export class GetSummaryRequestQueriesApiDomain extends extending(
  GetCampaignBaseRequestQueriesApiDomain,
)<GetSummaryRequestQueriesApiDomain> {}

export class GetSummaryResponseDataApiDomain extends extending(
  GetCampaignBaseResponseDataApiDomain,
)<GetSummaryResponseDataApiDomain> {
  summaryTitle?: string;
  summaryDescription?: string;
  callToActionText?: string;
  heroImageUrl?: string;
}

export class GetSummaryResponseApiDomain extends ServiceResponseBodyApiDomain<GetSummaryResponseApiDomain> {
  @Type(() => GetSummaryResponseDataApiDomain) data?: GetSummaryResponseDataApiDomain;
}

export const GetSummary = {
  method: 'GET',
  route: '/campaign/api/v1/summary',
  Domain: { GetSummaryRequestQueriesApiDomain, GetSummaryResponseDataApiDomain, GetSummaryResponseApiDomain },
  Transformers: {
    transformGetSummaryRequestQueriesApiDomainToDto: toDto(GetSummaryRequestQueriesApiDomain),
    transformGetSummaryRequestQueriesApiDtoToDomain: toDomain(GetSummaryRequestQueriesApiDomain),
    transformGetSummaryResponseDataApiDomainToDto: toDto(GetSummaryResponseApiDomain),
    transformGetSummaryResponseDataApiDtoToDomain: toDomain(GetSummaryResponseApiDomain),
  },
} as const;

export class GetDetailRequestQueriesApiDomain extends extending(
  GetCampaignBaseRequestQueriesApiDomain,
)<GetDetailRequestQueriesApiDomain> {}

export class GetDetailResponseDataApiDomain extends extending(
  GetCampaignBaseResponseDataApiDomain,
)<GetDetailResponseDataApiDomain> {}

export class GetDetailResponseApiDomain extends ServiceResponseBodyApiDomain<GetDetailResponseApiDomain> {
  @Type(() => GetDetailResponseDataApiDomain) data?: GetDetailResponseDataApiDomain;
}

export const GetDetail = {
  method: 'GET',
  route: '/campaign/api/v1/detail',
  Domain: { GetDetailRequestQueriesApiDomain, GetDetailResponseDataApiDomain, GetDetailResponseApiDomain },
  Transformers: {
    transformGetDetailRequestQueriesApiDomainToDto: toDto(GetDetailRequestQueriesApiDomain),
    transformGetDetailRequestQueriesApiDtoToDomain: toDomain(GetDetailRequestQueriesApiDomain),
    transformGetDetailResponseDataApiDomainToDto: toDto(GetDetailResponseApiDomain),
    transformGetDetailResponseDataApiDtoToDomain: toDomain(GetDetailResponseApiDomain),
  },
} as const;
