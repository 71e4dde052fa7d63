import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useRef } from 'react';
import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import type { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { navigateToRoute } from '@/base/root-routes';

/**
 * The page gives way to the account page when the session ends: at once while it is in view, else when it comes back into
 * view. Opened without a session, as testers do, it stays.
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
