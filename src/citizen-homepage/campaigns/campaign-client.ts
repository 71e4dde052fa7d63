import { GetEligibility } from '@contracts/campaign/campaign-participants';
import { GetSummary } from '@contracts/campaign/campaign-texts';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';

const { transformGetSummaryResponseDataApiDtoToDomain } = GetSummary.Transformers;
const { transformGetEligibilityResponseDataApiDtoToDomain } = GetEligibility.Transformers;

/** A failure counts as no campaign, because users don't expect one. */
export const CampaignApiClient = {
  getCampaignSummary: (campaignId: string, language: string) =>
    callOperation(GetSummary, {
      query: new GetSummary.Domain.GetSummaryRequestQueriesApiDomain({ campaignId, language }),
      convert: transformGetSummaryResponseDataApiDtoToDomain,
    }).catch(() => null),

  getCampaignEligibility: (token: Token, campaignId: string) =>
    callOperation(GetEligibility, {
      token,
      query: new GetEligibility.Domain.GetEligibilityRequestQueriesApiDomain({ campaignId }),
      convert: transformGetEligibilityResponseDataApiDtoToDomain,
    }).catch(() => null),
};

export type CampaignSummary = NonNullable<Awaited<ReturnType<typeof CampaignApiClient.getCampaignSummary>>>;
