/*
 * Checks how the app starts and how links and keys behave once it runs. Most tests use `phone`
 * with a person who is already signed in; those without one go through onboarding and `logIn`.
 * Network trouble must be in place before the first request, so it is set up in `before`, and
 * later steps release or clear it. Console errors that a test provokes are announced through
 * `expectErrors`.
 */
import type { Page } from 'playwright-core';
import { expect, test, vi } from 'vitest';
import { createLinks } from '../dev-backend/dynamic-links';
import { atHome, focus, openRoute, phones, tab, webPage } from './journey';
import { logIn } from './signed-in';

const phone = phones();

const startButton = (page: Page) => page.getByText("Let's get started");
/**
 * One recognisable element for each of the two design pages that the links open.
 */
const designPage = {
  buttons: (page: Page) => page.getByRole('button', { name: 'Tertiary' }).first(),
  labels: (page: Page) => page.getByText('H4', { exact: true }),
};

test('the first start leads through onboarding and a login to the tabs, the next one straight to them', async () => {
  const { page } = await phone();
  await startButton(page).click();
  await logIn(page, 'Maren Solvik');
  // "Home" comes last, because the app starts there and an earlier press would change nothing.
  for (const name of ['Services', 'Explore', 'Account', 'Home']) {
    await tab(page, name).click();
    await tab(page, name, true).waitFor();
  }
  // Local storage and cookies survive a reload, so the tabs must appear without another login.
  await page.reload();
  await atHome(page);
});

test('a start without a connection shows a message, and continues when there is one', async () => {
  const { page, expectErrors } = await phone({
    // The app itself still arrives, as from a phone's storage.
    before: async ({ page }) => {
      // `route.fetch` doesn't go through the page's network, so these files arrive even offline.
      // The pattern covers the start page, whose address ends in "/?phone", and the app's scripts
      // and assets. Other requests fail.
      await page.route(/\/(\?phone|_expo\/.*|assets\/.*)$/, async (route) =>
        route.fulfill({ response: await route.fetch() }),
      );
      // Comes after the route is in place and before the app opens.
      await page.context().setOffline(true);
    },
  });
  expectErrors('net::ERR_INTERNET_DISCONNECTED');
  const message = page.getByText('No connection found');
  const retry = page.getByRole('button', { name: 'Try again' });
  await message.waitFor();
  // Still offline, so the retry must end at the same message.
  await retry.click();
  await message.waitFor();
  await page.context().setOffline(false);
  // The button works once the page has noticed the connection.
  await vi.waitFor(async () => {
    // The button may vanish between the check and the click. The short limit makes such a click
    // fail quickly, and the next round tries again.
    if (await retry.isVisible()) await retry.click({ timeout: 500 });
    await startButton(page).waitFor({ timeout: 1000 });
  }, 60_000);
});

test('the app starts if the configuration host is slow or fails', async () => {
  // Names the held route in the rule and again in the release, so both must stay the same.
  const slow = '/mobile/feature-toggle';
  const { page, expectErrors, scenario } = await phone({
    before: ({ scenario }) =>
      scenario({
        rules: [
          { route: slow, hold: true, times: 1 },
          { route: '/mobile/app-config', status: 503 },
        ],
      }),
  });
  expectErrors('503');
  // Shows that the app is really waiting for the held answer before it is released.
  await page.getByLabel('Loading').waitFor();
  await scenario({ release: slow });
  await startButton(page).click();
  await logIn(page, 'Maren Solvik');
  await atHome(page);
});

