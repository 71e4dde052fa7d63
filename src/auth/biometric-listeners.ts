import { useEffect } from 'react';
import { followAppState, onAppBackground, onAppForeground } from '@/base/app-listeners';
import { togglePrivacyOverlay } from '@/base/common-slice';
import { store } from '@/base/store';
import { maskRevealedValues } from '@/navigation/helpers/biometric-timeout';
import { os } from '@/platform/device';
import { biometricAuth, isWithin } from './biometric-auth';
import {
  appInactiveStartTimeMsSelector,
  isBioAuthValidSelector,
  setAppInactiveStartTimeMs,
  setIsBioAuthValid,
} from './biometric-auth-slice';

/** Runs the callbacks while the component is mounted. Pass stable functions: a new one subscribes again. */
function useAppStateListeners(onForeground: () => void, onBackground: () => void, isOn = true): void {
  useEffect(
    () => (isOn ? followAppState(onAppForeground(onForeground), onAppBackground(onBackground)) : undefined),
    [onForeground, onBackground, isOn],
  );
}

const noteDeparture = () => {
  store.dispatch(setAppInactiveStartTimeMs(Date.now()));
};

function endValidityAfterLongAbsence(): void {
  const state = store.getState();
  const leftAt = appInactiveStartTimeMsSelector(state);
  if (leftAt === null) return;
  if (isBioAuthValidSelector(state) && !isWithin(biometricAuth.biometricInactiveTimeoutMs, leftAt)) {
    store.dispatch(setIsBioAuthValid(false));
    maskRevealedValues();
  }
  store.dispatch(setAppInactiveStartTimeMs(null));
}

/** Protected pages ask for a fingerprint or PIN again after a long stay in the background. */
export const useSetBioAuthValidityListeners = (): void =>
  useAppStateListeners(endValidityAfterLongAbsence, noteDeparture);

const showPrivacyOverlay = () => {
  store.dispatch(togglePrivacyOverlay(true));
};
const hidePrivacyOverlay = () => {
  store.dispatch(togglePrivacyOverlay(false));
};

/** Covers the app in the background: the app switcher of iOS shows a screenshot of it. */
export const useSetPrivacyOverlayListeners = (): void =>
  useAppStateListeners(hidePrivacyOverlay, showPrivacyOverlay, os === 'ios');
