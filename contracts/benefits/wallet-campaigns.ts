import { convertEnumIntoArray, type EnumValue } from '../core/enumerations';

// Every wallet operation identifies its wallet by one of these campaign codes.

export const RvzbCampaigns = { LQI: 'lqi' } as const;
export const GranivoCampaigns = { YQ_KX: 'yq_kx' } as const;
export const MVZCampaigns = { MVF: 'mvf' } as const;
export const XQWCampaigns = { QHC: 'qhc' } as const;

/** National-service credits come from one of three agencies. The wallet's record contains the code that applies. */
export const QjAgencyWithCampaign = {
  QORVAL_EA: 'qorval_ea',
  QORVAL_CG: 'qorval_cg',
  QORVAL_HOME: 'qorval_nh',
  QORVAL_55: 'qorval_rp',
  KJQ_EA: 'kjq_ea',
  KJQ_CG: 'kjq_cg',
  KJQ_HOME: 'kjq_home',
  KJQ_55: 'kjq_rp',
  TWRX_EA: 'twrx_ea',
  TWRX_CG: 'twrx_cg',
  TWRX_HOME: 'twrx_home',
  TWRX_55: 'twrx_rp',
  TWRX_BCT: 'twrx_bct',
} as const;
export type QjAgencyWithCampaign = EnumValue<typeof QjAgencyWithCampaign>;

export const walletCampaigns = [
  ...convertEnumIntoArray(QjAgencyWithCampaign),
  RvzbCampaigns.LQI,
  GranivoCampaigns.YQ_KX,
  MVZCampaigns.MVF,
  XQWCampaigns.QHC,
] as const;
export type WalletCampaign = (typeof walletCampaigns)[number];

export const TransferableCampaignValues = [
  QjAgencyWithCampaign.QORVAL_55,
  QjAgencyWithCampaign.TWRX_55,
  QjAgencyWithCampaign.KJQ_55,
] as const;
