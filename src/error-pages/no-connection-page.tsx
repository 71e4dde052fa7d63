import { useEffect, useState } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import NoNetwork from '@/assets/error-pages/no-network.png';
import { authenticator } from '@/auth/authenticator';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { resetToAppStart } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { type Theme, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { AlertsAndPermissionsKeys } from '@/i18n/translation-keys';
import { addBackHandler } from '@/platform/back-button';
import { subscribe } from '@/platform/reachability';
import { Colors } from '@/shared/widgets/app-theme';
import { ErrorPageDisplay } from './error-page-display';

interface NoConnectionProps {
  handleButtonPress: () => void;
}

/** Shows a retry button. It does nothing until the device reports that the internet is reachable. */
export function NoConnectionComponentContainer({ handleButtonPress, theme }: NoConnectionProps & { theme?: Theme }) {
  const [isConnected, setIsConnected] = useState(false);
  useEffect(() => subscribe(({ isInternetReachable }) => setIsConnected(isInternetReachable === true)), []);
  return (
    <ErrorPageDisplay
      theme={theme}
      testID="no-connection-page"
      title={useTranslation(AlertsAndPermissionsKeys.titleNoConnection)}
      description={useTranslation(AlertsAndPermissionsKeys.messageNoConnection)}
      imageSource={NoNetwork}
      imageResizeMode="center"
      actionButton={{
        title: useTranslation(AlertsAndPermissionsKeys.buttonRetry),
        onPress: () => {
          if (isConnected) handleButtonPress();
        },
      }}
      contentContainerStyle={{
        paddingHorizontal: ViewStyles.Page.paddingHorizontal,
        justifyContent: 'center',
      }}
    />
  );
}

export function NoConnectionComponent(props: NoConnectionProps) {
  return <NoConnectionComponentContainer {...props} theme={useAppSelector(getTheme)} />;
}

export interface NoConnectionPageParams {
  /** Called by the retry button. By default the app goes back to its start page. */
  refreshPage?: () => unknown;
  /** Closes the page before the retry. */
  goBackBeforeRetry?: boolean;
  /** Keeps the user from going back. */
  disableBackPress?: boolean;
}

declare module '@/base/route-params' {
  interface RouteParams {
    noConnectionPage: NoConnectionPageParams;
  }
}

export function NoConnectionPage({ navigation, route: { params = {} } }: RouteScreenProps<'noConnectionPage'>) {
  const { refreshPage = resetToAppStart, goBackBeforeRetry, disableBackPress } = params;

  useEffect(() => {
    if (!disableBackPress) return;
    navigation.setOptions({ gestureEnabled: false });
    // A modal above this page can still be closed.
    return addBackHandler(() => navigation.isFocused());
  }, [navigation, disableBackPress]);

  // When the connection returns, guests are logged out, which opens the onboarding. Here it has to wait for the retry
  // button: only a new start also opens the link that has launched the app.
  const isAtStart = refreshPage === resetToAppStart;
  useEffect(() => (isAtStart ? authenticator.enterOnboardingPage() : undefined), [isAtStart]);

  return (
    <SafeAreaView edges={['top']} style={styles.page}>
      <NoConnectionComponent
        handleButtonPress={() => {
          if (goBackBeforeRetry) navigation.goBack();
          refreshPage();
        }}
      />
    </SafeAreaView>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, backgroundColor: Colors.WHITE } });
