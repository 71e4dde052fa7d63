import { Logger } from '@/base/logger';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { store } from '@/base/store';
import { os } from '@/platform/device';
import { toggleEmptyBackgroundLogo } from './biometric-auth-slice';
import { PrivacyOverlayScreen } from './privacy-overlay-screen';

const ROUTE = 'biometricAuthBackgroundModal';
const ANDROID_HIDE_DELAY_MS = 100;

let hiding: ReturnType<typeof setTimeout> | undefined;

/** Hides a protected page: `show` covers all screens, `showModal` opens a cover as a screen below a login. */
export class BiometricAuthBackgroundOverlay {
  static show(): void {
    Logger.debug('Showing empty background overlay');
    clearTimeout(hiding);
    store.dispatch(toggleEmptyBackgroundLogo(true));
  }

  static hide(): void {
    Logger.debug('Hiding empty background overlay');
    clearTimeout(hiding);
    const hide = () => store.dispatch(toggleEmptyBackgroundLogo(false));
    if (os === 'android') hiding = setTimeout(hide, ANDROID_HIDE_DELAY_MS);
    else hide();
  }

  static showModal(): void {
    Logger.debug('Showing empty background modal');
    rootNavigation().navigate(ROUTE, {
      modalContents: <PrivacyOverlayScreen testId="biometric-auth-bg-overlay" />,
      screenName: ROUTE,
    });
  }

  static dismissModal(): void {
    if (navigationRef.isReady() && rootNavigation().getRoute()?.name === ROUTE) rootNavigation().goBack();
  }
}
