import { AgeGroup } from '@contracts/person-data/enumerations';
import { Image, StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';
import background from '@/assets/onboarding/background.png';
import { DefaultAuthFailureMessages } from '@/auth/auth-failure-messages';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getTheme } from '@/base/profile-state';
import { resetToRoute } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { store } from '@/base/store';
import { BlockButton, Text, type Theme, ThemeSelector } from '@/design-system';
import { FocusAwareStatusBar } from '@/navigation/helpers/focus-aware-status-bar';
import type { Unsubscribe } from '@/platform/types';
import { ProfileMaintenance } from '@/profile/profile-maintenance';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { ScreenComponent } from '@/shared/widgets/screen-component';
import { finishOnboarding, type NavigationCallback } from './finish-onboarding';
import { OnboardingCarousel } from './onboarding-carousel';

declare module '@/base/route-params' {
  interface RouteParams {
    onboardingPage: { showLoginLabel?: boolean; navigationCallback?: NavigationCallback };
  }
}

type OnboardingPageProps = RouteScreenProps<'onboardingPage'>;

interface State {
  disabled: boolean;
  authenticated: boolean;
}

class Onboarding extends ScreenComponent<OnboardingPageProps & { theme: Theme }, State> {
  override state: State = { disabled: false, authenticated: !this.asksForLogin };

  private leave?: Unsubscribe;

  private get asksForLogin(): boolean {
    return this.props.route.params?.showLoginLabel === true;
  }

  override componentDidMount(): void {
    super.componentDidMount();
    this.leave = authenticator.enterOnboardingPage(this.props.navigation);
  }

  override componentWillUnmount(): void {
    super.componentWillUnmount();
    this.leave?.();
  }

  /** The user may have logged in on a page above this one. */
  override componentDidAppear(): void {
    this.setState({ authenticated: authenticator.currentAuthLevel.isHigherOrEqualTo(AuthLevel.L1) });
  }

  private readonly start = async (): Promise<void> => {
    if (this.asksForLogin && !(await this.logIn())) return;
    await this.goOn();
  };

  private async logIn(): Promise<boolean> {
    try {
      const result = await authenticator.authenticate(DefaultAuthFailureMessages, false);
      if (!result.isSuccessful()) return false;
      ProfileMaintenance.checkShowMaintenanceAtProfile();
      return true;
    } catch (error) {
      Logger.error('The login of the onboarding page could not be completed', error);
      return false;
    }
  }

  private async goOn(): Promise<void> {
    const navigationCallback = this.props.route.params?.navigationCallback;
    this.setState({ disabled: true });
    try {
      // Reads the store and uses the root navigation: the login has just changed the profile, and may have removed this
      // page. So its props are outdated.
      if (userProfileSelectors.getAgeGroup(store.getState()) === AgeGroup.SENIOR) {
        resetToRoute('CommonStack', { screen: 'languageSelectionPage', params: { navigationCallback } });
      } else {
        await finishOnboarding(navigationCallback);
      }
    } catch (error) {
      Logger.error('Unable to navigate to next page in onboarding: ', error);
      this.setState({ disabled: false });
    }
  }

  override render() {
    const { theme } = this.props;
    const { disabled, authenticated } = this.state;
    const { Light_5 } = ThemeSelector.getThemeAttributes(theme).colors.ColorGroup;
    return (
      <View style={[styles.page, { backgroundColor: Light_5 }]}>
        <FocusAwareStatusBar barStyle="dark-content" />
        <View style={styles.backdrop}>
          <Image source={background} style={styles.background} />
        </View>
        <SafeAreaView style={styles.content}>
          <View style={styles.carousel}>
            <OnboardingCarousel theme={theme} />
          </View>
          <View style={styles.footer}>
            {this.asksForLogin && !authenticated && (
              <Text.Body theme={theme} style={styles.loginLabel}>
                {'Log in with Auvent\n to set up your profile instantly.'}
              </Text.Body>
            )}
            <BlockButton theme={theme} title="Let's get started" disabled={disabled} onPress={this.start} />
          </View>
        </SafeAreaView>
      </View>
    );
  }
}

/** Welcomes users before they get to the main tabs. */
export function OnboardingPage(props: OnboardingPageProps) {
  return <Onboarding {...props} theme={useAppSelector(getTheme)} />;
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  // Clips the hills here: if the page did it, browsers could scroll the page down to where the hills end.
  backdrop: { ...StyleSheet.absoluteFill, overflow: 'hidden', pointerEvents: 'none' },
  // The hills extend beyond the end of the page on every phone.
  background: { position: 'absolute', top: '60%', left: 0, width: '100%', height: undefined, aspectRatio: 430 / 480 },
  content: { flex: 1, paddingHorizontal: 20 },
  carousel: { flex: 1, justifyContent: 'center' },
  footer: { paddingBottom: 20 },
  loginLabel: { textAlign: 'center', marginBottom: 12 },
});
