import type { UncaughtErrorHandler } from './host';

export { afterInteractions, beginTransition } from './transitions';

export function restartApp(): void {
  window.location.reload();
}

export function hideSplash(): void {}

/** The browser shows an empty page, which looks like the app's first one, while it loads the app. */
export function msInView(): number {
  const [visit] = performance.getEntriesByType('navigation') as PerformanceNavigationTiming[];
  return visit ? performance.now() - visit.domInteractive : 0;
}

let uncaughtErrorHandler: UncaughtErrorHandler | undefined;

export function onUncaughtError(handler: UncaughtErrorHandler): void {
  if (!uncaughtErrorHandler) {
    // Events without an error are the browser's own remarks, such as one on skipped size notifications.
    window.addEventListener('error', ({ error }) => error != null && uncaughtErrorHandler?.(error, true));
  }
  uncaughtErrorHandler = handler;
}

export function silenceDevelopmentWarnings(): void {}
