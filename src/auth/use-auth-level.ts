import { useCallback, useId, useSyncExternalStore } from 'react';
import type { AuthLevel } from './auth-level';
import { authenticator } from './authenticator';

const currentLevel = () => authenticator.currentAuthLevel;

export function useAuthLevel(): AuthLevel {
  const key = useId();
  const follow = useCallback(
    (onChange: () => void) => {
      authenticator.subscribeToAuthLevel(key, onChange);
      return () => authenticator.unsubscribeFromAuthLevel(key);
    },
    [key],
  );
  return useSyncExternalStore(follow, currentLevel);
}
