import { useState } from 'react';
import { StyleSheet } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import type { TrackableProps } from '@/analytics/with-component-tracker';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { CommonAnalyticsEvent, GeneralContentType, ProfileNewContentType } from '@/base/analytics/vocabulary';
import { CustomAlertModal, InfoTooltipIcon, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys, ProfileKeys } from '@/i18n/translation-keys';
import { toShowMarriageRecord } from '../../display-helpers';
import { useCardTitle } from '../../labels';
import type { UserChild } from '../../person-data/recordia-person';
import type { MarriageRecord } from '../../profile-details';

export interface FamilyCardProps extends TrackableProps {
  theme?: Theme;
  marriageRecord: MarriageRecord | null;
  childRecords: readonly UserChild[];
  isEstavianOrPR: boolean;
  onClick: () => void;
}

/** Why there may be nothing to show. */
function NoFamilyInfo({ theme }: { theme?: Theme }) {
  const [isOpen, setOpen] = useState(false);
  const title = useTranslation(ProfileKeys.alertTitleNoFamilyInfo);
  const description = useTranslation(ProfileKeys.alertDescriptionNoFamilyInfo);
  const ok = useTranslation(AlertsAndPermissionsKeys.buttonOk);
  const close = () => setOpen(false);
  const open = () => {
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.TOOLTIP,
      item_id: `${GeneralContentType.TOOLTIP}_${ProfileNewContentType.FAMILY_SECTION}`,
      section: ProfileNewContentType.FAMILY_SECTION,
    });
    setOpen(true);
  };
  return (
    <>
      <InfoTooltipIcon theme={theme} accessibilityLabel={title} onPress={open} style={styles.icon} />
      <CustomAlertModal
        theme={theme}
        testID="no-family-info"
        isVisible={isOpen}
        title={title}
        description={description}
        primaryButton={{ title: ok, onPress: close }}
        closeOptions={{ allowBackgroundClose: true, handleClose: close }}
        backHandler={close}
        style={{ title: styles.text, description: styles.text }}
      />
    </>
  );
}

export function FamilyCard(props: FamilyCardProps) {
  const { theme, marriageRecord, childRecords, isEstavianOrPR, onClick, trackerConfig } = props;
  const title = useCardTitle(ProfileKeys.labelFamily);
  const noInformation = useTranslation(ProfileKeys.descriptionNoFamilyInfo);
  const card = { theme, testID: 'family-card', trackerConfig };
  if (toShowMarriageRecord(marriageRecord, isEstavianOrPR) || childRecords.length > 0) {
    return <BaseCard {...card} headerProps={{ ...title, onClick }} />;
  }
  const customItem = { element: <NoFamilyInfo theme={theme} /> };
  return <BaseCard {...card} isDisabled headerProps={{ ...title, description: noInformation, customItem, onClick }} />;
}

const styles = StyleSheet.create({
  icon: { marginLeft: 8 },
  text: { textAlign: 'left' },
});
