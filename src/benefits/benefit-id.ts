import { Schemes } from '@contracts/benefits/benefit-enumerations';
import type { EnumValue } from '@contracts/core';

/** Identifies a benefit in the store, route parameters, the persisted history and analytics screen names. */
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

/** The kinds of benefit screen, by their names in analytics. */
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

/** The backend's name for each benefit. */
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
