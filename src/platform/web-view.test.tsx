import { render } from '@testing-library/react';
import { createRef } from 'react';
import { expect, test, vi } from 'vitest';
import { postingPage } from './posting-page';
import { WebView, type WebViewHandle } from './web-view';

const frameOf = (container: HTMLElement): HTMLIFrameElement => {
  const frame = container.querySelector('iframe');
  if (!frame) throw new Error('no frame');
  return frame;
};

const post = (data: unknown, source: Window | null, origin = 'https://other.example') =>
  window.dispatchEvent(new MessageEvent('message', { data, origin, source }));

test("accepts messages only from its own frame, with the sender's address from the browser", () => {
  const onMessage = vi.fn();
  const { container, unmount } = render(<WebView source={{ uri: '' }} onMessage={onMessage} />);
  const frame = frameOf(container);
  // The browser hides pages of other origins from the app.
  Object.defineProperty(frame, 'contentDocument', { value: null });

  post('back', window, window.location.origin);
  post({ url: 'https://kindora.es' }, frame.contentWindow);
  expect(onMessage).not.toHaveBeenCalled();

  post('openWebview{"url":"https://kindora.es"}', frame.contentWindow);
  expect(onMessage.mock.calls).toEqual([
    [{ data: 'openWebview{"url":"https://kindora.es"}', url: 'https://other.example' }],
  ]);

  const { contentWindow } = frame;
  unmount();
  post('back', contentWindow);
  expect(onMessage).toHaveBeenCalledTimes(1);
});

test("doesn't attribute a late message to the next page", () => {
  const onMessage = vi.fn();
  const { container } = render(<WebView source={{ uri: '' }} onMessage={onMessage} />);
  const frame = frameOf(container);
  // When the message arrives, the frame already shows a page of the app's own origin.
  Object.defineProperty(frame, 'contentDocument', { value: document });
  post('getCurrentPosition', frame.contentWindow);
  expect(onMessage).toHaveBeenCalledExactlyOnceWith({ data: 'getCurrentPosition', url: 'https://other.example' });
});

test.each(['javascript:alert(1)', ' JavaScript:alert(1)', 'java\nscript:alert(1)'])('never loads %j', (uri) => {
  const { container } = render(<WebView source={{ uri }} />);
  expect(frameOf(container).getAttribute('src')).toBeNull();
});

test('keeps foreign pages from replacing the app in the window', () => {
  const page = (uri: string) => <WebView source={{ uri }} />;
  const { container, rerender } = render(page('https://other.example/'));
  const frame = frameOf(container);
  expect(frame.getAttribute('sandbox')).toMatch(/^(?!.*top-navigation).*allow-scripts/);
  // Browsers show no PDF in a sandbox.
  rerender(page('/services/leaflet.pdf'));
  expect(frame.hasAttribute('sandbox')).toBe(false);
});

test('keeps its own history, and applies the load filter to each new source', () => {
  const [onNavigation, mayLoad] = [vi.fn(), vi.fn(({ url }: { url: string }) => !url.includes('blocked'))];
  const view = createRef<WebViewHandle>();
  const page = (uri: string) => (
    <WebView
      ref={view}
      source={{ uri }}
      onShouldStartLoadWithRequest={mayLoad}
      onNavigationStateChange={onNavigation}
    />
  );
  const { container, rerender } = render(page('https://one.example/'));
  const frame = frameOf(container);
  const replace = vi.fn();
  Object.defineProperty(frame, 'contentDocument', { value: null });
  Object.defineProperty(frame, 'contentWindow', { value: { location: { replace } } });
  expect(frame.src).toBe('https://one.example/');
  frame.dispatchEvent(new Event('load'));

  rerender(page('https://blocked.example/'));
  expect(replace).not.toHaveBeenCalled();
  rerender(page('https://two.example/'));
  frame.dispatchEvent(new Event('load'));
  expect(onNavigation).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: 'https://two.example/', canGoBack: true, canGoForward: false, loading: false }),
  );

  view.current?.goBack();
  frame.dispatchEvent(new Event('load'));
  expect(replace.mock.calls).toEqual([['https://two.example/'], ['https://one.example/']]);
  expect(onNavigation).toHaveBeenLastCalledWith(
    expect.objectContaining({ url: 'https://one.example/', canGoBack: false, canGoForward: true }),
  );
});

test('stops waiting for a page if the address belongs to a file that the browser saves', () => {
  vi.useFakeTimers();
  const onIdle = vi.fn();
  const page = (uri: string) => <WebView source={{ uri }} onIdle={onIdle} />;
  const { container, rerender } = render(page('https://one.example/'));
  const frame = frameOf(container);
  Object.defineProperty(frame, 'contentDocument', { value: null });
  Object.defineProperty(frame, 'contentWindow', { value: { location: { replace: () => {} } } });
  vi.advanceTimersByTime(60_000);
  // The first page may take longer: there is no other one to show instead.
  expect(onIdle).not.toHaveBeenCalled();
  frame.dispatchEvent(new Event('load'));
  rerender(page('https://one.example/forms.zip'));
  vi.advanceTimersByTime(60_000);
  vi.useRealTimers();
  expect(onIdle).toHaveBeenCalledOnce();
});

test('reports an error if the connection breaks while a page loads', () => {
  vi.useFakeTimers();
  const [onError, onLoadEnd, stop] = [vi.fn(), vi.fn(), vi.fn()];
  const { container } = render(<WebView source={{ uri: '/slow' }} onError={onError} onLoadEnd={onLoadEnd} />);
  const frame = frameOf(container);
  // The page has an address, but no event ever fires.
  const page = { location: { href: `${window.location.origin}/slow` }, readyState: 'loading' };
  Object.defineProperty(frame, 'contentDocument', { value: page });
  Object.defineProperty(frame, 'contentWindow', { value: { stop } });
  vi.advanceTimersByTime(60_000);
  vi.useRealTimers();
  expect([onError, onLoadEnd, stop].map((it) => it.mock.calls.length)).toEqual([1, 1, 1]);
});

test.each([
  ['https://a.es', 'https://a.es/forms/1?x=2', 'https://a.es/forms/1?x=2'],
  ['https://a.es/', 'https://a.es/forms/1', 'https://a.es/forms/1'],
  ['https://ads.example', 'https://a.es/forms/1', 'https://ads.example'],
  ['https://a.es', 'https://a.es.evil.example/', 'https://a.es'],
  ['https://a.es/frame', 'https://a.es/forms/1', 'https://a.es/frame'],
])('attributes a message from %s on the page %s to %s', (reported, current, expected) => {
  expect(postingPage(reported, current)).toBe(expected);
});
