import { GeneralContentType, ProfileNewContentType } from '@contracts/analytics/vocabulary';
import { StyleSheet } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import type { TrackableProps } from '@/analytics/with-component-tracker';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { toShowMarriageRecord } from '../display-helpers';
import { Explanation } from '../explanation';
import { useCardTitle } from '../labels';
import type { RecordedChild } from '../person-data/recordia-person';
import type { MarriageRecord } from '../profile-details';

interface FamilyCardProps extends TrackableProps {
  theme?: Theme;
  marriageRecord: MarriageRecord | null;
  childRecords: readonly RecordedChild[];
  isEstavianOrPR: boolean;
  onClick: () => void;
}

export function FamilyCard(props: FamilyCardProps) {
  const { theme, marriageRecord, childRecords, isEstavianOrPR, onClick, trackerConfig } = props;
  const title = useCardTitle(ProfileKeys.labelFamily);
  const noInformation = useTranslation(ProfileKeys.descriptionNoFamilyInfo);
  const explanation = {
    title: useTranslation(ProfileKeys.alertTitleNoFamilyInfo),
    description: useTranslation(ProfileKeys.alertDescriptionNoFamilyInfo),
    itemId: `${GeneralContentType.TOOLTIP}_${ProfileNewContentType.FAMILY_SECTION}`,
    section: ProfileNewContentType.FAMILY_SECTION,
  };
  const card = { theme, testID: 'family-card', trackerConfig };
  if (toShowMarriageRecord(marriageRecord, isEstavianOrPR) || childRecords.length > 0) {
    return <BaseCard {...card} headerProps={{ ...title, onClick }} />;
  }
  const customItem = { element: <Explanation theme={theme} {...explanation} iconStyle={styles.icon} /> };
  return <BaseCard {...card} isDisabled headerProps={{ ...title, description: noInformation, customItem, onClick }} />;
}

const styles = StyleSheet.create({ icon: { marginLeft: 8 } });
