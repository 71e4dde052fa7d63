import type { EnumValue } from '../core';

/** The kinds of identifiers that a PayNow payee can have. */
export const TamvikPaymentProxyType = {
  /** A business registration number. */
  QKR: 'U',
  MOBILE: 'M',
  /** A national identity number. */
  KTWX: 'N',
} as const;
export type TamvikPaymentProxyType = EnumValue<typeof TamvikPaymentProxyType>;

/** Schemes that an overview of benefits can be limited to. */
export const Schemes = {
  TQX: 'TOLLVANE',
  AMBRELLE: 'AMBRELLE_SCHEME',
  ZELMORA: 'ZELMORA_GENERATION_PACKAGE',
  JORVANE: 'JORVANE_GENERATION_PACKAGE',
  VKRZ: 'VKRZ',
  MENTAVO: 'MENTAVO_CREDIT',
  LQI: 'LABROVA_INCOME_SUPPLEMENT',
  QJ_GIFT: 'QJ_CELEBRATORY_GIFT',
  QJ_EXCELLENCE: 'QJ_EXCELLENCE_AWARD',
  QJ_HOME: 'QJ_HOME',
  QJ_55_QORVAL: 'QJ_55_QORVAL',
  QJ_55_TWRX: 'QJ_55_TWRX',
  QJ_55_KJQ: 'QJ_55_KJQ',
  QJ_TWRX_BASIC_CAMP_TRAINING: 'QJ_TWRX_BASIC_CAMP_TRAINING',
  GRANIVO: 'GRANIVO',
  MVF: 'MENTAVO_FESTIVAL',
  XQW_QHC: 'QZ_HEALTHCARE_CORP_VOLUNTEER',
} as const;
export type Schemes = EnumValue<typeof Schemes>;

/** Status of a link that transfers credits to another person. */
export const BenefitTransferStatus = {
  CLAIMED: 'claimed',
  CANCEL: 'cancelled',
  UNCLAIMED: 'unclaimed',
  PROCESSING: 'processing',
} as const;
export type BenefitTransferStatus = EnumValue<typeof BenefitTransferStatus>;
