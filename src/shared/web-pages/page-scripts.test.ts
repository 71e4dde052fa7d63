import { expect, it, vi } from 'vitest';
import { observerScript } from './page-scripts';

it('observes a page only once, although Android runs the script again at every jump within it', () => {
  const postMessage = vi.fn();
  Object.assign(window, { ReactNativeWebView: { postMessage } });
  for (const _ of ['load', 'jump', 'jump']) Reflect.get(window, 'eval')(observerScript);
  postMessage.mockClear();
  window.history.pushState(null, '', '/step/2');
  expect(postMessage.mock.calls).toEqual([[expect.stringMatching(/^navStateChange:.*\/step\/2"/)]]);
});
