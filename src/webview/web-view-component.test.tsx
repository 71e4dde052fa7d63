import { act, fireEvent, render, screen, waitFor } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { AuthEvent, AuthEventManager } from '@/auth/auth-events';
import { authenticator } from '@/auth/authenticator';
import * as rootRoutes from '@/base/root-routes';
import * as cookies from '@/platform/cookies';
import { setOs } from '@/platform/device.web';
import { answerRequests } from '@/testing/answer-requests';
import { TestFrame } from '@/testing/test-frame';
import { openWebView } from '@/testing/web-view';
import { PageHistory } from './page-history';
import { PageSession } from './page-session';
import { pageTexts } from './page-titles';
import { needsMultipleWindows, WebViewComponent } from './web-view-component';
import type { WebViewComponentProps } from './web-view-types';

vi.mock('@/base/root-routes', async (original) => ({ ...(await original<object>()), navigateBack: vi.fn() }));
// The real authenticator would react to the events of these tests.
vi.mock('@/auth/authenticator', () => ({ authenticator: { userGeneration: 0 } }));

afterEach(() => {
  vi.restoreAllMocks();
  setOs('android');
});

const [A, B, C, D] = ['https://a.es/', 'https://b.es/', 'https://c.es/', 'https://d.es/'] as const;
const LOGIN = 'http://localhost:3008/auth-forwarder/api/auth-user/consent/v2?consentType=BASIC';

it.each([
  ['a new page after two steps back replaces the pages ahead', [A, B, C], 'bbn', D, true, false],
  ['steps stop at the first and the last page', [A, B], 'bbbf', B, true, false],
  ['a step forward', [A, B, C], 'bbf', B, true, true],
  ['a back button of the page itself', [A, B, A, C], 'p', A, true, true],
  ['a step back skips the login page', [A, B, LOGIN], 'b', A, false, true],
  ['steps back over the login page stop at the first page', [A, LOGIN], 'bb', A, false, true],
])('%s', async (_, pages, steps, linkOutUrl, canGoBack, canGoForward) => {
  const getNavState = vi.fn();
  const { view, visit, changeAddress } = await openWebView({ getNavState });
  await visit(...pages);
  for (const step of steps) {
    if (step === 'n') await visit(D);
    else if (step === 'p') await changeAddress(pages.at(-2) ?? '', { canGoForward: true });
    else act(step === 'b' ? view.onToolbarBackHandler : view.onToolbarForwardHandler);
  }
  expect(getNavState).toHaveBeenLastCalledWith({ canGoBack, canGoForward, linkOutUrl });
});

it('offers no way back to an address that the first page has replaced by another', async () => {
  const { view, visit, changeAddress } = await openWebView();
  await visit(A);
  await changeAddress(D, { isFirstPage: true });
  expect(view.state).toMatchObject({ canGoBack: false, linkOutUrl: D });
});

it('disables the back button once if a page asks for it, and always with `disableNavigation`', async () => {
  const { view, visit, post } = await openWebView();
  await visit(A);
  await post('disableWebviewCanGoBack', A);
  await visit(B);
  expect(view.state.canGoBack).toBe(false);
  await visit(C);
  expect(view.state.canGoBack).toBe(true);

  const fixed = await openWebView({ disableNavigation: true });
  await fixed.visit(A, B, C);
  act(fixed.view.onToolbarBackHandler);
  expect([fixed.view.state.canGoBack, fixed.view.state.canGoForward]).toEqual([false, false]);
});

it.each([
  ['https://h.es/a', 'http://h.es/a/', true],
  ['https://h.es/a', 'https://h.es/a#', true],
  ['https://h.es/a', 'https://h.es/a/#', false],
  ['https://h.es/a', 'https://h.es/b', false],
])('%s and %s are the same history entry: %s', (one, other, isOne) => {
  const history = new PageHistory();
  expect(history.isUrlLastSaved(one)).toBe(false);
  history.saveUrl(one);
  expect(history.isUrlLastSaved(other)).toBe(isOne);
});

