import { beforeEach, expect, it, vi } from 'vitest';
import { navigateBack, navigateToRoute, resetToOnboarding } from '@/base/root-routes';
import { settled } from '@/testing/settled';
import { openWebView } from '@/testing/web-view';
import { connectPageBridge } from './page-bridge-connections';

const asked = vi.hoisted(() => ({ position: vi.fn(), camera: vi.fn(), webView: vi.fn() }));
vi.mock('@/base/root-routes', async (original) => ({
  ...(await original<object>()),
  navigateBack: vi.fn(),
  navigateToRoute: vi.fn(),
  resetToOnboarding: vi.fn(),
}));
vi.mock('@/shared/device/position', () => ({ getCurrentLocation: asked.position }));
vi.mock('@/platform/permissions', () => ({ obtainPermissions: asked.camera, PermissionType: { CAMERA: 'camera' } }));
vi.mock('@/navigation/helpers/navigate-to-web-view', async (original) => ({
  ...(await original<object>()),
  navigateToWebView: asked.webView,
}));

const OWN = 'https://kindora.es/forms';
const PARTNER = 'https://kindora.es/partners/1';
const FOREIGN = 'https://evil.example/';

const directory = { saveAndFetchRecentAccess: vi.fn(), getServiceListingAndTransform: vi.fn() };

beforeEach(() => {
  vi.resetAllMocks();
  asked.position.mockResolvedValue({ lat: 1.3, lng: 103.85 });
  asked.camera.mockResolvedValue({ permissionGranted: true });
  connectPageBridge(directory);
});

async function open(...pages: string[]) {
  const host = { displayMasthead: vi.fn(), onUpdateTitle: vi.fn(), onLoadEnd: vi.fn() };
  const webView = await openWebView(host);
  await webView.visit(...pages);
  for (const call of Object.values(host)) call.mockClear();
  return { ...webView, host };
}

it.each([
  ['getCurrentPosition', asked.position],
  ['getCurrentPositionDisablePrompt', asked.position],
  ['triggerCameraPermission{}', asked.camera],
  ['triggerCameraPermissionnull', asked.camera],
  ['openWebview{"title":"A","url":"https://a.es"}', asked.webView],
])("accepts %s only from the product's own pages, whatever address a page claims", async (message, ask) => {
  const { view, post } = await open(OWN, FOREIGN);
  // A foreign page doesn't become an internal one by reporting an internal address.
  await post(`navStateChange:{"url":"${OWN}"}`, FOREIGN);
  expect(view.history.current).toBe(FOREIGN);
  await post(message, FOREIGN);
  await post(message, PARTNER);
  expect(ask).not.toHaveBeenCalled();
  await post(message, OWN);
  expect(ask).toHaveBeenCalledOnce();
});

it.each([
  [
    'on the page that asked',
    OWN,
    OWN,
    { lat: 1.3, lng: 103.85 },
    /kindoraGetCurrentPositionSuccessCallback\(1.3, 103.85\)/,
  ],
  ['on the page that asked, without a position', OWN, OWN, null, /kindoraGetCurrentPositionFailureCallback\(\)/],
  ['not on a page of the same site without permission', OWN, PARTNER, { lat: 1, lng: 1 }, undefined],
  ['not on a foreign page', OWN, FOREIGN, { lat: 1, lng: 1 }, undefined],
])('answers a request for the position: %s', async (_, asker, now, position, script) => {
  const { visit, scripts, post } = await open(asker);
  let find = () => {};
  asked.position.mockImplementation(() => new Promise((resolve) => (find = () => resolve(position))));
  await post('getCurrentPosition', asker);
  if (now !== asker) await visit(now);
  find();
  await settled();
  expect(scripts).toEqual(script ? [expect.stringMatching(script)] : []);
  expect(scripts.every((it) => it.startsWith('if (window.location.origin === "https://kindora.es")'))).toBe(true);
});

it('adds address changes to the history, except to other sites and in embedded frames', async () => {
  const { view, host, post } = await open(OWN);
  await post(`navStateChange:{"url":"${OWN}/2","historySize":2}`, OWN);
  await post(`navStateChange:{"url":"${OWN}/2#"}`, OWN);
  await post(`navStateChange:{"url":"${FOREIGN}"}`, OWN);
  await post(`navStateChange:{"url":"${FOREIGN}ad"}`, FOREIGN);
  expect(view.history.current).toBe(`${OWN}/2`);
  expect(host.onLoadEnd.mock.calls).toEqual([[`${OWN}/2`]]);
});

