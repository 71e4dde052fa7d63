import type { useTexts } from '@/i18n/translate';
import { VKRZKeys } from '@/i18n/translation-keys';
import type { SubsidyTier } from './vkrz-benefits';

/** The health subsidy's amounts for chronic conditions. */
export const chronicTiers = (text: ReturnType<typeof useTexts>) =>
  [
    {
      title: text(VKRZKeys.labelSimpleChronicCondition),
      subtitle: text(VKRZKeys.textSimpleChronicCondition),
      subsidyTitle: text(VKRZKeys.labelSubsidyPerVisit),
      subsidyFee: [85],
      cappedAmountTitle: text(VKRZKeys.labelSubsidyCapPerYear, { yearlySubsidy: '$340' }),
    },
    {
      title: text(VKRZKeys.labelComplexChronicCondition),
      subtitle: text(VKRZKeys.textComplexChronicCondition),
      subsidyTitle: text(VKRZKeys.labelSubsidyPerVisit),
      subsidyFee: [130],
      cappedAmountTitle: text(VKRZKeys.labelSubsidyCapPerYear, { yearlySubsidy: '$520' }),
    },
  ] as const satisfies SubsidyTier[];
