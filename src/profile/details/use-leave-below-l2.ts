import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import type { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { navigateToRoute } from '@/base/root-routes';

/**
 * Opens the account page instead of this one when the session ends. If this page isn't in view then, that happens when
 * the user returns to it. A page that was opened without a session stays open, which testers need.
 */
export function useLeaveBelowL2(subscription: TEMP_SUBSCRIPTION_KEYS): void {
  const hadSession = useRef(authenticator.currentAuthLevel === AuthLevel.L2).current;
  useFocusEffect(
    useCallback(() => {
      const follow = (level: AuthLevel) => {
        if (level !== AuthLevel.L2) navigateToRoute('accountPage');
      };
      authenticator.subscribeToAuthLevel(subscription, follow);
      if (hadSession) follow(authenticator.currentAuthLevel);
      return () => authenticator.unsubscribeFromAuthLevel(subscription);
    }, [subscription, hadSession]),
  );
}
