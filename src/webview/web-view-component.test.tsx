import { fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AuthEvent, AuthEventManager } from '@/auth/auth-events';
import * as rootRoutes from '@/base/root-routes';
import { TestFrame } from '@/navigation/helpers/testing/test-frame';
import * as cookies from '@/platform/cookies';
import { setOs } from '@/platform/device.web';
import type { WebViewNavigation } from '@/platform/web-view';
import { answerRequests } from '@/shared/testing/answer-requests';
import { pageTexts } from './page-titles';
import { syncSession } from './session-sync';
import { createWebView, visit } from './testing/web-view';
import { needsMultipleWindows, WebViewComponent } from './web-view-component';
import type { WebViewComponentProps } from './web-view-types';

vi.mock('@/base/root-routes', async (original) => ({ ...(await original<object>()), navigateBack: vi.fn() }));

afterEach(() => setOs('android'));

const [A, B, C, D] = ['https://a.es/', 'https://b.es/', 'https://c.es/', 'https://d.es/'] as const;
const LOGIN = 'http://localhost:3008/auth-forwarder/api/auth-user/consent/v2?consentType=BASIC';
const event = (url: string, more: Partial<WebViewNavigation> = {}): WebViewNavigation => ({
  url,
  title: '',
  loading: false,
  canGoBack: false,
  canGoForward: false,
  ...more,
});

it.each([
  ['a new page after two steps back takes the place of those ahead', [A, B, C], 'bbn', [A, D], 1, true, false],
  ['steps end at both ends', [A, B], 'bbbf', [A, B], 1, true, false],
  ['a step forward', [A, B, C], 'bbf', [A, B, C], 1, true, true],
  ['the login page is no step of its own', [A, B, LOGIN], 'b', [A, B, LOGIN], 0, false, true],
  ['nor below the first page', [A, LOGIN], 'bb', [A, LOGIN], 0, false, true],
])('%s', (_, pages, steps, history, index, canGoBack, canGoForward) => {
  const getNavState = vi.fn();
  const { view } = createWebView({ getNavState });
  visit(view, ...pages);
  for (const step of steps) {
    if (step === 'b') view.onToolbarBackHandler();
    else if (step === 'f') view.onToolbarForwardHandler();
    else visit(view, D);
  }
  expect([view.history, view.currentHistoryIndex]).toEqual([history, index]);
  expect(getNavState).toHaveBeenLastCalledWith({ canGoBack, canGoForward, linkOutUrl: history[index] });
});

it('says once that there is no way back when a page asks for it, and never offers steps when they are off', () => {
  const { view } = createWebView();
  visit(view, A);
  view.manualDisableCanGoBack = true;
  visit(view, B);
  expect(view.state.canGoBack).toBe(false);
  view.setNavigationState();
  expect(view.state.canGoBack).toBe(true);

  const { view: fixed } = createWebView({ disableNavigation: true });
  visit(fixed, A, B, C);
  fixed.onToolbarBackHandler();
  expect([fixed.state.canGoBack, fixed.state.canGoForward]).toEqual([false, false]);
});

it.each([
  ['https://h.es/a', 'http://h.es/a/', true],
  ['https://h.es/a', 'https://h.es/a#', true],
  ['https://h.es/a', 'https://h.es/a/#', false],
  ['https://h.es/a', 'https://h.es/b', false],
])('%s and %s are one entry: %s', (one, other, isOne) => {
  const { view } = createWebView();
  expect(view.isUrlLastSaved(one)).toBe(false);
  visit(view, one);
  expect(view.isUrlLastSaved(other)).toBe(isOne);
});

it.each([
  ['Services | Portal', 'http://localhost:3008/x', { title: 'Services', subtitle: 'localhost' }],
  ['| Portal', 'http://localhost:3008/x', { title: '', subtitle: 'localhost' }],
  ['Services | Portal', 'https://a.es/x', { title: 'Services | Portal', subtitle: 'a.es' }],
  ['http://a.es', 'https://a.es/x', { title: 'a.es' }],
  ['', '', undefined],
])('the page "%s" of %s is shown as %o', (title, url, texts) => {
  expect(pageTexts(title, url, true)).toEqual(texts);
});

