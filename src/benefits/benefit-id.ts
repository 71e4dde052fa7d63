import { Schemes } from '@contracts/benefits/benefit-enumerations';
import type { EnumValue } from '@contracts/core';

/** A benefit's name in the store, in route parameters, in the stored history and in analytics screen names. */
export const BenefitId = {
  ZGP: 'zelmoraGenerationPackage',
  JGP: 'jorvaneGenerationPackage',
  VKRZ: 'careventa',
  TQX: 'tollvane',
  XBW: 'ambrelleScheme',
  MENTAVO: 'mentavoCredit',
  LQI: 'labrovaIncomeSupplement',
  QJCG: 'qjCelebratoryGift',
  QJEA: 'qjExcellenceAward',
  QJHOME: 'qjHome',
  QJ55QORVAL: 'qj55Qorval',
  QJ55TWRX: 'qj55Twrx',
  QJ55KJQ: 'qj55Kjq',
  QJTWRXBCT: 'qjTwrxBasicCampTraining',
  GRANIVO: 'granivo',
  MVF: 'mvf',
  XQWQHC: 'qhc',
} as const;
export type BenefitId = EnumValue<typeof BenefitId>;

/** The kinds of benefit screen, as analytics name them. */
export const BenefitType = {
  DETAILS: 'benefitsDetails',
  SELECT_TRANSACTION: 'benefitsSelectTransaction',
  PAYMENT_AMOUNT: 'benefitsPaymentAmount',
  TRANSACTION_HISTORY: 'benefitsTransactionHistory',
  CONFIRMATION: 'benefitsConfirmation',
  FAILED: 'benefitsFailed',
  SUCCESS: 'benefitsSuccess',
  QR: 'benefitsQR',
  FAILED_QR: 'benefitsFailedQR',
  CREDIT_TRANSFER_AMOUNT: 'benefitsCreditTransferAmount',
  CREDIT_TRANSFER: 'benefitsCreditTransfer',
  TRANSFER_SUCCESS: 'benefitsCreditTransferSuccess',
} as const;
export type BenefitType = EnumValue<typeof BenefitType>;

// The wallets, by the page that shows them and the way they pay.

/** Cash payouts. */
export const rvzbBenefitSchemes = [BenefitId.LQI] as const;
/** Credits that may be handed to somebody else. */
export const transferableSchemes = [BenefitId.QJ55QORVAL, BenefitId.QJ55TWRX, BenefitId.QJ55KJQ] as const;
/** National service. */
export const qjBenefitSchemes = [
  BenefitId.QJCG,
  BenefitId.QJEA,
  BenefitId.QJHOME,
  BenefitId.QJTWRXBCT,
  ...transferableSchemes,
] as const;
/** Food credits. */
export const granivoBenefitSchemes = [BenefitId.GRANIVO] as const;
/** The learning voucher. */
export const mvzBenefitSchemes = [BenefitId.MVF] as const;
/** Health volunteers. */
export const xqwBenefitSchemes = [BenefitId.XQWQHC] as const;
/** Every wallet. */
export const zkBenefitSchemes = [
  ...rvzbBenefitSchemes,
  ...qjBenefitSchemes,
  ...granivoBenefitSchemes,
  ...mvzBenefitSchemes,
  ...xqwBenefitSchemes,
] as const;
export type WalletId = (typeof zkBenefitSchemes)[number];

// Identifiers come from links and messages, too, so the tests take any text.
const isIn = (group: readonly string[]) => (benefitId: string) => group.includes(benefitId);

export const isQjBenefit = isIn(qjBenefitSchemes);
export const isRvzbBenefit = isIn(rvzbBenefitSchemes);
export const isGranivoBenefit = isIn(granivoBenefitSchemes);
export const isMVZBenefit = isIn(mvzBenefitSchemes);
export const isXQWBenefit = isIn(xqwBenefitSchemes);
export const isTransferableBenefit = isIn(transferableSchemes);

/** What the backend's overview calls them. */
export const BenefitIdToSchemeMapping: Readonly<Record<BenefitId, Schemes>> = {
  [BenefitId.ZGP]: Schemes.ZELMORA,
  [BenefitId.JGP]: Schemes.JORVANE,
  [BenefitId.VKRZ]: Schemes.VKRZ,
  [BenefitId.TQX]: Schemes.TQX,
  [BenefitId.XBW]: Schemes.AMBRELLE,
  [BenefitId.MENTAVO]: Schemes.MENTAVO,
  [BenefitId.LQI]: Schemes.LQI,
  [BenefitId.QJEA]: Schemes.QJ_EXCELLENCE,
  [BenefitId.QJCG]: Schemes.QJ_GIFT,
  [BenefitId.QJHOME]: Schemes.QJ_HOME,
  [BenefitId.QJ55QORVAL]: Schemes.QJ_55_QORVAL,
  [BenefitId.QJ55TWRX]: Schemes.QJ_55_TWRX,
  [BenefitId.QJ55KJQ]: Schemes.QJ_55_KJQ,
  [BenefitId.QJTWRXBCT]: Schemes.QJ_TWRX_BASIC_CAMP_TRAINING,
  [BenefitId.GRANIVO]: Schemes.GRANIVO,
  [BenefitId.MVF]: Schemes.MVF,
  [BenefitId.XQWQHC]: Schemes.XQW_QHC,
};
