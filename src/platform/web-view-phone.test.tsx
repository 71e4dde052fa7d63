import { render } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { setOs } from './device.web';

const native = vi.hoisted(() => ({ WebView: vi.fn() }));
vi.mock('react-native-webview', () => native);
vi.mock('expo-constants', () => ({ default: {} }));

// The extension is needed: without it, tests import `web-view.web.tsx`.
const { WebView } = await vi.importActual<typeof import('./web-view')>('./web-view.tsx');

afterEach(() => setOs('android'));

it.each([
  ['android', true, 1],
  // Android reports a page's own `history.pushState` like this, without an end of the load.
  ['android', false, 0],
  ['ios', false, 1],
] as const)('on %s, an event with "loading" %s starts %i loads', (system, loading, loads) => {
  setOs(system);
  const onLoadStart = vi.fn();
  native.WebView.mockImplementation(({ onLoadStart: report }) => {
    report({ nativeEvent: { url: 'https://a.es/2', title: '', loading, canGoBack: true, canGoForward: false } });
    return null;
  });
  render(<WebView source={{ uri: 'https://a.es/' }} onLoadStart={onLoadStart} />);
  expect(onLoadStart).toHaveBeenCalledTimes(loads);
});

it('takes a page that fails to load on Android for the second one, although it ends before it starts', () => {
  const onNavigationStateChange = vi.fn();
  const event = { url: 'https://a.es/', title: '', loading: false, canGoBack: false, canGoForward: false };
  native.WebView.mockImplementation(({ onLoadStart, onLoad }) => {
    onLoadStart({ nativeEvent: { ...event, loading: true } });
    onLoad({ nativeEvent: event });
    onLoad({ nativeEvent: { ...event, url: 'https://a.es/2' } });
    return null;
  });
  render(<WebView source={{ uri: 'https://a.es/' }} onNavigationStateChange={onNavigationStateChange} />);
  expect(onNavigationStateChange.mock.calls.map(([{ isFirstPage }]) => isFirstPage)).toEqual([true, true, false]);
});

it.each([
  ['backforward', false],
  // The page itself posts its new addresses, and replaces old ones.
  ['other', true],
] as const)('an iPhone reports a page that changes its address without a load: "%s"', (navigationType, loading) => {
  setOs('ios');
  const onNavigationStateChange = vi.fn();
  const event = { url: 'https://a.es/1', title: '', loading: false, canGoBack: false, canGoForward: true };
  native.WebView.mockImplementation(({ onLoad }) => {
    onLoad({ nativeEvent: { ...event, navigationType } });
    return null;
  });
  render(<WebView source={{ uri: 'https://a.es/' }} onNavigationStateChange={onNavigationStateChange} />);
  expect(onNavigationStateChange).toHaveBeenCalledExactlyOnceWith({ ...event, loading, isFirstPage: true });
});