test('the app starts if the configuration host never responds, and accepts a late configuration', async () => {
  const { page, expectErrors, scenario } = await phone({
    as: 'parent',
    // Both groups of configuration requests get no answer at all, so the app must get to its home
    // page without them.
    before: ({ scenario }) =>
      scenario({
        documents: { 'feature-toggle/prod.json': { CONFIG_CAT_TOGGLE: { status: 'HIDE' } } },
        rules: ['/mobile/', '/configuration-files/'].map((route) => ({ route, hold: true })),
      }),
  });
  expectErrors('homepage order');
  await atHome(page);
  // The late configuration disables the flag service, and with it the flag that hides the introduction to the tabs in
  // journeys. So the introduction may appear now.
  await page.addLocatorHandler(page.getByTestId('bottom-nav-feature-announcement-overlay'), (it) => it.click());
  await scenario({ clear: true });
  // A press is lost if the introduction appears at the same moment.
  await vi.waitFor(async () => {
    // The second line confirms that the press took effect. If not, both are repeated.
    await tab(page, 'Account').click();
    await tab(page, 'Account', true).waitFor({ timeout: 1000 });
  }, 60_000);
});

test('a link that launches the app opens its page after the onboarding', async () => {
  const { page } = await phone({ path: '/dev/open/dsButtonsPage' });
  await startButton(page).click();
  await logIn(page, 'Maren Solvik');
  await designPage.buttons(page).waitFor();
});

test('a link opens its page while the app runs, and a forged link opens nothing', async () => {
  // Comes from a separate `createLinks`, not from the phone's backend, so the backend must not
  // accept it.
  const forged = createLinks().codeFor({ route: 'dsButtonsPage', type: 'push' });
  const journey = await phone({ as: 'parent', path: `/link/${forged}` });
  const { page } = journey;
  await atHome(page);
  await openRoute(journey, 'dsLabelsPage');
  // The second link does work. The absence of the buttons page is thus due to the forged code, not
  // to links in general.
  await designPage.labels(page).waitFor();
  // Pages below the one in view stay in the document.
  expect(await designPage.buttons(page).count()).toBe(0);
});

test('a link to a page that does not exist opens "Page not found"', async () => {
  const { page } = await phone({ as: 'parent', path: '/dev/open/noSuchPage' });
  await page.getByText('Page not found').waitFor();
  // The app was launched by the link, with no earlier page to return to, and must still reach the
  // home page.
  await page.getByRole('button', { name: 'back' }).click();
  await atHome(page);
});

test.each([
  { place: 'modal', path: '/services/family-grant' },
  { place: 'page', path: '/services/full-page' },
])('a web page in a $place leads back to the home page', async ({ path }) => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  await tab(page, 'Services').click();
  await openRoute(journey, `webViewPage?url=${address}${path}`);
  const child = webPage(page).getByLabel("Child's name");
  const home = webPage(page).getByRole('button', { name: 'Go to the home page' });
  // The web page starts either with a form or directly with the button for home. `first` avoids an
  // error if both match.
  await child.or(home).first().waitFor();
  // Only the form needs an answer before the button for home can be pressed.
  if (await child.isVisible()) {
    await child.fill('Iva');
    await webPage(page).getByRole('button', { name: 'Send' }).click();
  }
  await home.click();
  await atHome(page);
});

test('the Escape key closes a web page, and keys reach nothing below the loading overlay', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address, scenario } = journey;
  await atHome(page);
  await openRoute(journey, `webViewPage?url=${address}/services/open-day`);
  // An Escape that closes a window of the browser: the page only sees the key's release.
  await webPage(page).getByRole('heading', { name: 'Open day' }).click();
  await page.keyboard.up('Escape');
  await page.waitForTimeout(1500);
  // A full press this time, down and up, which does close the web page.
  await page.keyboard.press('Escape');
  await page.locator('iframe').waitFor({ state: 'detached' });

  // Gives the keys below a target under the overlay.
  await focus(tab(page, 'Home'));
  // The app asks whether "noSuchPage" is a beta code. Holding that answer keeps the loading
  // overlay in place.
  await scenario({ rules: [{ route: '/mobile/beta', hold: true }] });
  await openRoute(journey, 'noSuchPage');
  await page.getByRole('progressbar', { name: 'Loading' }).waitFor();
  await page.keyboard.press('Tab');
  // If Tab and Enter reached the tabs, another one could open, and the way back wouldn't end at
  // home.
  await page.keyboard.press('Enter');
  await scenario({ clear: true });
  await page.getByRole('button', { name: 'back' }).click();
  await atHome(page);
});
