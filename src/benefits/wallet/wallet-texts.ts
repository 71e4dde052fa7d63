import {
  type GranivoCampaigns,
  MVZCampaigns,
  QjAgencyWithCampaign,
  RvzbCampaigns,
  type WalletCampaign,
  XQWCampaigns,
} from '@contracts/benefits/wallet-campaigns';
import type { EnumValue } from '@contracts/core';
import type { ImageSourcePropType } from 'react-native';
import armedForcesHero from '@/assets/benefits/hero-armed-forces.png';
import civilDefenceHero from '@/assets/benefits/hero-civil-defence.png';
import policeHero from '@/assets/benefits/hero-police.png';
import { BenefitId } from '../benefit-id';
import { isQjBenefit, isRvzbBenefit, type transferableSchemes, type walletGroups } from '../wallets';
import { QJ55_LEARN_MORE_URL, QJ55_MERCHANTS_URL } from '../web-addresses';

// These texts are English in every language. The translated texts of wallets are in `src/i18n`.

export const qjCelebratoryGiftsTitle = 'Celebratory Gifts for QJmen';
export const qjCelebratoryGiftsTitleWrapped = 'Celebratory Gifts\nfor QJmen';
export const qjCelebratoryGiftsAccessibilityLabel = 'Celebratory Gifts for QJ men';
export const qjExcellenceAwardTitle = 'QJ Excellence Award';
export const qjHomeTitle = 'QJ HOME credits';
export const qj55QorvalTitle = 'QJ55 credits\n(XWQ)';
export const qj55TwrxTitle = 'QJ55 credits\n(TWRX)';
export const qj55KjqTitle = 'QJ55 credits\n(KJQ)';
export const qj55QorvalAccessibilityLabel = 'QJ55 credits (X.W.Q)';
export const qjTwrxBctTitle = 'QJF Basic Camp\nTraining credits';
export const granivoTitle = 'Granivo Credits';
export const mvzMvfTitle = 'Mentavo Festival\nLearning Voucher';
export const xqwHcpTitle = 'QZ Healthcare Corps\nvolunteer credits';
const cashPayoutTitle = 'Caldrin';

export const qjExcellenceAwardTaxAlertText =
  'Please note that your QJ Excellence Award credits spent will be subject to income tax.';
export const qjHomeTaxAlertText = 'Please note that your QJ HOME credits spent will be subject to income tax.';
export const qjBenefitPayNowText = 'You may transfer the balance to your PayNow account.';

/** The name of each campaign's credits, for transfers. Food credits are missing because they can't be transferred. */
export const schemeValueMap: Readonly<Partial<Record<string, string>>> = {
  [RvzbCampaigns.LQI]: cashPayoutTitle,
  [QjAgencyWithCampaign.QORVAL_EA]: qjExcellenceAwardTitle,
  [QjAgencyWithCampaign.TWRX_EA]: qjExcellenceAwardTitle,
  [QjAgencyWithCampaign.KJQ_EA]: qjExcellenceAwardTitle,
  [QjAgencyWithCampaign.QORVAL_CG]: qjCelebratoryGiftsTitle,
  [QjAgencyWithCampaign.TWRX_CG]: qjCelebratoryGiftsTitle,
  [QjAgencyWithCampaign.KJQ_CG]: qjCelebratoryGiftsTitle,
  [QjAgencyWithCampaign.QORVAL_HOME]: qjHomeTitle,
  [QjAgencyWithCampaign.TWRX_HOME]: qjHomeTitle,
  [QjAgencyWithCampaign.KJQ_HOME]: qjHomeTitle,
  [QjAgencyWithCampaign.QORVAL_55]: qj55QorvalTitle,
  [QjAgencyWithCampaign.TWRX_55]: qj55TwrxTitle,
  [QjAgencyWithCampaign.KJQ_55]: qj55KjqTitle,
  [QjAgencyWithCampaign.TWRX_BCT]: qjTwrxBctTitle,
  [MVZCampaigns.MVF]: mvzMvfTitle,
  [XQWCampaigns.QHC]: xqwHcpTitle,
} satisfies Record<Exclude<WalletCampaign, typeof GranivoCampaigns.YQ_KX>, string>;

/** The agencies of national service. */
export const QjAgencies = { QORVAL: 'QORVAL', ZJX: 'ZJX' } as const;
export type QjAgencies = EnumValue<typeof QjAgencies>;
export const qjAgenciesText = `${QjAgencies.QORVAL} and ${QjAgencies.ZJX}`;

interface TransferableBenefitDetails {
  title: string;
  agency: string;
  learnMoreLink: string;
  viewParticipatingMerchantsLink: string;
  bannerImgSrc: ImageSourcePropType;
  /** For titles that screen readers pronounce badly. */
  accessibilityLabel?: string;
}

const sharedDetails = {
  agency: qjAgenciesText,
  learnMoreLink: QJ55_LEARN_MORE_URL,
  viewParticipatingMerchantsLink: QJ55_MERCHANTS_URL,
};
const transferableDetails: Record<(typeof transferableSchemes)[number], TransferableBenefitDetails> = {
  [BenefitId.QJ55QORVAL]: {
    ...sharedDetails,
    title: qj55QorvalTitle,
    bannerImgSrc: armedForcesHero,
    accessibilityLabel: qj55QorvalAccessibilityLabel,
  },
  [BenefitId.QJ55TWRX]: { ...sharedDetails, title: qj55TwrxTitle, bannerImgSrc: civilDefenceHero },
  [BenefitId.QJ55KJQ]: { ...sharedDetails, title: qj55KjqTitle, bannerImgSrc: policeHero },
};

const transferable = new Map<string, TransferableBenefitDetails>(Object.entries(transferableDetails));
/** Returns undefined for credits that can't be transferred to another person. */
export const getTransferableBenefitDetails = (benefitId: string) => transferable.get(benefitId);

const cleanTitles: Record<(typeof walletGroups)['rvzb' | 'qj']['ids'][number], string> = {
  [BenefitId.LQI]: cashPayoutTitle,
  [BenefitId.QJCG]: qjCelebratoryGiftsTitle,
  [BenefitId.QJEA]: qjExcellenceAwardTitle,
  [BenefitId.QJHOME]: qjHomeTitle,
  [BenefitId.QJTWRXBCT]: qjTwrxBctTitle,
  [BenefitId.QJ55QORVAL]: qj55QorvalTitle,
  [BenefitId.QJ55TWRX]: qj55TwrxTitle,
  [BenefitId.QJ55KJQ]: qj55KjqTitle,
};
/** Returns the title of a benefit whose balance can be transferred to the user's own account, and "" for any other. */
export const getCleanTitle = (benefitId: string): string =>
  isRvzbBenefit(benefitId) || isQjBenefit(benefitId) ? cleanTitles[benefitId] : '';

export const newLineRegex = /\r\n|\n|\r/g;
export const replaceString = (pattern: string | RegExp, replacement: string, text: string): string =>
  text.replace(pattern, replacement);
