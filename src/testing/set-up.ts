import pageConsole from 'node:console';
import type { DetachedWindowAPI } from 'happy-dom';
import { afterEach, vi } from 'vitest';

declare global {
  interface Window {
    happyDOM: DetachedWindowAPI;
  }
}

/** Slow machines may need a long time until a condition is met. */
const PATIENCE_MS = 30_000;
const { waitFor } = vi;
vi.waitFor = (check, options = PATIENCE_MS) => waitFor(check, options);

// Only tests of the app itself have a DOM.
if (typeof document !== 'undefined') {
  // The icon fonts need this class, which the DOM of the tests lacks.
  globalThis.CSSFontFaceRule ??= class {} as typeof CSSFontFaceRule;

  // Without a layout, this element has no size, and `useWindowDimensions` takes the window's size from here.
  Object.defineProperties(document.documentElement, {
    clientWidth: { get: () => window.innerWidth },
    clientHeight: { get: () => window.innerHeight },
  });

  // Requests that a test doesn't answer fail, instead of reaching the network.
  const refuse = () => Promise.reject(new TypeError('Tests have no network'));
  window.happyDOM.settings.fetch.interceptor = { beforeAsyncRequest: refuse };

  // Sends the page's errors to the test's log, which is printed only if the test fails.
  if (pageConsole !== console) pageConsole.error = (...given: unknown[]) => console.error(...given);

  afterEach(async () => {
    if (document.body.hasChildNodes()) (await import('@testing-library/react')).cleanup();
  });
}
