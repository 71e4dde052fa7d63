import type { ReactElement } from 'react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { appConfigItem } from '@/base/preference-item';
import { store } from '@/base/store';
import { settings as buildSettings } from '@/platform/settings';
import { shouldOpenInDeviceBrowser } from './device-browser';
import { ExternalUrlRedirectionModal } from './external-url-redirection-modal';
import { connectWebViews } from './web-view-connections';

const navigation = vi.hoisted(() => {
  const open = vi.fn();
  const navigation = {
    open,
    push: (name: string, params: object) => open({ how: 'push', name, params }),
    navigate: (name: string, params: object) => open({ how: 'navigate', name, params }),
    getRoute: vi.fn(),
    getState: vi.fn(),
    reset: vi.fn(),
    ref: {
      key: 'here',
      isReady: () => true,
      getRootState: () => ({ routes: [{ name: 'page', key: navigation.ref.key }] }),
      addListener: () => () => {},
    },
  };
  return navigation;
});
vi.mock('@/base/navigation-ref', () => ({ rootNavigation: () => navigation, navigationRef: navigation.ref }));
const platform = vi.hoisted(() => ({ open: vi.fn(), set: vi.fn(), logEvent: vi.fn() }));
vi.mock('@/platform/links', () => ({ open: platform.open }));
vi.mock('@/platform/cookies', () => ({ set: platform.set, getCookie: async () => ({ value: 'a secret+' }) }));
vi.mock('@/base/analytics/analytics-logger', () => ({ AnalyticsLogger: { logEvent: platform.logEvent } }));

const { navigateToWebView, navigateToWebViewWithSso } = await import('./navigate-to-web-view');

const settings = {
  internalUrlPaths: ['kindora.example', 'elsewhere.example/ours'],
  externalUrlPathExclusionList: ['partner.example'],
  shortLinkUrls: ['go.example'],
  customWebviewUrlPathSettings: [
    { urlPath: 'custom.example/page', includeSubPaths: true, hideNavBar: true },
    { urlPath: 'mylegacy.kindora.example/custom' },
  ],
};
buildSettings.immigrationServicesUrl = 'https://eservices.immigration.example';
buildSettings.endOfLifePlanningUrl = 'https://mylegacy.kindora.example';
const openInIab = vi.fn(async () => {});
let answer: () => Promise<Partial<Response>>;

beforeEach(async () => {
  vi.useFakeTimers();
  await appConfigItem.save({ settings });
  answer = async () => ({ ok: true, status: 200, url: 'https://www.kindora.example/resolved' });
  vi.stubGlobal('fetch', () => answer());
  store.dispatch(updateConfigCatKeys(defaultConfigCatKeys));
  connectWebViews({ openInIab, pdfHeader: (title) => ({ headerTitle: title }) });
  navigation.getRoute.mockReturnValue({ name: 'citizenHomepage' });
  navigation.ref.key = 'here';
});
afterEach(() => {
  vi.runAllTimers();
  vi.useRealTimers();
  vi.clearAllMocks();
});

interface Opened {
  how: 'push' | 'navigate';
  name: string;
  params: { url?: string; screenName?: string; headerTitle?: unknown; modalContents?: ReactElement<object> };
}
const opened = (): Opened => navigation.open.mock.calls.at(-1)?.[0];

it.each([
  ['an own page', 'https://www.kindora.example:8443/a?b=c', 0, { showCrossDismissButton: true, canLinkOut: false }],
  ['a partner page', 'https://partner.example/a', 0, { title: 'A title', canLinkOut: true, startInLoading: true }],
  ['an external page', 'https://elsewhere.example/', 2500, { title: 'A title', showNavigationArrows: false }],
  ['a short link', 'https://go.example/x', 0, { url: 'https://www.kindora.example/resolved', title: undefined }],
  ['a page beside one of ours', 'https://elsewhere.example/ours/../b', 2500, { title: 'A title', canLinkOut: true }],
  ['a document', 'https://partner.example/a.pdf?b', 0, { url: 'https://partner.example/a.pdf?b', canLinkOut: true }],
])('opens %s in a modal', async (_, url, noticeMs, props) => {
  void navigateToWebView('A title', url);
  await vi.advanceTimersByTimeAsync(Math.max(noticeMs - 1, 0));
  if (noticeMs > 0) expect(navigation.open).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  const { how, name, params } = opened();
  expect([how, name, params.screenName]).toEqual(['push', 'basicModal', 'external@.A_title']);
  expect(params.modalContents?.props).toMatchObject({ url, ...props });
  expect(params.headerTitle).toBe(url.includes('.pdf') ? 'A title' : undefined);
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().common?.loadingOverlay).toBe(false);
});

it('opens pages with settings of their own in the web-view page, and loads the same one again', async () => {
  const url = 'https://custom.example/page/below';
  const openAt = async (route: object) => {
    navigation.getRoute.mockReturnValue(route);
    void navigateToWebView(null, url, { screenName: 'name' });
    await vi.advanceTimersByTimeAsync(4000);
    return opened();
  };
  expect(await openAt({ name: 'citizenHomepage' })).toMatchObject({
    how: 'push',
    name: 'webViewPage',
    params: { url, hideNavBar: true, screenName: 'name' },
  });
  const again = { how: 'navigate', name: 'webViewPage', params: { url, reloadWebView: 1 } };
  expect(await openAt({ name: 'webViewPage', params: { url } })).toMatchObject(again);
  again.params.reloadWebView = 2;
  expect(await openAt({ name: 'webViewPage', params: { url, reloadWebView: 1 } })).toMatchObject(again);
  expect((await openAt({ name: 'other', params: { url } })).params).not.toHaveProperty('reloadWebView');

  expect(navigation.reset).not.toHaveBeenCalled();
  navigation.getState.mockReturnValue({ routes: [{ name: 'CommonStack' }, { name: 'basicModal' }] });
  expect((await openAt({ name: 'basicModal' })).how).toBe('push');
  expect(navigation.reset).toHaveBeenCalledWith({ routes: [{ name: 'CommonStack' }], index: 0 });
});

