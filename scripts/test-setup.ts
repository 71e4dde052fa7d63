import { afterEach } from 'vitest';

// jsdom lacks it, and lists and measured views ask for it.
globalThis.ResizeObserver ??= class {
  observe() {}
  unobserve() {}
  disconnect() {}
};

afterEach(async () => {
  if (document.body.hasChildNodes()) (await import('@testing-library/react')).cleanup();
});
