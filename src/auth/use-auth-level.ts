import { useCallback, useEffect, useEffectEvent, useId, useSyncExternalStore } from 'react';
import type { AuthLevel } from './auth-level';
import { authenticator } from './authenticator';
import type { TEMP_SUBSCRIPTION_KEYS } from './subscription-keys';

const currentLevel = () => authenticator.currentAuthLevel;

/**
 * Returns the current auth level, and renders the component again when it changes. By default, each component subscribes
 * with a key of its own. With `ownKey`, only the component that was mounted last gets the changes.
 */
export function useAuthLevel(ownKey?: TEMP_SUBSCRIPTION_KEYS): AuthLevel {
  const id = useId();
  const key = ownKey ?? id;
  const follow = useCallback(
    (onChange: () => void) => {
      authenticator.subscribeToAuthLevel(key, onChange);
      return () => authenticator.unsubscribeFromAuthLevel(key);
    },
    [key],
  );
  return useSyncExternalStore(follow, currentLevel);
}

/** Calls `onChange` with each new auth level while the component is mounted and `isOn` is true. */
export function useAuthLevelChange(
  key: TEMP_SUBSCRIPTION_KEYS,
  onChange: (level: AuthLevel) => unknown,
  isOn = true,
): void {
  const tell = useEffectEvent(onChange);
  useEffect(() => {
    if (!isOn) return undefined;
    authenticator.subscribeToAuthLevel(key, (level) => tell(level));
    return () => authenticator.unsubscribeFromAuthLevel(key);
  }, [key, isOn]);
}
