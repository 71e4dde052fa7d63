import { useCallback, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useFlag, useRenderOnReturn } from '@/base/hooks';
import { IconButton, Text, TextTypeEnum, type Theme, ThemeSelector } from '@/design-system';
import { animateNextLayout } from '@/platform/layout-animation';
import type { InboxTypeFilter } from '../inbox-rules';
import { isInWindow, type MaintenanceBannerMeta, readBanner } from './maintenance-banners';

const DEFAULT_MESSAGE =
  'Kindora services are currently under maintenance. During this time, status updates will be delayed.';

interface Props {
  maintenanceBannerMeta?: MaintenanceBannerMeta;
  onDismissCallback: () => void;
  theme?: Theme;
}

/** Renders nothing outside of the banner's time window. */
export function MaintenanceBanner({ maintenanceBannerMeta, onDismissCallback, theme }: Props) {
  useRenderOnReturn();
  if (!maintenanceBannerMeta || !isInWindow(maintenanceBannerMeta)) return null;
  const { ComponentColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  const color = TextColors.Tertiary;
  const { message } = maintenanceBannerMeta;
  return (
    <View
      testID="inbox-maintenance-banner"
      style={[styles.band, { backgroundColor: ComponentColors.Snackbar.Background }]}
    >
      <View style={styles.message}>
        {message ? (
          <Text.Html theme={theme} baseTextTypeEnum={TextTypeEnum.H5} style={{ color }} linkStyle={{ color }}>
            {message}
          </Text.Html>
        ) : (
          <Text.H5 theme={theme} style={{ color }}>
            {DEFAULT_MESSAGE}
          </Text.H5>
        )}
      </View>
      <IconButton.Close design="tertiary" onPress={onDismissCallback} />
    </View>
  );
}

/** Returns the banner of a page, unless the user has dismissed it. `resetBanner` shows it again. */
export function useMaintenanceBanner(theme: Theme, category?: InboxTypeFilter) {
  const [isDismissed, setDismissed] = useState(false);
  const resetBanner = useCallback(() => setDismissed(false), []);
  const meta = readBanner(useFlag('INBOX_MAINTENANCE_BANNERS'), category);
  const dismiss = () => {
    animateNextLayout();
    setDismissed(true);
  };
  const isShown = meta?.isShow === true && !isDismissed;
  const banner = isShown && (
    <MaintenanceBanner theme={theme} maintenanceBannerMeta={meta} onDismissCallback={dismiss} />
  );
  return { banner, resetBanner };
}

const styles = StyleSheet.create({
  band: { flexDirection: 'row', alignItems: 'flex-start', paddingLeft: 20, paddingVertical: 8 },
  message: { width: '90%', flexShrink: 1, paddingVertical: 8 },
});
