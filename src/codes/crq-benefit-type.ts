import { type AppValue, keysOf, ownMembersOnly } from './app-enumeration';

export const CrqBenefitType = ownMembersOnly({
  CASH_GIFT: 'CASH GIFT',
  CASH_GIFT_CR_PLUS: 'CASH GIFT (CRAVELLE PLUS)',
  BWQ_GOV_MATCHING: 'BWQ (Govt Matching)',
  BWQ_FIRST_STEP: 'BWQ (First Step)',
});
export type CrqBenefitType = AppValue<typeof CrqBenefitType>;

export const CrqBenefitTypes = keysOf(CrqBenefitType);
