import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { serve } from '@hono/node-server';
import type { Browser, Page } from 'playwright-core';
import { type Backend, createBackend } from '../dev-backend/backend';
import { chromium } from '../scripts/project.mjs';

/** The build that the journeys open. KINDORA_APP names another one, for instance while others use this one. */
export const appFolder = resolve(import.meta.dirname, '..', process.env.KINDORA_APP ?? 'dist/web');

export const chromiumOptions = {
  get executablePath() {
    return chromium();
  },
  args: [
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-gpu',
    '--disable-quic',
  ],
};

/** The browser logs each failed request as an error. These failures are normal responses. */
const alwaysExpected = [
  // The user hasn't stored any preferences yet.
  /404.*\/user-preference/,
  // The app checks whether the last part of a link is a beta code. Mostly it isn't.
  /404.*\/mobile\/beta\//,
];

/** What the app stores on the phone of a person who has logged in and finished onboarding. */
export type SignedIn = { person: string; stored: { name: string; value: string }[] };

export type PhoneOptions = {
  path?: string;
  width?: number;
  height?: number;
  signedIn?: SignedIn;
  /** The phone's time zone, for users abroad. */
  timeZone?: string;
  /** Shows the introduction to the tabs. It covers the first home page until the user taps it. */
  withIntroduction?: boolean;
};

type ScenarioWish = Record<string, unknown>;

export type Journey = {
  backend: Backend;
  address: string;
  page: Page;
  /** Changes how the backend behaves, like `POST /dev/scenario`. */
  scenario(wish: ScenarioWish): Promise<void>;
  /** Allows console errors that the journey causes on purpose. */
  expectErrors(...texts: (string | RegExp)[]): void;
};

/**
 * The web page in front. The app shows each web page in a frame. Playwright doesn't notice that the loading overlay covers
 * a frame, and would press the overlay. The app makes covered frames inert, so they don't match.
 */
export const webPage = (page: Page) => page.frameLocator('iframe:not([inert] iframe)').last();

/** Opens a session on this backend, as a login would, and returns its cookie. */
function sessionCookie({ state: { sessions } }: Backend, key: string) {
  const person = sessions.person(key);
  if (!person) throw new Error(`Nobody has the key "${key}"`);
  const expires = Date.now() / 1000 + 86_400;
  const place = { domain: 'localhost', path: '/', expires, httpOnly: false, secure: false, sameSite: 'Lax' as const };
  return { name: 'QELToken', value: sessions.start(person).token, ...place };
}

/** Creates a window of a phone's size, with a new backend. `close` returns unexpected errors from its console. */
export async function openPhone(
  browser: Browser,
  {
    path = '/',
    width = 390,
    height = 844,
    signedIn,
    timeZone = 'Asia/Singapore',
    withIntroduction = false,
  }: PhoneOptions = {},
) {
  const backend = createBackend({ appFolder });
  backend.state.configuration.changeFlags({ FEATURE_ANNOUNCEMENT: withIntroduction });
  const server = serve({ fetch: backend.fetch, port: 0 });
  await new Promise((ready) => server.once('listening', ready));
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const context = await browser.newContext({
    viewport: { width, height },
    locale: 'en-GB',
    timezoneId: timeZone,
    hasTouch: true,
    storageState: signedIn && {
      cookies: [sessionCookie(backend, signedIn.person)],
      origins: [{ origin: address, localStorage: signedIn.stored }],
    },
  });
  const page = await context.newPage();
  page.setDefaultTimeout(60_000);
  const errors: string[] = [];
  const expected: (string | RegExp)[] = [...alwaysExpected];
  page.on('console', (message) => {
    if (message.type() === 'error') errors.push(`${message.text()} (${message.location().url})`);
  });
  page.on('pageerror', (error) => errors.push(String(error.stack ?? error)));

  const journey: Journey = {
    backend,
    address,
    page,
    async scenario(wish) {
      await backend.app.request('/dev/scenario', { method: 'POST', body: JSON.stringify(wish) });
    },
    expectErrors: (...texts) => void expected.push(...texts),
  };
  const open = () => page.goto(`${address}${path}${path.includes('?') ? '&' : '?'}phone`);

  async function close(): Promise<string[]> {
    // Copied before the window closes, because requests that are cut off then are no errors of the app.
    const found = [...errors];
    // A journey's own answer to a request may still be on its way.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.close();
    server.close();
    return found.filter(
      (error) => !expected.some((text) => (typeof text === 'string' ? error.includes(text) : text.test(error))),
    );
  }
  return { journey, open, close };
}
