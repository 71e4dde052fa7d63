import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { type Journey, linkTo, openLink, phones, tab } from './journey';

const phone = phones();

/** How often the app asks for its flags. */
const POLL_MS = 60_000;

const controlTime = ({ page }: Journey) => page.clock.install();

/** As if the user had been in another app for a moment. */
const leaveAndReturn = (page: Page) =>
  page.evaluate(() => {
    for (const value of ['hidden', 'visible']) {
      Object.defineProperty(document, 'visibilityState', { value, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test('a flag changes the running app with the next poll, or when the user comes back to it', async () => {
  const { page, scenario } = await phone({ as: 'parent', before: controlTime });
  await tab(page, 'Explore').waitFor();
  await scenario({ flags: { REMOTE_STATIC_VERSION: '1.0.0/discover' } });
  await page.clock.fastForward(POLL_MS);
  await tab(page, 'Discover').waitFor();
  await scenario({ flags: { REMOTE_STATIC_VERSION: '' } });
  await leaveAndReturn(page);
  await tab(page, 'Explore').waitFor();
});

test('a maintenance leaves the app alone until it begins, covers it, and ends by itself', async () => {
  const { page, scenario } = await phone({ as: 'parent', before: controlTime });
  await tab(page, 'Home', true).waitFor();
  const start = await page.evaluate(() => new Date(Date.now() + 3 * 3_600_000).toISOString());
  await scenario({
    flags: {
      MAINTENANCE_UNDER_MAINTENANCE: true,
      MAINTENANCE_START_TIME: start,
      MAINTENANCE_SCREEN_TITLE: 'We are moving house',
      MAINTENANCE_SCREEN_MESSAGE: 'Please come back at noon.',
    },
  });
  await page.clock.fastForward(POLL_MS);
  await tab(page, 'Services').click();
  await page.clock.fastForward(3 * 3_600_000);
  await leaveAndReturn(page);
  await page.getByText('We are moving house').waitFor();
  await page.screenshot({ path: '/tmp/j2/maintenance.png' });
  await scenario({ flags: { MAINTENANCE_UNDER_MAINTENANCE: false } });
  await page.clock.fastForward(POLL_MS);
  await tab(page, 'Home', true).waitFor();
});

/** A store that has a newer version than this one. */
const offerVersion =
  (minimum: string) =>
  async ({ address, scenario }: Journey) => {
    const entry = { latest: '99.0.0', minimum, unsupported: [], url: `${address}/store/android` };
    const texts = {
      optional: { title: 'A new version is here', message: 'Update Kindora to get the latest improvements.' },
      required: { title: 'Please update Kindora', message: 'This version no longer works. Update to carry on.' },
    };
    await scenario({ documents: { 'upgrade/prod.json': { platform: { android: entry, ios: entry }, ...texts } } });
  };

test('a version that no longer works leads to the store and nowhere else', async () => {
  const { page } = await phone({ as: 'parent', before: offerVersion('99.0.0') });
  const update = page.getByRole('button', { name: 'Update now' });
  await update.waitFor();
  await page.screenshot({ path: '/tmp/j2/upgrade.png' });
  const store = page.waitForEvent('popup');
  await update.click();
  expect((await store).url()).toContain('/store/android');
  await update.waitFor();
  expect(await tab(page, 'Home').count()).toBe(0);
});

test('a newer version is offered once', async () => {
  const { page } = await phone({ as: 'senior', before: offerVersion('1.0.0') });
  await page.getByText('A new version is here').waitFor();
  await page.screenshot({ path: '/tmp/j2/upgrade2.png' });
  await page.getByRole('button', { name: 'Not Now' }).click();
  await tab(page, 'Home', true).waitFor();
  await page.reload();
  await tab(page, 'Home', true).waitFor();
});

test('a link lets its holder into the beta programme, until the code is revoked', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address, scenario } = journey;
  await tab(page, 'Home', true).waitFor();
  const code = () => page.evaluate(() => localStorage.getItem('kindora.betaCode'));
  await openLink(page, `${address}/link/withdrawn`);
  await openLink(page, `${address}/link/early-bird`);
  await expect.poll(code).toBe('early-bird');
  await scenario({ documents: { 'beta/early-bird.json': { status: 'REVOKED' } } });
  await openLink(page, await linkTo(journey, 'dsButtonsPage'));
  await expect.poll(code).toBeNull();
});

test('every page that is visited is reported once', async () => {
  const { page, backend } = await phone({ as: 'parent', before: controlTime });
  for (const name of ['Home', 'Services', 'Explore']) await tab(page, name).click();
  await page.waitForTimeout(500);
  await page.clock.fastForward(5000);
  await page.waitForTimeout(500);
  console.log(JSON.stringify(backend.state.collected, null, 1));
});

test.each([
  { state: 'missing', rules: [{ route: '/mobile/', status: 404 }] },
  { state: 'broken', rules: [{ route: '/mobile/', body: '<!doctype html><title>Sign in to this network</title>' }] },
  { state: 'of another form', rules: [{ route: '/mobile/', body: { platform: [], settings: 7, APPOINTMENTS: null } }] },
])('the app works while its configuration is $state', async ({ rules }) => {
  const { page, expectErrors } = await phone({ as: 'parent', before: ({ scenario }) => scenario({ rules }) });
  expectErrors(/404.*\/mobile\//);
  await tab(page, 'Home', true).waitFor();
  await tab(page, 'Account').click();
});
