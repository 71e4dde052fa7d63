import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { serve } from '@hono/node-server';
import type { Browser, Page } from 'playwright-core';
import { type Backend, createBackend } from '../dev-backend/backend';

/** KINDORA_APP names another build, for somebody who works while others use this one. */
export const appFolder = resolve(import.meta.dirname, '..', process.env.KINDORA_APP ?? 'dist/web');

export const chromiumOptions = {
  executablePath: process.env.CHROMIUM ?? '/usr/bin/chromium',
  args: [
    '--disable-background-networking',
    '--disable-component-update',
    '--disable-sync',
    '--disable-gpu',
    '--disable-quic',
  ],
};

/** The browser writes every refused request to the console, also those that are an answer like any other. */
const alwaysExpected = [
  // Somebody has not stored any preferences yet.
  /404.*\/user-preference/,
  // The end of a link may be a beta code, and mostly isn't.
  /404.*\/mobile\/beta\//,
];

/** What the app had stored on the phone of somebody who has logged in and finished onboarding. */
export type SignedIn = { person: string; stored: { name: string; value: string }[] };

export type PhoneOptions = {
  path?: string;
  width?: number;
  height?: number;
  signedIn?: SignedIn;
  /** Somewhere abroad. */
  timeZone?: string;
  /** The introduction to the tabs, which lies over the first home page until it is tapped away. */
  withIntroduction?: boolean;
};

type ScenarioWish = Record<string, unknown>;

export type Journey = {
  backend: Backend;
  address: string;
  page: Page;
  /** Changes what the backend does, as `POST /dev/scenario` would. */
  scenario(wish: ScenarioWish): Promise<void>;
  /** Console errors that the journey provokes on purpose. */
  expectErrors(...texts: (string | RegExp)[]): void;
};

/** The session that a login would have opened on this backend. */
function sessionCookie({ state: { sessions } }: Backend, key: string) {
  const person = sessions.person(key);
  if (!person) throw new Error(`Nobody has the key "${key}"`);
  const expires = Date.now() / 1000 + 86_400;
  const place = { domain: 'localhost', path: '/', expires, httpOnly: false, secure: false, sameSite: 'Lax' as const };
  return { name: 'QELToken', value: sessions.start(person).token, ...place };
}

/** Opens a phone-sized window on a fresh backend. `close` gives the errors that nobody expected in the page's console. */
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
    // Whatever closing cuts off is no error of the app.
    const found = [...errors];
    await context.close();
    server.close();
    return found.filter(
      (error) => !expected.some((text) => (typeof text === 'string' ? error.includes(text) : text.test(error))),
    );
  }
  return { journey, open, close };
}
