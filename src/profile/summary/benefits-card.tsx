import { BaseCard } from '@/analytics/base-card';
import type { TrackableProps } from '@/analytics/with-component-tracker';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { GovernmentBenefitsKeys, ProfileKeys } from '@/i18n/translation-keys';
import { useCardTitle } from '../labels';

interface BenefitsCardProps extends TrackableProps {
  theme?: Theme;
  hasBenefits: boolean;
  isEstavianOrPR: boolean;
  handleClick: (route: 'benefitsList') => void;
}

export function BenefitsCard({ theme, hasBenefits, isEstavianOrPR, handleClick, trackerConfig }: BenefitsCardProps) {
  const title = useCardTitle(GovernmentBenefitsKeys.titlePage);
  const noInformation = useTranslation(ProfileKeys.descriptionNoInfo);
  if (!isEstavianOrPR) return null;
  const description = hasBenefits ? undefined : noInformation;
  return (
    <BaseCard
      theme={theme}
      testID="benefits-card"
      trackerConfig={trackerConfig}
      isDisabled={!hasBenefits}
      headerProps={{ ...title, description, onClick: () => handleClick('benefitsList') }}
    />
  );
}
