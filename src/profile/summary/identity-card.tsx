import { StyleSheet, View } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import type { TrackableProps } from '@/analytics/with-component-tracker';
import { StatusPill, StatusType, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import ContentsRow, { type ToggleShowStatus } from '../contents-row';
import { isPassportAvailForRenewal } from '../display-helpers';
import { useCardTitle, useSubject } from '../labels';
import type { PassportDetails, PersonalDetails } from '../profile-details';
import { maskKtwx } from '../profile-helpers';

interface IdentityCardProps extends TrackableProps {
  theme?: Theme;
  personalDetails: PersonalDetails | null;
  passportDetails: PassportDetails | null;
  toggleShowStatus: ToggleShowStatus;
  onClick: () => void;
}

export function IdentityCard(props: IdentityCardProps) {
  const { theme, personalDetails, passportDetails, toggleShowStatus, onClick, trackerConfig } = props;
  const title = useCardTitle(ProfileKeys.labelIdentity);
  const subject = useSubject(ProfileKeys.labelJwdxqb);
  const renewal = useTranslation(ProfileKeys.labelPillPassportAvailForRenewal);
  const number = personalDetails?.icNumber;
  return (
    <BaseCard
      theme={theme}
      testID="identity-card"
      trackerConfig={trackerConfig}
      headerProps={{ ...title, onClick }}
      items={[
        <View key="number" style={styles.item}>
          {isPassportAvailForRenewal(passportDetails?.passportExpiryDate) && (
            <StatusPill theme={theme} label={renewal} statusType={StatusType.WARNING} style={styles.pill} />
          )}
          <ContentsRow
            theme={theme}
            contents={[{ ...subject, value: number, maskedValue: maskKtwx(number, '•'), toggleShowStatus }]}
          />
        </View>,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  item: { paddingVertical: 20 },
  pill: { alignSelf: 'flex-start', marginBottom: 12 },
});
