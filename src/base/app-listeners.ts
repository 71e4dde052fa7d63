import type { AppStateListener, AppStateName } from '@/platform/app-state';

const isAway = (state: AppStateName | undefined) => state === 'background' || state === 'inactive';

/** Listener for `qelAppState`. Keep it to remove that same listener again. */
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
