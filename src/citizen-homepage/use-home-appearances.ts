import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useRef, useState } from 'react';
import { attempt } from '@/base/attempt';
import { useAppSelector } from '@/base/hooks';
import { getAnimationFinishState } from '@/base/start-page-slice';
import { store } from '@/base/store';
import { updatePreferences } from '@/profile/preferences/preference-sync';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { connections } from './home-connections';
import { checkInboxRedirect } from './inbox-redirect';

/** What the content of several sections follows from. */
function userChoices(): string {
  const { interests, parentingMoments, language } = userProfileSelectors.getUserProfile(store.getState());
  return JSON.stringify([[...interests].sort(), [...parentingMoments].sort(), language]);
}

export const useIsSplashOver = (): boolean => useAppSelector(getAnimationFinishState);

/** What happens each time that the page comes into view. */
export function useHomeAppearances() {
  const [appearances, setAppearances] = useState(0);
  const [resetContent, setResetContent] = useState(0);
  const shownChoices = useRef(userChoices());
  const isRedirectSettled = useRef(false);
  const isSplashOver = useIsSplashOver();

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
        setAppearances((count) => count + 1);
      });
    }, []),
  );

  useEffect(() => {
    if (appearances > 0 && isSplashOver) void attempt('Asking for notifications', connections.askForNotifications);
  }, [appearances, isSplashOver]);

  return { hasAppeared: appearances > 0, resetContent, isSplashOver };
}