it('recognises the consent page by its real address, and keeps its title', async () => {
  const { view, host, post } = await open(FOREIGN);
  const consent = 'https://consent.recordia.example/serviceauth/recordia-tuo/v1/authorise?a=1';
  const report = `TitleEvent${JSON.stringify({ title: 'Consent Platform', url: consent })}`;
  await post(report, FOREIGN);
  await post(report, `https://evil.example/?${consent}`);
  expect([view.state.isConsentPage, host.onUpdateTitle.mock.calls]).toEqual([false, []]);

  await post(report, consent);
  await post('SizeChangeEvent{"height":1200}', consent);
  await post(`documentTitleChange:${JSON.stringify({ title: 'Other', url: consent })}`, consent);
  expect(view.state).toMatchObject({ isConsentPage: true, webviewContentHeight: 1200 });
  expect(host.onUpdateTitle.mock.calls).toEqual([[{ title: 'Consent required', subtitle: undefined }]]);
});

it('shows the real domain of a page without a title, whatever address it claims', async () => {
  const { host, post } = await open(FOREIGN);
  await post('documentTitleChange:{"title":"","url":"https://kindora.es"}', FOREIGN);
  expect(host.onUpdateTitle.mock.calls).toEqual([[{ title: 'evil.example', subtitle: undefined }]]);
});

it("opens a service category by its id, and ignores ids that could change the request's path", async () => {
  const listing = { id: 'category-6', name: 'Families' };
  directory.getServiceListingAndTransform.mockResolvedValueOnce(listing).mockResolvedValueOnce({ id: '' });
  const { post } = await open(FOREIGN);
  await post('serviceCategory{"id":6}', FOREIGN);
  await post('serviceCategory{"id":"none-of-ours"}', FOREIGN);
  await post('serviceCategory{"id":"6/../me?x"}', FOREIGN);
  const categories = directory.getServiceListingAndTransform.mock.calls;
  expect(categories).toEqual([['category-6'], ['category-none-of-ours']]);
  // The user is a guest here, who sees the onboarding first.
  for (const [, goOn] of vi.mocked(resetToOnboarding).mock.calls) goOn?.();
  const params = { serviceListing: listing, serviceCategoryName: 'Families' };
  expect(vi.mocked(navigateToRoute).mock.calls).toEqual([['digitalServiceListingPage', params]]);
});

it('shows guests the onboarding before the home page and the inbox', async () => {
  const { post } = await open(OWN);
  for (const message of ['backToHome', 'userInbox']) await post(message, OWN);
  expect(navigateToRoute).not.toHaveBeenCalled();
  for (const [, goOn] of vi.mocked(resetToOnboarding).mock.calls) goOn?.();
  expect(vi.mocked(navigateToRoute).mock.calls).toEqual([['HomeStack'], ['inboxListingPage_New']]);
});

it('closes when a page asks for it, or at the end of the current load', async () => {
  const { post, beginLoad, endLoad, visit } = await open(OWN);
  await post('dismissWebview', OWN);
  expect(navigateBack).toHaveBeenCalledTimes(1);
  await beginLoad(`${OWN}/2`);
  await post('dismissWebview', OWN);
  expect(navigateBack).toHaveBeenCalledTimes(1);
  await endLoad(`${OWN}/2`);
  expect(navigateBack).toHaveBeenCalledTimes(2);
  await visit(OWN);
  expect(navigateBack).toHaveBeenCalledTimes(2);
});

it.each([
  '',
  '{',
  'toString',
  '__proto__',
  'backwards',
  'familyAndParentingCategory',
  'openWebview{',
  'openWebview{"url":7}',
  'triggerCameraPermission',
  'triggerCameraPermission{"platform":"ios"}',
  'SizeChangeEvent{"height":"1e9"}',
  'TitleEvent[]',
  'navStateChange:null',
  'navStateChange:{"url":"javascript:0"}',
  'saveRecentAccess{"uuid":{}}',
  'serviceCategory{"id":{}}',
])('ignores the message %j', async (message) => {
  const { view, scripts, host, post } = await open(OWN);
  const before = { ...view.state };
  await post(message, OWN);
  expect([view.state, view.history.current, scripts]).toEqual([before, OWN, []]);
  const calls = [
    asked.camera,
    asked.webView,
    vi.mocked(navigateToRoute),
    ...Object.values(directory),
    ...Object.values(host),
  ];
  expect(calls.flatMap((it) => it.mock.calls)).toEqual([]);
});