it.each([
  ['Mozilla Chrome/83.0.4103.105 Mobile', true],
  ['Mozilla Chrome/83.0.4103.106 Mobile', false],
  ['Mozilla Chrome/84.0.1 Mobile', false],
  ['Mozilla Chrome/9.9.9999.999 Mobile', true],
  ['Mozilla', true],
])('%s needs several windows: %s', (userAgent, isNeeded) => {
  expect(needsMultipleWindows(userAgent)).toBe(isNeeded);
});

it('reports a login once, on the first page after the callback page, and a logout when the session is gone', async () => {
  const heard: unknown[] = [];
  const stop = [
    AuthEventManager.eventEmitter.addListener(AuthEvent.AuthSuccess, ({ authResult, ...payload }, onDone) => {
      heard.push([authResult.token?.value, authResult.concurrentLogin, payload]);
      onDone?.();
    }),
    AuthEventManager.eventEmitter.addListener(AuthEvent.Logout, () => heard.push('logout')),
  ];
  const onLoginSuccess = vi.fn();
  const { view } = createWebView({ onLoginSuccess });
  let isDown = true;
  answerRequests(() => {
    if (isDown) throw new Error('offline');
    return { data: { qelUserId: 'u1', authLevel: 2 } };
  });
  const put = (name: string, value: string) => cookies.set({ domain: 'localhost', name, value });
  await put('QELToken', 't1');
  await put('is-concurrent-session', 'true');
  view.shouldUpdateAuth = true;

  await syncSession(view, 'http://localhost:3008/auvent/callback?code=1');
  // The level could not be asked for, but the login is still awaited.
  isDown = false;
  await syncSession(view, 'http://localhost:3008/auvent/callback?code=1');
  expect(heard).toEqual([]);
  await Promise.all([syncSession(view, A), syncSession(view, A)]);
  await syncSession(view, B);
  expect(heard).toEqual([['t1', true, { qelUserId: 'u1', withConsent: false }]]);
  expect(onLoginSuccess).toHaveBeenCalledOnce();

  await cookies.remove('localhost', 'QELToken');
  await syncSession(view, A);
  await syncSession(view, B);
  expect(heard.slice(1)).toEqual(['logout']);
  for (const remove of stop) remove();
});

const open = (props: Partial<WebViewComponentProps>) =>
  render(<WebViewComponent url="http://localhost:3008/x" {...props} />, { wrapper: TestFrame });

it('shows a toolbar with what is possible', async () => {
  open({ showToolBar: true, canLinkOut: true });
  const states = (await screen.findAllByRole('button')).map((it) => it.getAttribute('aria-disabled'));
  expect(states).toEqual(['true', 'true', null, null]);
});

it('leaves the back key alone once it has gone', async () => {
  const backHandler = vi.fn();
  const { unmount } = open({ backHandler });
  fireEvent.keyUp(document.body, { key: 'Escape' });
  await waitFor(() => expect(backHandler).toHaveBeenCalledOnce());
  expect(rootRoutes.navigateBack).toHaveBeenCalledOnce();
  unmount();
  fireEvent.keyUp(document.body, { key: 'Escape' });
  expect(backHandler).toHaveBeenCalledOnce();
});

it('never loads a script as a page', () => {
  const { container } = open({ url: 'JavaScript:alert(1)' });
  expect(container.querySelector('iframe')?.getAttribute('src')).toBeNull();
});

it('closes only once when a page has asked for it during its load', () => {
  const { view } = createWebView();
  const close = vi.spyOn(view, 'close').mockReturnValue();
  view.manualDismiss = true;
  view.onLoadEnd(event(A));
  view.onLoadEnd(event(B));
  expect(close).toHaveBeenCalledOnce();
});
