import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import sadWindow from '@/assets/digital-service/sad-window.png';
import { useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Button, Text, ThemeSelector } from '@/design-system';
import { os } from '@/platform/device';

interface TryAgainComponentProps {
  onRefresh: () => unknown;
  containerStyle?: StyleProp<ViewStyle>;
}

/** A small card in place of a section that could not be loaded, on the home page and among the services. */
export function TryAgainComponent({ onRefresh, containerStyle }: TryAgainComponentProps) {
  const theme = useAppSelector(getTheme);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View testID="try-again-component" style={[styles.card, { backgroundColor: Background }, containerStyle]}>
      <View accessible style={styles.message}>
        <Image source={sadWindow} style={styles.icon} />
        <Text.H5 theme={theme} style={styles.text}>
          Something went wrong
        </Text.H5>
      </View>
      <Button
        design="secondary"
        size="small"
        title="Try again"
        onPress={() => onRefresh()}
        theme={theme}
        testID="try-again-button"
        style={styles.button}
      />
    </View>
  );
}

/** While this remote flag is on, all widgets that load data show their retry, as if the load had failed. */
export const useIsFailureForced = (): boolean => useFlag('HOMEPAGE_REFRESH_ERROR_TOGGLE');

const styles = StyleSheet.create({
  card: {
    alignItems: 'center',
    padding: 16,
    borderRadius: 8,
    ...(os === 'android'
      ? { elevation: 2, borderWidth: 1, borderColor: '#FFE7E8' }
      : { boxShadow: '0 2px 8px rgba(198, 0, 0, 0.16)' }),
  },
  message: { alignItems: 'center', marginBottom: 12 },
  icon: { width: 32, height: 32, marginBottom: 8 },
  text: { textAlign: 'center' },
  button: { minWidth: 111, minHeight: 32 },
});
