import { type EnumValue, enumOf } from '../../core/enumerations';

/** The recipient of a scheme's support. */
export const AllocationUnit = enumOf({ HOUSEHOLD: 'Household', INDIVIDUAL: 'Individual' });
export type AllocationUnit = EnumValue<typeof AllocationUnit>;

/** The way to get a scheme's support. */
export const SchemeType = enumOf({
  AUTO_INCLUSION: 'AUTO_INCLUSION',
  APPLICATION_NEEDED: 'APPLICATION_NEEDED',
  OTHER_SUPPORT: 'OTHER_SUPPORT',
});
export type SchemeType = EnumValue<typeof SchemeType>;

export const Citizenship = enumOf({
  QZ: 'ESTAVIAN',
  PR: 'PERMANENT_RESIDENT',
  PASS_HOLDER: 'PASS_HOLDER',
  /** Holders of a long-term visit pass. */
  'VWKL+': 'VWKL+',
  OTHERS: 'OTHERS',
});
export type Citizenship = EnumValue<typeof Citizenship>;

export const NatureOfWork = enumOf({
  HEALTH_CARE: 'HEALTH_CARE',
  FRONTLINE_OR_COMMUNITY: 'FRONTLINE_OR_COMMUNITY',
  EMPLOYED_OTHERS: 'EMPLOYED_OTHERS',
  TAXI_OR_PHV_DRIVER: 'TAXI_OR_PHV_DRIVER',
  SELF_EMPLOYED_HEALTHCARE_EDUCATION_ELDERCARE: 'SELF_EMPLOYED_HEALTHCARE_EDUCATION_ELDERCARE',
  SELF_EMPLOYED_OTHERS: 'SELF_EMPLOYED_OTHERS',
  UNEMPLOYED: 'UNEMPLOYED',
  STUDENT: 'STUDENT',
});
export type NatureOfWork = EnumValue<typeof NatureOfWork>;

export const AffectedByCovid = enumOf({
  JOB_LOSS: 'JOB_LOSS',
  PARTIAL_INCOME_LOSS: 'PARTIAL_INCOME_LOSS',
  CONTRACTED_COVID: 'CONTRACTED_COVID',
  /** A quarantine order, a stay-home notice or a leave of absence. */
  QO_SHN_LOA: 'QO_SHN_LOA',
  SELF_IMPOSED_LOA: 'SELF_IMPOSED_LOA',
  /** A foreign domestic worker with a stay-home notice. */
  FDW_SHN: 'FDW_SHN',
  DEATH: 'DEATH',
  NONE: 'NONE',
});
export type AffectedByCovid = EnumValue<typeof AffectedByCovid>;

export const PropertyOwned = enumOf({
  /** A public flat of one or two rooms. */
  PUBLIC_1R_2R: 'PUBLIC_1R_2R',
  OTHER_PUBLIC: 'OTHER_PUBLIC',
  PRIVATE: 'PRIVATE',
  MORE_THAN_1: 'MORE_THAN_1',
  NONE: 'NONE',
});
export type PropertyOwned = EnumValue<typeof PropertyOwned>;
