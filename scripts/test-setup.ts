import { afterEach } from 'vitest';

// Only tests of the app have a page.
if (typeof document !== 'undefined') {
  // Icon fonts ask for it.
  globalThis.CSSFontFaceRule ??= class {} as typeof CSSFontFaceRule;

  afterEach(async () => {
    if (document.body.hasChildNodes()) (await import('@testing-library/react')).cleanup();
  });
}
