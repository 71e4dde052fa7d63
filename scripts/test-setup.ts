import { afterEach } from 'vitest';

// What jsdom lacks: measured views ask for the first, icon fonts for the second.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};
globalThis.CSSFontFaceRule ??= class {} as typeof CSSFontFaceRule;

afterEach(async () => {
  if (document.body.hasChildNodes()) (await import('@testing-library/react')).cleanup();
});
