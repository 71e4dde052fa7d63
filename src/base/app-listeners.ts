import { type AppStateListener, type AppStateName, qelAppState } from '@/platform/app-state';
import type { Unsubscribe } from '@/platform/types';

const isAway = (state: AppStateName | undefined) => state === 'background' || state === 'inactive';

/** Listener for `followAppState`. */
export const onAppForeground =
  (fn: () => unknown): AppStateListener =>
  (previous, next) => {
    if (next === 'active' && isAway(previous)) fn();
  };

export const onAppBackground =
  (fn: () => unknown): AppStateListener =>
  (previous, next) => {
    if (isAway(next) && (!previous || previous === 'active')) fn();
  };

/** Adds the listeners and returns their removal, as an effect needs it: `useEffect(() => followAppState(…), [])`. */
export function followAppState(...listeners: AppStateListener[]): Unsubscribe {
  for (const listener of listeners) qelAppState.addChangeEventListener(listener);
  return () => {
    for (const listener of listeners) qelAppState.removeChangeEventListener(listener);
  };
}

/** Listener for `reachability`. Runs `fn` on every report that the internet is reachable, not only on a change. */
export const onConnectionUp =
  (fn: () => unknown) =>
  (report: { readonly isInternetReachable?: boolean | null }): void => {
    if (report.isInternetReachable === true) fn();
  };

/**
 * The same, for what is up to date as it subscribes: a new subscription is first told the present state. Phones may not know
 * it at once.
 */
export function onConnectionReturn(fn: () => unknown): ReturnType<typeof onConnectionUp> {
  let isStateKnown = false;
  const onReport = onConnectionUp(fn);
  return (report) => {
    if (isStateKnown) onReport(report);
    else isStateKnown = typeof report.isInternetReachable === 'boolean';
  };
}
