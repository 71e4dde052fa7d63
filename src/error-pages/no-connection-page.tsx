import { useEffect } from 'react';
import { StyleSheet } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import { authenticator } from '@/auth/authenticator';
import { resetToAppStart } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { addBackHandler } from '@/platform/back-button';
import { Colors } from '@/shared/widgets/app-theme';
import { NoConnectionComponent } from './no-connection-component';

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
