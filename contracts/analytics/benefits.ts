/**
 * Names the guide recommendation shown after a payment in analytics, with one content type and one
 * page section.
 */
export const BenefitsContentType = {
  XSELL_GUIDE_REC: 'xsell_guide_rec',
} as const;
export type BenefitsContentType = (typeof BenefitsContentType)[keyof typeof BenefitsContentType];

export const BenefitsSection = {
  PAYMENT_SUCCESS_XSELL_GUIDE_REC: 'BENEFITS_PAYMENT_SUCCESS_XSELL_GUIDE_REC',
} as const;
export type BenefitsSection = (typeof BenefitsSection)[keyof typeof BenefitsSection];
