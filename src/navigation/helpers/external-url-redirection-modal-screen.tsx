/*
 * Draws the notice that `ExternalUrlRedirectionModal` switches on and off through the store. It
 * holds no timer and no way to close: the dialog is visible for as long as this component is
 * mounted.
 */
import { StyleSheet, View } from 'react-native';
import redirectAnimation from '@/assets/navigation/redirect.json';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { CustomAlertModal, getDisableAccessibilityProps, Text } from '@/design-system';
import { VectorAnimation } from '@/platform/vector-animation';
import { REDIRECTION_NOTICE_MS } from './external-url-redirection-modal';

export function ExternalUrlRedirectionModalScreen() {
  const theme = useAppSelector(getTheme);
  // The animation plays once and takes its length from the same constant as the notice's pause, so
  // both end together after 2500 ms. With a screen reader on, the notice stays for at least 1500
  // ms more, and `loop={false}` keeps the animation from starting again in that time.
  return (
    <CustomAlertModal isVisible animation="none" theme={theme} backgroundAccessibility={getDisableAccessibilityProps()}>
      <View accessible testID="loading-animation-container" style={styles.container}>
        <VectorAnimation
          source={redirectAnimation}
          duration={REDIRECTION_NOTICE_MS}
          autoPlay
          loop={false}
          style={styles.animation}
          testID="loading-animation"
        />
        <Text.H4 theme={theme} accessibilityRole="header" testID="redirection-title-text" style={styles.text}>
          Redirecting you to another website...
        </Text.H4>
        <Text.Body theme={theme} testID="redirection-desc-text" style={styles.text}>
          You may be asked to log in with Auvent.
        </Text.Body>
      </View>
    </CustomAlertModal>
  );
}

const styles = StyleSheet.create({
  container: { alignItems: 'center', justifyContent: 'center' },
  animation: { width: 176, height: 176 },
  text: { textAlign: 'center', marginTop: 8 },
});
