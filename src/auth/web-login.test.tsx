import { act } from '@testing-library/react';
import { createElement } from 'react';
import { beforeEach, expect, it, vi } from 'vitest';
import { rootNavigation } from '@/base/navigation-ref';
import * as webViews from '@/navigation/helpers/navigate-to-web-view';
import { Token } from '@/shared/storage/token-storage';
import { openRoutes, renderScreen } from '@/testing/render-screen';
import { settled } from '@/testing/settled';
import { AuthEventManager } from './auth-events';
import { AuthLevel } from './auth-level';
import { AuthResult } from './auth-result';
import { Authenticator } from './authenticator';
import { connectAuthenticator } from './authenticator-connections';
import { AuventAuthenticationProvider } from './auvent-authentication-provider';
import { openWebLogin } from './web-login';

vi.mock('@/navigation/helpers/navigate-to-web-view', () => ({
  navigateToWebView: Object.assign(vi.fn(), { cancel: vi.fn() }),
}));

type Options = Parameters<typeof webViews.navigateToWebView>[2];
const onSuccess = vi.fn();
const onClosed = vi.fn();
const result = AuthResult.createSuccessResult(new Token('token'));
let reportLogin: (authResult: AuthResult) => unknown;

const openPage = (params: (options: Options) => object) =>
  vi.mocked(webViews.navigateToWebView).mockImplementation(async (_title, _url, options) => {
    reportLogin = options?.onLoginSuccess ?? (() => {});
    // Any screen of the test's navigator can stand in for the web page.
    act(() => rootNavigation().navigate('genericErrorPage', params(options)));
  });

beforeEach(async () => {
  vi.clearAllMocks();
  await renderScreen({}, 'appStart');
});

it.each([
  ['page', (options: Options) => ({ ...options })],
  ['modal', (options: Options) => ({ modalContents: createElement<webViews.WebViewOptions>(() => null, options) })],
])('ends when the %s with the login closes', async (_, params) => {
  openPage(params);
  await openWebLogin('https://a.es', onSuccess, onClosed);
  act(() => rootNavigation().navigate('noConnectionPage'));
  await settled();
  expect(onClosed).not.toHaveBeenCalled();
  act(() => rootNavigation().reset({ routes: [{ name: 'appStart' }] }));
  await settled();
  expect(onClosed).toHaveBeenCalledOnce();
  reportLogin(result);
  expect(onSuccess).not.toHaveBeenCalled();
});

it('closes when a page of the app opens above it, but not for a web page', async () => {
  vi.mocked(webViews.navigateToWebView).mockImplementation(async (_title, url, options) => {
    const params = { ...options, url };
    act(() => rootNavigation().navigate('CommonStack', { screen: 'webViewPage', params, initial: false }));
  });
  await openWebLogin('https://a.es', onSuccess, onClosed);
  act(() => rootNavigation().push('webViewPage', { url: 'https://a.es/help' }));
  await settled();
  expect(onClosed).not.toHaveBeenCalled();
  act(() =>
    rootNavigation().navigate('CommonStack', { screen: 'jxqImmunisation', params: { title: 'Immunisations' } }),
  );
  await settled();
  expect(onClosed).toHaveBeenCalledOnce();
  expect(openRoutes()).toEqual(['onboardingPage', 'webViewPage', 'jxqImmunisation']);
});

it('ends at once if no page opens', async () => {
  vi.mocked(webViews.navigateToWebView).mockResolvedValue(undefined);
  await openWebLogin('https://a.es', onSuccess, onClosed);
  expect(onClosed).toHaveBeenCalledOnce();
});

it('closes its page after a successful login, and reports it once', async () => {
  openPage((options) => ({ ...options }));
  await openWebLogin('https://a.es', onSuccess, onClosed);
  act(() => void reportLogin(result));
  await settled();
  expect(openRoutes()).toEqual(['appStart']);
  expect(onSuccess).toHaveBeenCalledExactlyOnceWith(result);
  expect(onClosed).not.toHaveBeenCalled();
});

it.each(['before', 'while'])('succeeds even if the page closes %s the login is handled', async (moment) => {
  openPage((options) => ({ ...options }));
  connectAuthenticator({ sameUserLogin: async () => ({ isSameUser: true, person: undefined }) });
  const authenticator = new Authenticator({ authenticationProvider: new AuventAuthenticationProvider() });
  const outcome = authenticator.launchLoginFlow(undefined, true, false, true);
  await settled();
  const tell = () => AuthEventManager.authSuccess({ authResult: result, qelUserId: 'user', withConsent: false });
  let know = () => {};
  if (moment === 'while') tell();
  else AuthEventManager.pageCheck(new Promise<void>((resolve) => (know = resolve)).then(tell));
  // Another page has loaded, and finds no login.
  AuthEventManager.pageCheck(Promise.resolve());
  act(() => rootNavigation().goBack());
  await settled();
  know();
  expect((await outcome).authResult).toBe(result);
  expect(authenticator.currentAuthLevel).toBe(AuthLevel.L2);
});