// A script changes the page's address. Android reports that before the page posts it, browsers report it after the
// post, and iOS reports the end of a load.
it.each([[['report', 'post']], [['post', 'report']], [['post', 'end']]])(
  'reports an address that changes without a load only once: by %s',
  async (ways) => {
    const onLoadEnd = vi.fn();
    const { view, visit, changeAddress, endLoad, post } = await openWebView({ onLoadEnd });
    await visit(A);
    expect(onLoadEnd.mock.calls).toEqual([[A]]);
    const address = `${A}step/2`;
    for (const way of ways) {
      if (way === 'report') await changeAddress(address);
      else if (way === 'post') await post(`navStateChange:{"url":"${address}"}`, A);
      else await endLoad(address);
    }
    expect(onLoadEnd.mock.calls).toEqual([[A], [address]]);
    expect([view.state.canGoBack, view.state.loading]).toEqual([true, false]);

    // The same page again, this time by a load.
    await visit(address);
    expect(onLoadEnd.mock.calls.slice(2)).toEqual([[address]]);
  },
);

it.each([
  ['Services | Portal', 'http://localhost:3008/x', { title: 'Services', subtitle: 'localhost' }],
  ['| Portal', 'http://localhost:3008/x', { title: '', subtitle: 'localhost' }],
  ['Services | Portal', 'https://a.es/x', { title: 'Services | Portal', subtitle: 'a.es' }],
  ['http://a.es', 'https://a.es/x', { title: 'a.es' }],
  ['', '', undefined],
])('shows the title "%s" of %s as %o', (title, url, texts) => {
  expect(pageTexts(title, url, true)).toEqual(texts);
});

it.each([
  ['Mozilla Chrome/83.0.4103.105 Mobile', true],
  ['Mozilla Chrome/83.0.4103.106 Mobile', false],
  ['Mozilla Chrome/84.0.1 Mobile', false],
  ['Mozilla Chrome/9.9.9999.999 Mobile', true],
  ['Mozilla', true],
])('%s needs support for several windows: %s', (userAgent, isNeeded) => {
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
  const session = new PageSession(onLoginSuccess);
  let isDown = true;
  let logOut = async () => {};
  answerRequests(async () => {
    if (isDown) throw new Error('offline');
    await logOut();
    return { data: { qelUserId: 'u1', authLevel: 2 } };
  });
  const put = (name: string, value: string) => cookies.set({ domain: 'localhost', name, value });
  await put('QELToken', 't1');
  await put('is-concurrent-session', 'true');
  session.shouldUpdateAuth = true;

  await session.sync('http://localhost:3008/auvent/callback?code=1');
  // The level check has failed, but the login is still expected.
  isDown = false;
  await session.sync('http://localhost:3008/auvent/callback?code=1');
  expect(heard).toEqual([]);
  await Promise.all([session.sync(A), session.sync(A)]);
  await session.sync(B);
  expect(heard).toEqual([['t1', true, { qelUserId: 'u1', withConsent: false }]]);
  expect(onLoginSuccess).toHaveBeenCalledOnce();

  // The user logs out while the page checks the next login: first in the app, which deletes the token only later.
  const logOutInApp = async () => {
    authenticator.userGeneration += 1;
  };
  const logOutOnPage = () => cookies.remove('localhost', 'QELToken');
  for (logOut of [logOutInApp, logOutOnPage]) {
    await put('QELToken', 't2');
    session.shouldUpdateAuth = true;
    await session.sync(A);
    expect(heard).toHaveLength(1);
  }
  await session.sync(A);
  await session.sync(B);
  expect(heard.slice(1)).toEqual(['logout']);
  for (const remove of stop) remove();
});

const open = (props: Partial<WebViewComponentProps>) =>
  render(<WebViewComponent url="http://localhost:3008/x" {...props} />, { wrapper: TestFrame });

it('enables only the possible buttons of the toolbar', async () => {
  open({ showToolBar: true, canLinkOut: true });
  const states = (await screen.findAllByRole('button')).map((it) => it.getAttribute('aria-disabled'));
  expect(states).toEqual(['true', 'true', null, null]);
});

it('ignores the back key after it was unmounted', async () => {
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
