import { act } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { setOs } from '@/platform/device.web';
import { settings } from '@/platform/settings';
import { intentFallback } from '@/shared/web-pages/addresses';
import { openWebView } from '@/testing/web-view';

/** What has been opened outside the web view, as [way, address]. */
const left = vi.hoisted(() => [] as [string, ...unknown[]][]);
const leave = vi.hoisted(
  () =>
    (way: string) =>
    async (...what: unknown[]) =>
      void left.push([way, ...what]),
);

let isIdentityAppThere = false;

vi.mock('@/shared/device/links', () => ({ openUrl: leave('system') }));
vi.mock('@/platform/other-apps', () => ({
  openApp: leave('app'),
  openBrowsableIntent: leave('intent'),
  isAppInstalled: async () => isIdentityAppThere,
}));
vi.mock('@/platform/in-app-browser', () => ({
  isAvailable: async () => true,
  open: leave('browser'),
  close: async () => {},
}));
vi.mock('@/platform/links', async (original) => ({
  ...(await original<object>()),
  canOpen: async (url: string) => !url.startsWith('whatsapp'),
}));
vi.mock('@/navigation/helpers/navigate-to-web-view', async (original) => ({
  ...(await original<object>()),
  navigateToWebView: Object.assign(
    (title: string | undefined, url: string) => void left.push(['web view', title, url]),
    {
      cancel: () => {},
    },
  ),
}));

settings.endOfLifePlanningUrl = 'https://mylegacy.kindora.example';

beforeEach(() => void left.splice(0));
afterEach(() => setOs('android'));

const START = 'https://kindora.es/start';
const AVM = 'https://auventmobile.es/docsign/7';
const LOGIN = 'https://login.auvent.example/mga/sps/oauth/oauth20/authorize?client=1';
const STORE = 'https://play.google.com/store/apps/details?id=x';

interface Case {
  address: string;
  on?: 'ios';
  /** The identity service's app is installed. */
  installed?: true;
  flags?: { AV_IAB_LOGIN?: boolean };
  /** The current page, by default one of another site. Null when no page has loaded yet. */
  at?: string | null;
  props?: Parameters<typeof openWebView>[0];
  loads?: true;
  leaves?: [string, ...unknown[]][];
  shows?: string | RegExp;
  script?: string;
}

// In the order of the rules. Without its own rule, each address would get another result from a later one.
const cases: Case[] = [
  { address: ' JavaScript:alert(1)' },
  { address: `java\nscript:0//${LOGIN}` },
  { address: `javascript:'${STORE}'` },
  { address: AVM, installed: true, leaves: [['app', 'es.auvent.mobile', AVM]] },
  { address: AVM, shows: /^https:\/\/app\.auvent\.es\/docsign\?\d+$/ },
  {
    address: 'intent://auventmobile.es/qrlogin#Intent;S.browser_fallback_url=https%3A%2F%2Fa.es%2Fp%3Fq%3D1;end',
    shows: /^https:\/\/a\.es\/p\?q=1&\d+$/,
  },
  { address: 'intent://auventmobile.es/qrlogin#Intent;S.browser_fallback_url=javascript%3Aalert(1);end' },
  { address: AVM, on: 'ios', loads: true },
  {
    address: 'intent://pay#Intent;scheme=bank;package=es.bank;component=es.bank/.Pay;end',
    leaves: [['intent', 'bank://pay']],
  },
  {
    address: 'intent://auventmobile.es/qrlogin#Intent;scheme=https;package=es.auvent.mobile;end',
    installed: true,
    leaves: [['app', 'es.auvent.mobile', 'https://auventmobile.es/qrlogin']],
  },
  {
    address: 'intent://x#Intent;scheme=qelapp;S.browser_fallback_url=https%3A%2F%2Fa.es%2F;end',
    leaves: [['system', 'https://a.es/']],
  },
  {
    address: 'https://id.auvent.example/login',
    flags: { AV_IAB_LOGIN: true },
    leaves: [['browser', 'https://id.auvent.example/login', expect.anything()]],
  },
  { address: 'https://evil.example/?id.auvent.example/login', flags: { AV_IAB_LOGIN: true }, loads: true },
  { address: LOGIN, shows: `${LOGIN}&param1=qelapp://` },
  { address: `${LOGIN}&param1=qelapp://`, loads: true },
  {
    address: 'intent://x#Intent;S.browser_fallback_url=https%3A%2F%2Fa.es%2F;x=1;end',
    on: 'ios',
    shows: 'https://a.es/',
  },
  { address: 'intent://x#Intent;S.browser_fallback_url=file%3A%2F%2F%2Fetc;end', on: 'ios' },
  { address: STORE, leaves: [['system', STORE]] },
  { address: 'bank://pay?play.google.com/store', loads: true },
  {
    address: "https://share.bookmarks.example/bookmark?s=whatsapp&title=A'%22b&url=https%3A%2F%2Fa.es&x",
    on: 'ios',
    script: `window.location.href = "https://api.whatsapp.com/send?text=A'%22b%20https%3A%2F%2Fa.es";`,
  },
  { address: 'mailto:a@b.es', leaves: [['system', 'mailto:a@b.es']] },
  {
    address: 'whatsapp://send?text=";alert(1)//',
    on: 'ios',
    script: 'window.location.href = "https://api.whatsapp.com/send?text=\\";alert(1)//";',
  },
  {
    address: 'whatsapp://send?text=hi',
    on: 'ios',
    at: 'https://api.whatsapp.com/send?text=%68i',
    leaves: [['system', 'whatsapp://send?text=hi']],
  },
  {
    address: 'https://mylegacy.kindora.example/a.pdf',
    leaves: [['system', 'https://mylegacy.kindora.example/a.pdf']],
  },
  { address: 'bank://mylegacy.kindora.example', loads: true },
  { address: 'https://a.es/x.pdf', props: { onShouldStartLoadWithRequest: () => true }, loads: true },
  {
    address: 'https://kindora.es/a/fees_2026.pdf',
    leaves: [['web view', 'Fees', 'https://kindora.es/a/fees_2026.pdf']],
  },
  { address: 'https://a.es/my_fees.pdf?v=1', leaves: [['web view', 'my fees', 'https://a.es/my_fees.pdf?v=1']] },
  { address: 'https://a.es/my_fees.pdf', props: { reloadAfterFirstLoad: true }, loads: true },
  { address: 'file:///data/key.pdf', loads: true },
  { address: 'https://a.es/', at: 'https://kindora.es/x', leaves: [['web view', undefined, 'https://a.es/']] },
  { address: 'sms:123', at: 'https://kindora.es/x', leaves: [['web view', undefined, 'sms:123']] },
  { address: 'about:blank', at: 'https://kindora.es/x', loads: true },
  {
    address: 'https://kindora.es/partners/1',
    at: 'https://kindora.es/x',
    leaves: [['web view', undefined, 'https://kindora.es/partners/1']],
  },
  { address: 'https://kindora.es/partners/2', at: 'https://kindora.es/partners/1', loads: true },
  { address: 'https://kindora.es/partners/1', at: null, loads: true },
  { address: 'https://a.es/', at: null, loads: true },
  { address: 'https://friendly.example/', at: 'https://kindora.es/x', loads: true },
  { address: 'https://a.es/', at: 'https://b.es/', loads: true },
  {
    address: 'http://localhost:3008/login/api/v1/consent?openWithApp=false&a=1',
    on: 'ios',
    shows: 'http://localhost:3008/login/api/v1/consent?openWithApp=true&a=1',
  },
  { address: 'no address' },
];

