import { type Browser, chromium, type Locator, type Page, type Request } from 'playwright-core';
import { afterAll, afterEach, beforeAll, expect, inject } from 'vitest';
import { type Journey, openPhone, type PhoneOptions, type SignedIn, webPage } from './phone';

export { type Journey, webPage };

type Options = Omit<PhoneOptions, 'signedIn'> & {
  /** The key of a person who has logged in on this phone before, and whose session is open. */
  as?: string;
  /** Runs before the app starts. */
  before?: (journey: Journey) => unknown;
};

const signedInAs = async (person: string): Promise<SignedIn> => {
  const response = await fetch(`${inject('signedInAddress')}/${person}`);
  if (!response.ok) throw new Error(`Could not sign in ${person}: ${await response.text()}`);
  return response.json();
};

/**
 * Opens phones for a test file: `const phone = phones()`, then `const { page } = await phone()` in each test. A test
 * fails if the page's console contains unexpected errors.
 */
export function phones() {
  let browser: Browser;
  const openPhones: Awaited<ReturnType<typeof openPhone>>[] = [];

  beforeAll(async () => {
    browser = await chromium.connect(inject('browserAddress'));
  });
  afterEach(async ({ task }) => {
    if (task.result?.state === 'fail') {
      const path = `.cache/journeys/${task.name.replace(/\W+/g, '-')}.png`;
      await openPhones
        .at(-1)
        ?.journey.page.screenshot({ path, timeout: 10_000 })
        .catch(() => {});
    }
    const errors = await Promise.all(openPhones.splice(0).map((phone) => phone.close()));
    expect(errors.flat(), 'errors in the console').toEqual([]);
  });
  afterAll(() => browser.close());

  return async ({ as, before, ...options }: Options = {}) => {
    const phone = await openPhone(browser, { ...options, signedIn: as ? await signedInAs(as) : undefined });
    openPhones.push(phone);
    await before?.(phone.journey);
    await phone.open();
    return phone.journey;
  };
}

export const tab = (page: Page, name: string, selected?: boolean) => page.getByRole('tab', { name, selected });

/**
 * Waits until the home page is open and nothing covers it. The splash animation stays for a moment and catches all
 * taps.
 */
export const atHome = (page: Page) => tab(page, 'Home', true).click({ trial: true });

const openRequests = new WeakMap<Page, Set<Request>>();

/** For use as `before`: replaces the page's clock, so that the journey can move it forward with `passTime`. */
export function controlTime({ page }: Journey) {
  const open = new Set<Request>();
  openRequests.set(page, open);
  // The stream of push messages never ends.
  page.on('request', (request) => request.resourceType() !== 'eventsource' && open.add(request));
  page.on('requestfinished', (request) => open.delete(request));
  page.on('requestfailed', (request) => open.delete(request));
  return page.clock.install();
}

/** Moves the page's clock forward. Waits for open requests first, because they would time out. */
export async function passTime(page: Page, milliseconds: number) {
  await expect.poll(() => openRequests.get(page)?.size).toBe(0);
  await page.clock.fastForward(milliseconds);
}

/** Simulates a user who opens another app for a moment. */
export const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

/** Creates a dynamic link to a route. The route's query becomes the payload. */
async function linkTo({ address }: Journey, route: string): Promise<string> {
  const { link } = await (await fetch(`${address}/dev/open/${route}`)).json();
  return link;
}

/** Opens a link to the app, as another app or a web page would. */
export const openLink = (page: Page, link: string) =>
  page.evaluate((it) => window.postMessage({ link: it }, window.location.origin), link);

/** Opens a page of the app directly, by a dynamic link. */
export const openRoute = async (journey: Journey, route: string) =>
  openLink(journey.page, await linkTo(journey, route));

/** A button of the page in front. The pages below it stay in the document, with their buttons. */
export const button = (page: Page, name: string | RegExp) =>
  page.getByRole('button', { name }).filter({ visible: true });

/** Sets the focus once the loading overlay has gone. Nothing below the overlay takes it, and `focus()` doesn't wait. */
export const focus = (element: Locator) => element.and(element.page().locator(':not([inert] *)')).focus();

/** Presses the back button of the page in front. */
export const goBack = (page: Page) => page.getByLabel('back').last().click();

/** Changes the display name on the account page. */
export async function saveDisplayName(page: Page, name: string) {
  await button(page, 'Edit display name').click();
  await page.getByRole('textbox', { name: 'Display name' }).fill(name);
  await button(page, 'Save display name').click();
}

/** Scrolls down until the row exists. Long lists load and render only the rows near those in view. */
export async function scrollTo(list: Locator, row: Locator) {
  while ((await row.count()) === 0) {
    await list.evaluate((it) => it.scrollBy(0, 600));
    await list.page().waitForTimeout(100);
  }
}

/** For use as `before`: switches off the introduction that covers the profile's summary on the first visit. */
export const withoutAnnouncements = ({ scenario }: Journey) =>
  scenario({ rules: [{ route: '/recordia/feature-announcements', body: { data: [] } }] });
