import { UserRatingsPages } from '@contracts/analytics/vocabulary';
import {
  GranivoCampaigns,
  MVZCampaigns,
  RvzbCampaigns,
  type WalletCampaign,
  XQWCampaigns,
} from '@contracts/benefits/wallet-campaigns';
import type { RouteName } from '@/base/route-table';
import { BenefitId } from './benefit-id';

/** Wallets that share a page and accept the same QR codes. */
interface WalletGroup {
  ids: readonly BenefitId[];
  /** The wallets' page. Payments start there and lead back to it. */
  page: RouteName;
  /** The campaign that requests must contain. Null if each wallet's record contains its own. */
  campaign: WalletCampaign | null;
  /** Also accepts photos of QR codes. */
  takesPictures: boolean;
  /** Accepts PayNow codes in addition to NETS codes. */
  takesPayNow: boolean;
  /** The accepted QR codes, as named in error messages. */
  codes: string;
  /** Selects the rating card that appears after a payment. */
  ratingsPage: UserRatingsPages;
}

/** Credits that the user can transfer to another person. */
export const transferableSchemes = [BenefitId.QJ55QORVAL, BenefitId.QJ55TWRX, BenefitId.QJ55KJQ] as const;

const ALL_CODES = 'NETS QR or PayNow QKR QR';

/**
 * All wallets. For a new one, the compiler reports what else is missing, such as its title and its card on the home
 * page.
 */
export const walletGroups = {
  /** Cash payouts. */
  rvzb: {
    ids: [BenefitId.LQI],
    page: 'pursavoRvzbBenefits',
    campaign: RvzbCampaigns.LQI,
    takesPictures: false,
    takesPayNow: true,
    codes: 'NETS QR or PayNow QR',
    ratingsPage: UserRatingsPages.pursavoRvzbPaymentSuccessPage,
  },
  /** National service. */
  qj: {
    ids: [BenefitId.QJCG, BenefitId.QJEA, BenefitId.QJHOME, BenefitId.QJTWRXBCT, ...transferableSchemes],
    page: 'pursavoQjBenefits',
    campaign: null,
    takesPictures: true,
    takesPayNow: true,
    codes: ALL_CODES,
    ratingsPage: UserRatingsPages.pursavoQjPaymentSuccessPage,
  },
  /** Food credits. */
  granivo: {
    ids: [BenefitId.GRANIVO],
    page: 'pursavoGranivoBenefits',
    campaign: GranivoCampaigns.YQ_KX,
    takesPictures: true,
    takesPayNow: false,
    codes: 'NETS QR',
    ratingsPage: UserRatingsPages.pursavoGranivoPaymentSuccessPage,
  },
  /** The learning voucher. */
  mvz: {
    ids: [BenefitId.MVF],
    page: 'pursavoMVZBenefits',
    campaign: MVZCampaigns.MVF,
    takesPictures: true,
    takesPayNow: true,
    codes: ALL_CODES,
    ratingsPage: UserRatingsPages.pursavoMVZPaymentSuccessPage,
  },
  /** Credits for health volunteers. */
  xqw: {
    ids: [BenefitId.XQWQHC],
    page: 'pursavoXQWBenefits',
    campaign: XQWCampaigns.QHC,
    takesPictures: true,
    takesPayNow: true,
    codes: ALL_CODES,
    ratingsPage: UserRatingsPages.pursavoXQWPaymentSuccessPage,
  },
} as const satisfies Record<string, WalletGroup>;

type AnyGroup = (typeof walletGroups)[keyof typeof walletGroups];
export type WalletId = AnyGroup['ids'][number];
/** The routes of the wallets' own pages. */
export type WalletPage = AnyGroup['page'];

export const rvzbBenefitSchemes = walletGroups.rvzb.ids;
export const qjBenefitSchemes = walletGroups.qj.ids;
export const granivoBenefitSchemes = walletGroups.granivo.ids;
export const mvzBenefitSchemes = walletGroups.mvz.ids;
export const xqwBenefitSchemes = walletGroups.xqw.ids;
export const zkBenefitSchemes: readonly WalletId[] = Object.values(walletGroups).flatMap(({ ids }) => ids);

// Ids also come from deep links and messages, so these type guards accept any string.
const isIn =
  <Id extends string>(group: readonly Id[]) =>
  (benefitId: string): benefitId is Id =>
    group.some((id) => id === benefitId);

export const isWallet = isIn(zkBenefitSchemes);
export const isQjBenefit = isIn(qjBenefitSchemes);
export const isRvzbBenefit = isIn(rvzbBenefitSchemes);
export const isGranivoBenefit = isIn(granivoBenefitSchemes);
export const isMVZBenefit = isIn(mvzBenefitSchemes);
export const isXQWBenefit = isIn(xqwBenefitSchemes);
export const isTransferableBenefit = isIn(transferableSchemes);

/** Returns undefined for a benefit that isn't a wallet. */
export function walletGroupOf(benefitId: WalletId): AnyGroup;
export function walletGroupOf(benefitId: string): AnyGroup | undefined;
export function walletGroupOf(benefitId: string): AnyGroup | undefined {
  return Object.values(walletGroups).find(({ ids }) => ids.some((id) => id === benefitId));
}
