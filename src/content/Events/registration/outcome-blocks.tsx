import { Image, StyleSheet, View } from 'react-native';
import { Icons, Text, type Theme, ThemeSelector, TimelineItem, ViewStyles } from '@/design-system';
import type { eventRegistrationSuccessTranslationSelector } from '../registration-result';

export type SuccessTexts = ReturnType<typeof eventRegistrationSuccessTranslationSelector>;

interface BlockProps {
  theme: Theme;
  translation: SuccessTexts;
}

/** What has come of the registration. */
export function TopImage({
  theme,
  translation,
  displayUnsuccessfulSessions = false,
}: BlockProps & { displayUnsuccessfulSessions?: boolean }) {
  const { Warning, Success } = Icons.Transaction;
  return (
    <View style={styles.outcome}>
      <Image
        source={displayUnsuccessfulSessions ? Warning : Success}
        accessible={false}
        resizeMode="contain"
        style={styles.picture}
      />
      <Text.H3 theme={theme} accessibilityRole="header" style={styles.centred}>
        {translation.mainLabel}
      </Text.H3>
      <Text.Body theme={theme} style={styles.centred}>
        {displayUnsuccessfulSessions ? translation.labelPartialSuccessDescription : translation.successMessage}
      </Text.Body>
    </View>
  );
}

export function WhatsNext({ theme, translation }: BlockProps) {
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.next, { backgroundColor: Background, borderColor: Border }]}>
      <Text.H3 theme={theme} weight="light" accessibilityRole="header" style={styles.heading}>
        {translation.whatsNextLabel}
      </Text.H3>
      <TimelineItem theme={theme} isFirst title={translation.viewNotificationsLabel}>
        <Text.Body theme={theme}>{translation.manageAndViewLabel}</Text.Body>
      </TimelineItem>
      <TimelineItem theme={theme} title={translation.checkEmailLabel}>
        <Text.Body theme={theme}>{translation.receiveUpdatesLabel}</Text.Body>
      </TimelineItem>
    </View>
  );
}

const styles = StyleSheet.create({
  outcome: { marginBottom: 24, gap: 8 },
  picture: { width: '100%', height: 128 },
  centred: { textAlign: 'center' },
  next: { ...ViewStyles.FullWidth, paddingTop: 24, borderTopWidth: 1, borderBottomWidth: 1 },
  heading: { marginBottom: 24 },
});
