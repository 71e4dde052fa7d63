/*
 * Draws the translated inbox title as a first-level heading on the primary page background of the
 * theme it is given.
 */
import { StyleSheet, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';

/** The title above the lists of both inbox generations. */
export function InboxTitle({ theme }: { theme: Theme }) {
  // The background depends on the theme, so it is looked up at each render and merged over the
  // fixed spacing of `styles.area`.
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.area, { backgroundColor: Background }]}>
      <Text.H1 {...testPropsWithTestIdByOS('inbox-title')} theme={theme} accessibilityRole="header">
        {useTranslation(NotificationsKeys.titleInbox)}
      </Text.H1>
    </View>
  );
}

const styles = StyleSheet.create({ area: { paddingHorizontal: 20, paddingBottom: 16 } });
