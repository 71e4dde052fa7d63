import { act, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Logger } from '@/base/logger';
import { navigateBack } from '@/base/root-routes';
import { store } from '@/base/store';
import * as alerts from '@/platform/alerts';
import * as cookies from '@/platform/cookies';
import * as links from '@/platform/links';
import type { WebViewProps } from '@/platform/web-view';
import * as webView from '@/platform/web-view';
import { Token, tokenStorage } from '@/shared/storage/token-storage';
import { answerRequests, type TestAnswer } from '@/testing/answer-requests';
import { settled } from '@/testing/settled';
import { DefaultAuthFailureMessages } from './auth-failure-messages';
import { authenticator } from './authenticator';
import { LoginModal } from './login-modal';

vi.mock('@/platform/web-view', async (original) => ({ ...(await original<typeof webView>()), WebView: vi.fn() }));

const onLoginSuccess = vi.fn();
const onLoginFailure = vi.fn();
let page: WebViewProps;

vi.mock('@/base/root-routes', async (original) => ({ ...(await original<object>()), navigateBack: vi.fn() }));

/** Tells the modal that its screen starts to close. It unmounts later, after the closing animation. */
let startClosing: () => void;

const navigation = {
  setOptions: vi.fn(),
  addListener(_: string, listener: () => void) {
    startClosing = listener;
    return () => {};
  },
};

/** Returns a function that closes the modal, as its screen does. */
async function open(props: { withRecordiaConsent?: boolean; consentRequired?: boolean } = {}): Promise<() => void> {
  const { unmount } = render(
    <Provider store={store}>
      <LoginModal
        navigation={navigation}
        onLoginSuccess={onLoginSuccess}
        onLoginFailure={onLoginFailure}
        failureMessages={DefaultAuthFailureMessages}
        consentRequired
        withRecordiaConsent={false}
        {...props}
      />
    </Provider>,
  );
  vi.mocked(navigateBack).mockImplementation(unmount);
  await settled();
  return unmount;
}

const visit = async (path: string) => {
  let isLoaded: boolean | undefined;
  await act(async () => {
    isLoaded = page.onShouldStartLoadWithRequest?.({ url: `http://localhost:3008${path}` });
  });
  await settled();
  return isLoaded;
};

beforeEach(async () => {
  vi.clearAllMocks();
  await cookies.clearAll();
  vi.mocked(webView.WebView).mockImplementation((props) => {
    page = props;
    return <div>{props.source.uri}</div>;
  });
  vi.spyOn(Logger, 'debug').mockImplementation(() => {});
  vi.spyOn(Logger, 'info').mockImplementation(() => {});
  vi.spyOn(alerts, 'alert').mockImplementation((title, _message, buttons) => {
    onLoginFailure(`alert: ${title}`);
    buttons?.[0]?.onPress?.();
  });
});

const good: TestAnswer = {
  data: { encryptedQELToken: 'new', uuid: 'user', isConcurrentDeviceSession: true, isStaff: true },
};

it('ends a login with the backend, and tells no log of what secures it', async () => {
  const events = vi.spyOn(AnalyticsLogger, 'logEvent');
  const requests = answerRequests(() => good);
  await open();
  expect(screen.getByText(/\/login\/api\/v1\/consent\/\?device=[^&]+&openWithApp=true$/)).toBeTruthy();
  expect(await visit('/identity?state=secret')).toBe(true);
  expect(await visit('/av/callback?code=hidden&state=secret')).toBe(false);
  expect(onLoginSuccess).toHaveBeenCalledExactlyOnceWith(new Token('new'), 'user', true, undefined);
  expect(onLoginFailure).not.toHaveBeenCalled();
  expect(requests.map(({ path, body }) => [path, body])).toEqual([
    ['login/api/v1/resume-consent', { authCode: 'hidden', deviceId: expect.any(String) }],
  ]);
  expect(events.mock.calls.map(([name]) => name)).toEqual([
    'LOGIN_ISSUE_DEVICE',
    'LOGIN_ISSUE_DEVICE',
    'LOGIN_ISSUE_CONSENT',
  ]);
  expect(JSON.stringify([events.mock.calls, vi.mocked(Logger.info).mock.calls])).not.toMatch(/secret|hidden|new/);
});

it('offers the way back on the second page, which iOS announces only when that page has loaded', async () => {
  await open();
  const event = { url: 'https://id.example/2', title: '', loading: true, canGoBack: false, canGoForward: false };
  const isBackOff = () => screen.getByRole('button', { name: 'back' }).getAttribute('aria-disabled') === 'true';
  await act(async () => page.onLoadStart?.(event));
  expect(isBackOff()).toBe(true);
  await act(async () => page.onLoadEnd?.({ ...event, loading: false, canGoBack: true }));
  expect(isBackOff()).toBe(false);
});

it('tells no log of an address that nothing opens', async () => {
  const address = 'https://apps.apple.com/es/app/auvent?state=secret';
  vi.spyOn(links, 'open').mockRejectedValue(new Error(`Unable to open URL: ${address}`));
  const warn = vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  const close = await open();
  expect(page.onShouldStartLoadWithRequest?.({ url: address })).toBe(false);
  close();
  await settled();
  expect(warn).toHaveBeenCalledOnce();
  expect(String(warn.mock.calls.flat())).not.toContain('secret');
});

it.each([
  ['refused', 'error=access_denied', true, good, ['alert: Consent Required', 'CONSENT_REJECTED']],
  ['refused where it is not needed', 'error=access_denied', false, good, ['AUVENT_LOGIN_CANCELLED']],
  ['failed at the service', 'error=server_error', true, good, ['alert: Error', 'CONSENT_PROVIDER_ERROR']],
  ['failed at the backend', 'code=c&state=s', true, { status: 500 }, ['alert: Error', 'CONSENT_ERROR']],
  ['answered without a token', 'code=c&state=s', true, { data: {} }, ['alert: Error', 'CONSENT_ERROR']],
])('reports a full consent that was %s', async (_, query, consentRequired, answer, expected) => {
  answerRequests(() => answer);
  await open({ withRecordiaConsent: true, consentRequired });
  await visit(`/auvent/callback?${query}`);
  expect(onLoginFailure.mock.calls.flat()).toEqual(expected);
  expect(onLoginSuccess).not.toHaveBeenCalled();
});

it.each([
  ['has slid away', good],
  ['still slides away', good],
  ['still slides away', { status: 500 }],
])('reports a closed login once, and opens no session for an answer that comes when it %s', async (when, late) => {
  let answer = (_: TestAnswer) => {};
  answerRequests(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  const close = await open();
  await visit('/av/callback?code=c');
  startClosing();
  if (when === 'has slid away') close();
  await settled();
  expect(onLoginFailure).toHaveBeenCalledOnce();
  // The answer's cookie is stored as soon as its head has arrived. The rest may take long, or get lost.
  await cookies.set({ domain: 'localhost', name: 'QELToken', value: 'new' });
  const tokenOfPageBelow = authenticator.ownSession.getToken().catch(() => null);
  await settled();
  answer(late);
  await settled();
  expect(await tokenOfPageBelow).toBeNull();
  expect(navigateBack).not.toHaveBeenCalled();
  close();
  await settled();
  expect(await tokenStorage.getToken()).toBeNull();
  expect(onLoginSuccess).not.toHaveBeenCalled();
  expect(onLoginFailure).toHaveBeenCalledExactlyOnceWith('FLOW_CANCELLED');
});
