import { existsSync, mkdirSync, readFileSync, renameSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Browser, Page, Request } from 'playwright-core';
import { openPhone, type SignedIn } from '../../e2e/phone';
import { signIn } from '../../e2e/signed-in';
import { inLanguage } from '../../phones/signed-in';
import { buildWeb } from '../build-web.mjs';
import type { Place } from '../pictures';

/** Long enough for a transition between pages. */
const QUIET_MS = 900;
/** The picture is taken after this time even if some requests are still unanswered. */
const PATIENCE_MS = 6000;

/** Returns a function that waits until the page shows a text, and for `QUIET_MS` no request has been open. */
function watchRequests(page: Page) {
  const open = new Set<Request>();
  let lastChange = Date.now();
  const change = () => {
    lastChange = Date.now();
  };
  const end = (request: Request) => {
    if (open.delete(request)) change();
  };
  page.on('request', (request) => {
    if (request.resourceType() === 'eventsource') return;
    open.add(request);
    change();
  });
  page.on('requestfinished', end);
  page.on('requestfailed', end);
  return async () => {
    await page.getByText(/\S/).filter({ visible: true }).first().waitFor();
    const start = Date.now();
    change();
    while (Date.now() - lastChange < QUIET_MS || open.size > 0) {
      if (Date.now() - start > PATIENCE_MS) break;
      await page.waitForTimeout(100);
    }
  };
}

/** Finds an element by its label or text. Of several visible ones, the last is on top. */
const named = (page: Page, text: string) =>
  page.getByLabel(text).or(page.getByText(text)).filter({ visible: true }).last();

const stepsOn = (page: Page) => ({
  tap: (text: string) => named(page, text).click(),
  async type(value: string) {
    const [label = '', ...text] = value.split('=');
    await page.getByLabel(label).or(page.getByPlaceholder(label)).filter({ visible: true }).last().fill(text.join('='));
  },
  scroll: (text: string) => named(page, text).scrollIntoViewIfNeeded(),
  wait: (milliseconds: string) => page.waitForTimeout(Number(milliseconds)),
});

/** Makes the window higher until nothing is left to scroll. The app scrolls inside the page, not the page itself. */
async function grow(page: Page) {
  for (let tries = 0; tries < 10; tries += 1) {
    const { width = 0, height = 0 } = page.viewportSize() ?? {};
    const missing = await page.evaluate(() => {
      const inView = document.elementsFromPoint(innerWidth / 2, innerHeight / 2);
      return Math.max(0, ...inView.map((it) => it.scrollHeight - it.clientHeight));
    });
    if (missing < 1 || height > 8000) return;
    await page.setViewportSize({ width, height: height + missing });
    await page.waitForTimeout(300);
  }
}

/** Logging in takes seconds, so a login is stored and reused for the day. As on a phone, it outlives new builds. */
async function signedInAs(browser: Browser, person: string, isAnew: boolean): Promise<SignedIn> {
  const folder = join('.cache', 'signed-in');
  const file = join(folder, `${person}-${new Date().toDateString().replaceAll(' ', '-')}.json`);
  if (existsSync(file) && !isAnew) return JSON.parse(readFileSync(file, 'utf8'));
  const signedIn = await signIn(browser, person);
  mkdirSync(folder, { recursive: true });
  writeFileSync(`${file}.${process.pid}`, JSON.stringify(signedIn));
  renameSync(`${file}.${process.pid}`, file);
  return signedIn;
}

const speaking = ({ person, stored }: SignedIn, language: string): SignedIn => ({
  person,
  stored: stored.map(({ name, value }) => ({ name, value: inLanguage(language, name, value) })),
});

export const inBrowser: Place = async (browser, { route, person, isLoginNew, language, scenario }) => {
  await buildWeb({ orLast: true });
  const known = person ? await signedInAs(browser, person, isLoginNew) : undefined;
  const signedIn = known && language ? speaking(known, language) : known;
  return async (size) => {
    const { journey, open, close } = await openPhone(browser, { path: `/dev/open/${route}`, ...size, signedIn });
    const { page, address } = journey;
    const settle = watchRequests(page);
    if (scenario) await journey.scenario(scenario);
    await open();
    return {
      settle,
      steps: stepsOn(page),
      async save(path, isLong) {
        if (isLong) await grow(page);
        await page.screenshot({ path });
      },
      close: async () => (await close()).map((error) => `Console: ${error.replaceAll(address, '')}`),
    };
  };
};
