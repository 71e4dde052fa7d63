import { type ReactElement, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { isShowEmptyBackgroundLogoSelector } from '@/auth/biometric-auth-slice';
import { useSetBioAuthValidityListeners, useSetPrivacyOverlayListeners } from '@/auth/biometric-listeners';
import { PrivacyOverlayScreen } from '@/auth/privacy-overlay-screen';
import { commonSelectors } from '@/base/common-slice';
import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { startPageSelectors } from '@/base/start-page-slice';
import { DevMenuOverlay } from '@/dev-menu/dev-menu-overlay';
import { showDevMenu } from '@/dev-menu/dev-menu-slice';
import { FailedPage } from '@/error-pages/page-boundary';
import { BottomNavAnnouncementOverlay } from '@/feature-announcement/bottom-nav-announcement-overlay';
import { useSetBlackListedAnimatedPhone } from '@/navigation/helpers/animation-blacklist';
import { ExternalUrlRedirectionModalScreen } from '@/navigation/helpers/external-url-redirection-modal-screen';
import { GlobalModal } from '@/navigation/helpers/global-modal';
import { PushPermissionsOverlay } from '@/notifications/push-permissions-overlay';
import { setPageLanguage } from '@/platform/accessibility';
import { addBackHandler, BackKeyLayer } from '@/platform/back-button';
import { Coverable } from '@/platform/ui/coverable';
import { ErrorBoundary } from '@/shared/widgets/error-boundary';
import { LoadingModalScreen } from '@/shared/widgets/loading-modal-screen';
import { root } from './root-stack';
import { LottieSplashAnimation } from './splash-animation';

const RootStack = root.navModule.RootStack?.component ?? (() => null);

/** An overlay that fails to render is left out, and the rest of the app stays. */
const overlay = (contents: ReactElement) => <ErrorBoundary name="An overlay">{contents}</ErrorBoundary>;

/** For overlays that hide private data: when one can't be drawn, a white page stands in for it. */
const cover = (contents: ReactElement) => (
  <ErrorBoundary name="A cover" renderFailure={() => <View style={styles.blank} />}>
    {contents}
  </ErrorBoundary>
);

/** The root stack with its overlays. Each overlay lies above the ones before it. */
export function RootComponent() {
  useSetPrivacyOverlayListeners();
  useSetBioAuthValidityListeners();
  useSetBlackListedAnimatedPhone();
  const isSplashWanted = useAppSelector(startPageSelectors.animationDisplay);
  const isSplashOver = useAppSelector(startPageSelectors.animationFinish);
  const isLoading = useAppSelector(commonSelectors.loadingOverlay);
  const isBehindGate = useAppSelector(isShowEmptyBackgroundLogoSelector);
  const isRedirecting = useAppSelector(commonSelectors.externalUrlRedirectionModalSelector);
  const isPrivate = useAppSelector(commonSelectors.privacyOverlay);
  const isBelowModal = useAppSelector(commonSelectors.isGlobalModalShowing);
  const [isBelowAnnouncement, setBelowAnnouncement] = useState(false);
  const isCovered = isLoading || isBehindGate || isRedirecting || isPrivate;
  const language = useAppSelector(getLanguage);
  useEffect(() => setPageLanguage(language.toLowerCase()), [language]);
  useEffect(() => (isCovered ? addBackHandler(() => true, BackKeyLayer.COVER) : undefined), [isCovered]);
  return (
    <View style={styles.app}>
      <Coverable isCovered={isCovered}>
        <Coverable isCovered={isBelowModal}>
          <Coverable isCovered={isBelowAnnouncement}>
            <ErrorBoundary name="The navigators" renderFailure={(startAgain) => <FailedPage retry={startAgain} />}>
              <RootStack />
            </ErrorBoundary>
          </Coverable>
          {showDevMenu() && overlay(<DevMenuOverlay />)}
          {isSplashOver && overlay(<PushPermissionsOverlay />)}
          {isSplashOver && overlay(<BottomNavAnnouncementOverlay onToggle={setBelowAnnouncement} />)}
          {isSplashWanted && !isSplashOver && overlay(<LottieSplashAnimation />)}
        </Coverable>
        <GlobalModal />
      </Coverable>
      {isLoading && overlay(<LoadingModalScreen />)}
      {isBehindGate && cover(<PrivacyOverlayScreen testId="biometric-auth-bg-overlay" />)}
      {isRedirecting && overlay(<ExternalUrlRedirectionModalScreen />)}
      {isPrivate && cover(<PrivacyOverlayScreen />)}
    </View>
  );
}

const styles = StyleSheet.create({
  app: { flex: 1 },
  blank: { ...StyleSheet.absoluteFill, backgroundColor: 'white' },
});
