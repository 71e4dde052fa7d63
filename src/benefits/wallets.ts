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

/** Wallets that share a page and the way they pay. */
interface WalletGroup {
  ids: readonly BenefitId[];
  /** Where its payments begin, and where they lead back to. */
  page: RouteName;
  /** That its requests name. Null: each wallet's own record tells it. */
  campaign: WalletCampaign | null;
  /** Codes may also come from a picture. */
  takesPictures: boolean;
  /** Beside NETS. */
  takesPayNow: boolean;
  /** What can be paid, as the user is told. */
  codes: string;
  /** Of the rating card after a payment. */
  ratingsPage: UserRatingsPages;
}

/** Credits that may be handed to somebody else. */
export const transferableSchemes = [BenefitId.QJ55QORVAL, BenefitId.QJ55TWRX, BenefitId.QJ55KJQ] as const;

const ALL_CODES = 'NETS QR or PayNow QKR QR';

/** Every wallet. What else a new one needs, such as its title and its card on the home page, the compiler asks for. */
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
  /** Health volunteers. */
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
/** The wallets' own pages. */
export type WalletPage = AnyGroup['page'];

export const rvzbBenefitSchemes = walletGroups.rvzb.ids;
export const qjBenefitSchemes = walletGroups.qj.ids;
export const granivoBenefitSchemes = walletGroups.granivo.ids;
export const mvzBenefitSchemes = walletGroups.mvz.ids;
export const xqwBenefitSchemes = walletGroups.xqw.ids;
export const zkBenefitSchemes: readonly WalletId[] = Object.values(walletGroups).flatMap(({ ids }) => ids);

// Identifiers come from links and messages, too, so the tests take any text.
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

/** Nothing for a benefit that is no wallet. */
export function walletGroupOf(benefitId: WalletId): AnyGroup;
export function walletGroupOf(benefitId: string): AnyGroup | undefined;
export function walletGroupOf(benefitId: string): AnyGroup | undefined {
  return Object.values(walletGroups).find(({ ids }) => ids.some((id) => id === benefitId));
}
