import { useCallback, useEffect, useEffectEvent, useId, useSyncExternalStore } from 'react';
import type { AuthLevel } from './auth-level';
import { authenticator } from './authenticator';
import type { TEMP_SUBSCRIPTION_KEYS } from './subscription-keys';

const currentLevel = () => authenticator.currentAuthLevel;

/** Each key holds one callback. If another component already uses `ownKey`, this one subscribes with its `id`. */
function subscribe(id: string, ownKey: TEMP_SUBSCRIPTION_KEYS | undefined, callback: (level: AuthLevel) => unknown) {
  const key = ownKey && !authenticator.authLevelSubscribers.has(ownKey) ? ownKey : id;
  authenticator.subscribeToAuthLevel(key, callback);
  return () => authenticator.unsubscribeFromAuthLevel(key);
}

/** Returns the current auth level, and renders the component again when it changes. */
export function useAuthLevel(ownKey?: TEMP_SUBSCRIPTION_KEYS): AuthLevel {
  const id = useId();
  const follow = useCallback((onChange: () => void) => subscribe(id, ownKey, onChange), [id, ownKey]);
  return useSyncExternalStore(follow, currentLevel);
}

/** Calls `onChange` with each new auth level while the component is mounted and `isOn` is true. */
export function useAuthLevelChange(
  key: TEMP_SUBSCRIPTION_KEYS,
  onChange: (level: AuthLevel) => unknown,
  isOn = true,
): void {
  const id = useId();
  const tell = useEffectEvent(onChange);
  useEffect(() => (isOn ? subscribe(id, key, (level) => tell(level)) : undefined), [id, key, isOn]);
}
