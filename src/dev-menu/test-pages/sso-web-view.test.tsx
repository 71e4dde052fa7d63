import { screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { auventCookieDomain, auventSessionStorage, readAuventSessionCookie } from '@/auth/auvent-session-storage';
import { QELDomain } from '@/base/environment';
import * as cookies from '@/platform/cookies';
import * as platform from '@/platform/web-view';
import { press, renderScreen, settled } from '@/testing';
import { devMenuScreens } from '../dev-menu-screens';

const NAME = 'PD-S-SESSION-ID';
const setSession = (value: string) => cookies.set({ domain: auventCookieDomain(), name: NAME, value });

beforeEach(async () => {
  await cookies.clearAll();
  await auventSessionStorage.clear();
});

it.each([
  [`${QELDomain}/auvent/callback?code=1`, 'session-1234', true],
  [`${QELDomain}/auvent/callback`, '', false],
  ['https://other.example/auvent/callback', 'session-1234', false],
  [`${QELDomain}/services?next=/auvent/callback`, 'session-1234', false],
  ['about:blank', 'session-1234', false],
])('stores the session of a login that ends at %s with the session id "%s": %s', async (url, session, isKept) => {
  let page: platform.WebViewProps | undefined;
  vi.spyOn(platform, 'WebView').mockImplementation((props) => {
    page = props;
    return <p>page</p>;
  });
  await renderScreen(devMenuScreens, 'ssoWebview');
  await press('Kindora Auvent');
  await setSession(session);
  expect(page?.onShouldStartLoadWithRequest?.({ url })).toBe(true);
  await settled();
  expect(await auventSessionStorage.get()).toBe(isKept ? session : null);
  await press('Select url');
  expect(screen.queryAllByText(/^\*{4}/).map((it) => it.textContent)).toEqual(isKept ? ['****1234'] : []);
});

it.each([
  ['', 'old'],
  ['session-5678', 'session-5678'],
])('replaces the session cookie by the stored session "%s": %s', async (stored, expected) => {
  await setSession('old');
  if (stored) await auventSessionStorage.save(stored);
  await renderScreen(devMenuScreens, 'ssoWebview');
  await press('Set auvent cookie from storage');
  expect(await readAuventSessionCookie()).toBe(expected);
});
