import { useEffect, useState } from 'react';
import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import type { ConfigCatKeys } from '@/base/config-cat-slice';
import { featureConfig } from '@/config/feature-config';
import { isMaintenanceWithin72Hours } from '@/config/maintenance';
import { IconButton, Text, Theme, ThemeSelector, ViewWithShadow } from '@/design-system';
import { animateNextLayout } from '@/platform/layout-animation';
import { maintenanceBannerController } from './maintenance-banner-controller';
import { spokenMessage } from './spoken-message';

type MaintenanceFlags = Pick<
  ConfigCatKeys,
  'MAINTENANCE_BANNER_SHOW' | 'MAINTENANCE_UNDER_MAINTENANCE' | 'MAINTENANCE_START_TIME' | 'MAINTENANCE_BANNER_MESSAGE'
>;

interface MaintenanceBannerProps {
  theme?: Theme;
  configCatKeys: MaintenanceFlags;
  style?: StyleProp<ViewStyle>;
}

const isAnnounced = (flags: MaintenanceFlags): boolean =>
  flags.MAINTENANCE_BANNER_SHOW ||
  (flags.MAINTENANCE_UNDER_MAINTENANCE && isMaintenanceWithin72Hours(flags.MAINTENANCE_START_TIME));

function usePushedNotice() {
  const [notice, setNotice] = useState(maintenanceBannerController.state);
  useEffect(() => {
    setNotice(maintenanceBannerController.state);
    maintenanceBannerController.setCallback(setNotice);
    return () => maintenanceBannerController.removeCallback(setNotice);
  }, []);
  return notice;
}

/** Warns of planned maintenance, until the user dismisses the banner. */
export function MaintenanceBanner({ theme = Theme.THEME_1, configCatKeys, style }: MaintenanceBannerProps) {
  const notice = usePushedNotice();
  const [isDismissed, setDismissed] = useState(false);
  const isDecidedByFlags = featureConfig.isConfigCatEnabled;
  const isShown = isDecidedByFlags ? !isDismissed && isAnnounced(configCatKeys) : notice.shouldShow;
  if (!isShown) return <View style={styles.spacer} />;

  const dismiss = () => {
    animateNextLayout();
    maintenanceBannerController.dismiss();
    setDismissed(true);
  };
  const { shown, spoken } = spokenMessage(
    (isDecidedByFlags ? configCatKeys.MAINTENANCE_BANNER_MESSAGE : notice.message) ?? '',
  );
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Banner.Primary;
  return (
    <ViewWithShadow
      theme={theme}
      shadowPositions={{ bottom: true }}
      style={[styles.place, style]}
      contentContainerStyle={[styles.banner, { backgroundColor: Background }]}
    >
      <Text.H5
        theme={theme}
        testID="bannerMessage"
        accessible
        accessibilityRole="alert"
        accessibilityLabel={spoken}
        style={styles.message}
      >
        {shown}
      </Text.H5>
      <IconButton.Close
        design="tertiary"
        testID="closeButton"
        accessibilityRole="button"
        accessibilityLabel="Dismiss alert banner"
        onPress={dismiss}
      />
    </ViewWithShadow>
  );
}

const styles = StyleSheet.create({
  spacer: { height: 8 },
  // Replaces the space that the missing shadows would take up.
  place: { marginTop: 8, marginHorizontal: 3 },
  banner: { flexDirection: 'row', alignItems: 'center', paddingVertical: 12, paddingLeft: 20, paddingRight: 8 },
  message: { flex: 1, color: '#FFFFFF' },
});
