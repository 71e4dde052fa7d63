import type { AddressInfo } from 'node:net';
import { resolve } from 'node:path';
import { serve } from '@hono/node-server';
import { type Browser, type BrowserContext, chromium, type Page } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import { type Backend, createBackend } from '../dev-backend/backend';

const appFolder = resolve(import.meta.dirname, '../dist/web');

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

/** Opens a phone-sized window on a fresh backend; the page's console must stay free of errors. */
export async function openPhone(
  browser: Browser,
  { path = '/', width = 390, height = 844 }: { path?: string; width?: number; height?: number } = {},
) {
  const backend = createBackend({ appFolder });
  const server = serve({ fetch: backend.fetch, port: 0 });
  await new Promise((ready) => server.once('listening', ready));
  const address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const context: BrowserContext = await browser.newContext({
    viewport: { width, height },
    locale: 'en-GB',
    timezoneId: 'Asia/Singapore',
    hasTouch: true,
  });
  const page = await context.newPage();
  const errors: string[] = [];
  const expected: (string | RegExp)[] = [];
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

  async function close() {
    await context.close();
    server.close();
    const surprises = errors.filter(
      (error) => !expected.some((text) => (typeof text === 'string' ? error.includes(text) : text.test(error))),
    );
    expect(surprises, 'errors in the console').toEqual([]);
  }
  return { journey, open, close };
}

/** For a test file: `const phone = phones()`, then `const { page } = await phone()` in each test. */
export function phones() {
  let browser: Browser;
  const openPhones: Awaited<ReturnType<typeof openPhone>>[] = [];

  beforeAll(async () => {
    browser = await chromium.connect(inject('browserAddress'));
  });
  afterEach(async () => {
    for (const phone of openPhones.splice(0)) await phone.close();
  });
  afterAll(() => browser.close());

  return async (
    options: Parameters<typeof openPhone>[1] & { before?: (journey: Journey) => Promise<void> | void } = {},
  ) => {
    const phone = await openPhone(browser, options);
    openPhones.push(phone);
    await options.before?.(phone.journey);
    await phone.open();
    return phone.journey;
  };
}
