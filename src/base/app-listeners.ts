import { type AppStateListener, type AppStateName, qelAppState } from '@/platform/app-state';
import type { Unsubscribe } from '@/platform/types';

const isAway = (state: AppStateName | undefined) => state === 'background' || state === 'inactive';

/** Creates a listener for `followAppState`. */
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

/** Adds the listeners. Returns a function that removes them, so that an effect can return it as its cleanup. */
export function followAppState(...listeners: AppStateListener[]): Unsubscribe {
  for (const listener of listeners) qelAppState.addChangeEventListener(listener);
  return () => {
    for (const listener of listeners) qelAppState.removeChangeEventListener(listener);
  };
}

/**
 * Creates a listener for `reachability`. Runs `fn` on every report that the internet is reachable, not
 * only on a change.
 */
export const onConnectionUp =
  (fn: () => unknown) =>
  (report: { readonly isInternetReachable?: boolean | null }): void => {
    if (report.isInternetReachable === true) fn();
  };

/**
 * Like `onConnectionUp`, but ignores the first known state. Every new subscriber gets that one, so it doesn't mean that
 * the connection has come back.
 */
export function onConnectionReturn(fn: () => unknown): ReturnType<typeof onConnectionUp> {
  let isStateKnown = false;
  const onReport = onConnectionUp(fn);
  return (report) => {
    if (isStateKnown) onReport(report);
    else isStateKnown = typeof report.isInternetReachable === 'boolean';
  };
}
