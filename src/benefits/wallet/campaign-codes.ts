import { BenefitId } from '../benefit-id';
import { walletGroupOf, walletGroups } from '../wallets';

export const ZkRvzbBenefitIdToCampaignMap = { [BenefitId.LQI]: walletGroups.rvzb.campaign } as const;
export const ZkGranivoBenefitIdToCampaignMap = { [BenefitId.GRANIVO]: walletGroups.granivo.campaign } as const;
export const ZkMVZBenefitIdToCampaignMap = { [BenefitId.MVF]: walletGroups.mvz.campaign } as const;
export const ZkXQWBenefitIdToCampaignMap = { [BenefitId.XQWQHC]: walletGroups.xqw.campaign } as const;

/**
 * Returns the campaign that a wallet's requests must contain. Undefined for a national-service wallet that isn't
 * loaded: nothing may be sent then. Null if the id isn't a wallet's.
 */
export function getBenefitsApiCampaign(
  benefitId: string,
  wallet: { agencyWithCampaign?: string } | null | undefined,
): string | null | undefined {
  const group = walletGroupOf(benefitId);
  return group ? (group.campaign ?? wallet?.agencyWithCampaign) : null;
}
