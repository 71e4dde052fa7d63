import { StyleSheet, View } from 'react-native';
import { Text } from '@/design-system';
import type { ScreenMap } from '@/navigation/helpers/screen-map';

/** Stands in a page's place until the page is there. */
const component = () => (
  <View style={styles.page}>
    <Text.Body>This page is coming soon.</Text.Body>
  </View>
);

/** The testers' menu and its pages. */
export const devMenuScreens = {
  developerMenu: { component, titleOptions: { title: '🐥 Developer Menu 🐥' } },
  developerOptions: { component, titleOptions: { title: 'Developer Options' } },
  chartPage: { component },
  qrGalleryPage: { component },
  qzqrParserPage: { component },
  ssoWebview: { component },
  deviceInfoPage: { component },
  appNotificationBadges: { component },
  qrCodeDetailsPage: { component },
  qrCodeScannerPage: { component },
  swipeVerifyPage: { component },
  analyticsEventsPage: { component },
  accessibilityPage: { component },
} satisfies ScreenMap;

const styles = StyleSheet.create({ page: { flex: 1, alignItems: 'center', justifyContent: 'center' } });
