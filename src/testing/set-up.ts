import pageConsole from 'node:console';
import type { DetachedWindowAPI } from 'happy-dom';
import { afterEach, vi } from 'vitest';

declare global {
  interface Window {
    happyDOM: DetachedWindowAPI;
  }
}

/** What a test waits for may take a while on a busy machine. */
const PATIENCE_MS = 30_000;
const { waitFor } = vi;
vi.waitFor = (check, options = PATIENCE_MS) => waitFor(check, options);

// Only tests of the app have a page.
if (typeof document !== 'undefined') {
  // Icon fonts ask for it.
  globalThis.CSSFontFaceRule ??= class {} as typeof CSSFontFaceRule;

  // What no test answers reaches nobody.
  const refuse = () => Promise.reject(new TypeError('Tests have no network'));
  window.happyDOM.settings.fetch.interceptor = { beforeAsyncRequest: refuse };

  // What the page complains about belongs to the test's log, which shows only when the test fails.
  if (pageConsole !== console) pageConsole.error = (...given: unknown[]) => console.error(...given);

  afterEach(async () => {
    if (document.body.hasChildNodes()) (await import('@testing-library/react')).cleanup();
  });
}
