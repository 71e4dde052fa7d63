import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef, useState } from 'react';
import { attempt } from '@/base/attempt';
import { useAppSelector } from '@/base/hooks';
import { getAnimationFinishState } from '@/base/start-page-slice';
import { store } from '@/base/store';
import { updatePreferences } from '@/profile/preferences/preference-sync';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { connections } from './home-connections';
import { checkInboxRedirect } from './inbox-redirect';

/** The preferences on which the contents of several sections depend. */
function userChoices(): string {
  const { interests, parentingMoments, language } = userProfileSelectors.getUserProfile(store.getState());
  return JSON.stringify([[...interests].sort(), [...parentingMoments].sort(), language]);
}

export const useIsSplashOver = (): boolean => useAppSelector(getAnimationFinishState);

/** Runs the callback when the splash animation has finished, or at once if it already has. */
function waitForAnimationFinish(callback: () => void): void {
  if (getAnimationFinishState()) {
    callback();
    return;
  }
  const stop = store.subscribe(() => {
    if (!getAnimationFinishState()) return;
    stop();
    callback();
  });
}

/**
 * Handles each appearance of the page. `isHomepageContentReset` is true once the first one has been handled.
 * `resetContent` changes if the user's preferences have changed meanwhile.
 */
export function useHomeAppearances() {
  const [isHomepageContentReset, setIsHomepageContentReset] = useState(false);
  const [resetContent, setResetContent] = useState(0);
  const shownChoices = useRef(userChoices());
  const isRedirectSettled = useRef(false);

  useFocusEffect(
    useCallback(() => {
      if (!isRedirectSettled.current) {
        isRedirectSettled.current = true;
        void attempt('The inbox redirect', checkInboxRedirect).then((isSettled) => {
          isRedirectSettled.current = isSettled !== false;
        });
      }
      void attempt('Sending the preferences', updatePreferences).then(() => {
        const choices = userChoices();
        if (choices !== shownChoices.current) setResetContent(Date.now());
        shownChoices.current = choices;
        setIsHomepageContentReset(true);
        waitForAnimationFinish(() => void attempt('Asking for notifications', connections.askForNotifications));
      });
    }, []),
  );

  return { isHomepageContentReset, resetContent };
}
