import { CivlaneLogging, GeneralContentType } from '@contracts/analytics/vocabulary';
import { ScrollView, StyleSheet } from 'react-native';
import { withModalTracker } from '@/analytics/with-modal-tracker';
import neighbourhood from '@/assets/citizen-homepage/neighbourhood.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text, ThemeSelector } from '@/design-system';
import {
  ANNOUNCEMENT_GRADIENT,
  BaseCampaignAnnouncementModal,
  CampaignImage,
} from './base-campaign-announcement-modal';
import { type AnnouncementProps, useAnnouncement, zvPageTitle } from './use-announcement';

/** The October campaign for reporting issues in the neighbourhood. It has a single page. */
export const CampaignAnnouncementModal = withModalTracker({
  itemId: CivlaneLogging.ZV_CAMPAIGN_OCT,
  contentType: GeneralContentType.FEATURE_ANNOUNCEMENT,
})((props: AnnouncementProps) => {
  const theme = useAppSelector(getTheme);
  const { isOpen, close, openReportPage } = useAnnouncement(CivlaneLogging.ZV_CAMPAIGN_MAKE_A_REPORT_OCT, props);
  if (!isOpen) return null;
  const { Hyperlink: accent } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <BaseCampaignAnnouncementModal
      visible
      theme={theme}
      gradientBackgroundProps={ANNOUNCEMENT_GRADIENT}
      onDismissModal={close}
      style={styles.column}
    >
      <ScrollView style={styles.scrolling} contentContainerStyle={styles.content} bounces={false}>
        <Text.H5 theme={theme} style={[styles.kicker, { color: accent }]}>
          New in Kindora
        </Text.H5>
        <Text.H2 theme={theme} accessibilityRole="header" style={styles.title}>
          {zvPageTitle}
        </Text.H2>
        <Text.Body theme={theme}>
          {'• Cleanliness in WKZ common areas\n• Maintenance issues\n• Pest infestations'}
        </Text.Body>
        <CampaignImage imagePath={neighbourhood} style={styles.picture} />
      </ScrollView>
      <Button theme={theme} title="Learn more" onPress={openReportPage} style={styles.button} />
    </BaseCampaignAnnouncementModal>
  );
});

const styles = StyleSheet.create({
  column: { width: '90%' },
  scrolling: { flexGrow: 0, flexShrink: 1 },
  content: { alignItems: 'flex-start', paddingTop: 24 },
  // Leaves room for the close icon.
  kicker: { marginRight: 48 },
  title: { marginTop: 4, marginBottom: 12, marginRight: 48 },
  picture: { aspectRatio: 320 / 180, marginVertical: 16 },
  button: { width: '100%' },
});
