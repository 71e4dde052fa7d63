import type { UncaughtErrorHandler } from './host';

export { afterInteractions, beginTransition } from './transitions';

export function restartApp(): void {
  window.location.reload();
}

export function hideSplash(): void {}

/** No-op: a browser mounts the app only once. */
export function restartIfMountedAgain(): void {}

/** While the browser loads the app, it shows an empty page that looks like the app's first one. */
export function msInView(): number {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit ? performance.now() - visit.domInteractive : 0;
}

let uncaughtErrorHandler: UncaughtErrorHandler | undefined;

export function onUncaughtError(handler: UncaughtErrorHandler): void {
  if (!uncaughtErrorHandler) {
    // Events without an error are the browser's own warnings, such as the one about skipped resize notifications.
    window.addEventListener('error', ({ error }) => error != null && uncaughtErrorHandler?.(error, true));
  }
  uncaughtErrorHandler = handler;
}

export function silenceDevelopmentWarnings(): void {}
