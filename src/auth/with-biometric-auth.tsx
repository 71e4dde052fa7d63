import { NavigationContext, useIsFocused } from '@react-navigation/native';
import { type ComponentType, useContext, useEffect, useRef } from 'react';
import { followAppState, onAppBackground } from '@/base/app-listeners';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import { biometricAuth } from './biometric-auth';
import { BiometricAuthBackgroundOverlay } from './biometric-auth-background-overlay';
import { appInactiveStartTimeMsSelector, isBioAuthValidSelector, setIsBioAuthValid } from './biometric-auth-slice';

const openAccountPage = () => navigateToRoute('accountPage');

function useBiometricGate(): void {
  const dispatch = useAppDispatch();
  const isBioAuthValid = useAppSelector(isBioAuthValidSelector);
  const isAway = useAppSelector(appInactiveStartTimeMsSelector) !== null;
  const isFocused = useIsFocused();
  const focus = useRef(isFocused);
  focus.current = isFocused;
  const navigation = useContext(NavigationContext);
  /** Set as soon as the screen closes: it stays mounted during the closing animation. */
  const isClosed = useRef(false);

  useEffect(
    () =>
      navigation?.addListener('beforeRemove', () => {
        isClosed.current = true;
      }),
    [navigation],
  );

  useEffect(() => {
    const coverPage = () => {
      if (focus.current && !biometricAuth.isAuthenticating) BiometricAuthBackgroundOverlay.show();
    };
    const stop = followAppState(onAppBackground(coverPage));
    return () => {
      stop();
      // A notification or a link may close the page before the app is in the foreground again.
      if (!biometricAuth.isAuthenticating) BiometricAuthBackgroundOverlay.hide();
    };
  }, []);

  useEffect(() => {
    if (isBioAuthValid || isClosed.current) return;
    BiometricAuthBackgroundOverlay.show();
    void biometricAuth.authenticate({
      successCallback: () => dispatch(setIsBioAuthValid(true)),
      cancelCallback: openAccountPage,
      errorPageOnBackCallback: openAccountPage,
    });
  }, [isBioAuthValid, dispatch]);

  useEffect(() => {
    if (isBioAuthValid && !isAway) BiometricAuthBackgroundOverlay.hide();
  }, [isBioAuthValid, isAway]);
}

/** Keeps a screen covered until the user has unlocked it with a fingerprint, face or PIN. */
export function withBiometricAuth<P extends object>(Component: ComponentType<P>): ComponentType<P> {
  function Gated(props: P) {
    useBiometricGate();
    return <Component {...props} />;
  }
  return function BiometricAuthScreen(props: P) {
    return biometricAuth.isBypassBioAuth ? <Component {...props} /> : <Gated {...props} />;
  };
}