it.each(cases)('$address', async ({ address, on, installed, flags, at = 'https://b.es/', props, ...expected }) => {
  if (on) setOs(on);
  isIdentityAppThere = Boolean(installed);
  const { visit, mayLoad, shown, scripts } = await openWebView({ url: START, ...props }, flags);
  if (at) await visit(at);
  const loads = await mayLoad(address);
  expect({ loads, left, shows: shown(), scripts }).toEqual({
    loads: Boolean(expected.loads),
    left: expected.leaves ?? [],
    shows: expected.shows instanceof RegExp ? expect.stringMatching(expected.shows) : (expected.shows ?? START),
    scripts: expected.script ? [expected.script] : [],
  });
});

it('loads the same page again on request, for which its address has to change', async () => {
  const { mayLoad, shown } = await openWebView();
  const sources: unknown[] = [];
  for (const _ of ['log in', 'step back and log in', 'once more']) {
    await mayLoad(LOGIN);
    sources.push(shown());
  }
  const page = `${LOGIN}&param1=qelapp://`;
  expect(sources).toEqual([page, `${page}&`, page]);
});

it('completes a login in the in-app browser only while one is open, and only once', async () => {
  const { mayLoad, shown } = await openWebView({ url: START }, { AV_IAB_LOGIN: true });
  const follow = (link: string) =>
    act(
      async () =>
        void window.dispatchEvent(new MessageEvent('message', { origin: window.location.origin, data: { link } })),
    );
  const callback = 'http://localhost:3008/auth-forwarder/api/auth-user/callback/iab?qelUserId=';
  await follow('qelapp://iab/success/mallory');
  expect(shown()).toBe(START);

  await mayLoad('https://id.auvent.example/login');
  await follow('qelapp://iab/failed/me&admin=1');
  expect(shown()).toBe(`${callback}me%26admin%3D1`);
  await follow('qelapp://iab/success/mallory');
  expect(shown()).toBe(`${callback}me%26admin%3D1`);
});

it.each([
  ['intent://a#Intent;scheme=x;end', undefined],
  ['intent://a#Intent;S.browser_fallback_url=;end', undefined],
  ['intent://a#Intent;S.browser_fallback_url=%E0%A4%A;end', undefined],
  ['intent://a#Intent;S.browser_fallback_url=https://a.es/?q=%2F;scheme=x;end', 'https://a.es/?q=%2F'],
  ['intent://a#Intent;S.browser_fallback_url=https%3A%2F%2Fa.es%2F%3Fq%3D%252F;end;end', 'https://a.es/?q=%2F'],
])('the fallback page of %s is %s', (address, page) => {
  expect(intentFallback(address)).toBe(page);
});