it('leaves some pages to the device browser, unless they have settings of their own', async () => {
  void navigateToWebView('A title', 'https://mylegacy.kindora.example/a');
  await vi.advanceTimersByTimeAsync(4000);
  expect(platform.open).toHaveBeenCalledWith('https://mylegacy.kindora.example/a');
  void navigateToWebView('A title', 'https://mylegacy.kindora.example/custom');
  await vi.advanceTimersByTimeAsync(4000);
  expect(opened().name).toBe('webViewPage');
  expect(platform.open).toHaveBeenCalledTimes(1);
});

it('opens external pages in the in-app browser when that is enabled, once the notice has gone', async () => {
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, AV_IAB_LOGIN: true }));
  void navigateToWebView('A title', 'https://elsewhere.example/');
  await vi.advanceTimersByTimeAsync(2500 + 199);
  expect(openInIab).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(1);
  expect(openInIab).toHaveBeenCalledWith('https://elsewhere.example/');
  expect(navigation.open).not.toHaveBeenCalled();
  expect(ExternalUrlRedirectionModal._isShowing).toBe(false);
});

it.each([
  ['the page is being prepared', 'https://partner.example/a', () => Promise.resolve()],
  ['the notice is in view', 'https://elsewhere.example/', () => vi.advanceTimersByTimeAsync(1000)],
])('opens nothing for a user who goes elsewhere while %s', async (_, url, untilThen) => {
  void navigateToWebView('A title', url);
  await untilThen();
  navigation.ref.key = 'elsewhere';
  await vi.advanceTimersByTimeAsync(4000);
  expect(navigation.open).not.toHaveBeenCalled();
});

it('opens a login wherever the user has gone meanwhile: the next page may be waiting for it', async () => {
  void navigateToWebView(undefined, 'https://www.kindora.example/login', { onLoginSuccess: () => {} });
  await Promise.resolve();
  navigation.ref.key = 'elsewhere';
  await vi.advanceTimersByTimeAsync(0);
  expect(opened().name).toBe('basicModal');
});

it('opens one page for a burst of taps', async () => {
  for (const pause of [0, 300, 800, 1000]) {
    await vi.advanceTimersByTimeAsync(pause);
    void navigateToWebView('A title', 'https://partner.example/a');
  }
  await vi.advanceTimersByTimeAsync(0);
  expect(navigation.open).toHaveBeenCalledTimes(2);
});

it.each([
  ['a status', async () => ({ ok: false, status: 404 }), 404],
  ['no answer', () => Promise.reject(new Error('offline')), 500],
])('reports %s without the session token, and still opens the page', async (_, given, status) => {
  answer = given;
  await navigateToWebViewWithSso('A title', 'https://partner.example/?a=b&c', 'name');
  await vi.advanceTimersByTimeAsync(4000);
  expect(platform.logEvent).toHaveBeenCalledWith('webview', {
    url: expect.stringMatching(/web-sso\?callback=https%3A%2F%2Fpartner\.example%2F%3Fa%3Db%26c&token=$/),
    status_code: status,
  });
  expect(opened().params.modalContents?.props).toMatchObject({
    url: expect.stringMatching(/&token=a%20secret%2B$/),
  });
});

it('waits for a slow server only where a short link leads must be known', async () => {
  const waiting: ((response: Partial<Response>) => void)[] = [];
  answer = () => new Promise((resolve) => void waiting.push(resolve));
  await navigateToWebView('A title', 'https://partner.example/a');
  expect(opened().params.modalContents?.props).toMatchObject({ url: 'https://partner.example/a' });
  await vi.advanceTimersByTimeAsync(1000);
  void navigateToWebView('A title', 'https://go.example/x');
  await vi.advanceTimersByTimeAsync(1000);
  expect(navigation.open).toHaveBeenCalledOnce();
  for (const resolve of waiting) resolve({ ok: true, url: 'https://www.kindora.example/resolved' });
  await vi.advanceTimersByTimeAsync(0);
  expect(opened().params.modalContents?.props).toMatchObject({ url: 'https://www.kindora.example/resolved' });
});

it('opens the page also when its cookies can not be set', async () => {
  platform.set.mockRejectedValueOnce(new Error('no cookies'));
  await navigateToWebView('A title', 'https://partner.example/a');
  expect(opened().name).toBe('basicModal');
  await vi.advanceTimersByTimeAsync(100);
  expect(store.getState().common?.loadingOverlay).toBe(false);
});

describe('the device-browser list', () => {
  it.each([
    ['https://eservices.immigration.example/ecert/request/download/', true],
    ['https://eservices.immigration.example/ecert/request/download/more', false],
    ['https://any.example/?to=mylegacy.kindora.example', true],
    ['', false],
  ])('%s: %s', (url, expected) => expect(shouldOpenInDeviceBrowser(url)).toBe(expected));
});
