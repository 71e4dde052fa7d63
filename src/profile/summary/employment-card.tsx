import { BaseCard } from '@/analytics/base-card';
import type { TrackableProps } from '@/analytics/with-component-tracker';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { isObjectEmpty } from '../display-helpers';
import { useCardTitle } from '../labels';
import type { EmploymentDetails } from '../profile-details';

interface EmploymentCardProps extends TrackableProps {
  theme?: Theme;
  employmentDetails: EmploymentDetails | null;
  /** Whether the user is neither a citizen nor a permanent resident. */
  isXQBUser: boolean;
  onClick: () => void;
}

export function EmploymentCard({ theme, employmentDetails, isXQBUser, onClick, trackerConfig }: EmploymentCardProps) {
  const title = useCardTitle(ProfileKeys.labelEmployment);
  const noInformation = useTranslation(ProfileKeys.descriptionNoInfo);
  if (!isXQBUser) return null;
  const isDisabled = isObjectEmpty(employmentDetails);
  return (
    <BaseCard
      theme={theme}
      testID="employment-card"
      trackerConfig={trackerConfig}
      isDisabled={isDisabled}
      headerProps={{ ...title, description: isDisabled ? noInformation : undefined, onClick }}
    />
  );
}
