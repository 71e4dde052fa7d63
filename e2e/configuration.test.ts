import { expect, test } from 'vitest';
import {
  atHome,
  controlTime,
  type Journey,
  leaveAndReturn,
  openLink,
  openRoute,
  passTime,
  phones,
  tab,
} from './journey';

const phone = phones();

/** How often the app asks for its flags. */
const POLL_MS = 60_000;
/** How long the app collects analytics events before it sends them. */
const BATCH_MS = 5000;

test('changed flags reach the running app: texts change, and the maintenance page opens and closes', async () => {
  const { page, scenario } = await phone({ as: 'parent', before: controlTime });
  await atHome(page);
  await scenario({
    flags: {
      REMOTE_STATIC_VERSION: '1.0.0/discover',
      MAINTENANCE_UNDER_MAINTENANCE: true,
      MAINTENANCE_START_TIME: new Date(Date.now() + 3 * 3_600_000).toISOString(),
      MAINTENANCE_SCREEN_TITLE: 'We are moving house',
    },
  });
  await passTime(page, POLL_MS);
  // The maintenance is only announced so far.
  await tab(page, 'Discover').waitFor();

  await scenario({ flags: { MAINTENANCE_START_TIME: new Date(Date.now() - 1000).toISOString() } });
  await passTime(page, POLL_MS);
  await page.getByText('We are moving house').waitFor();
  await scenario({ flags: { MAINTENANCE_UNDER_MAINTENANCE: false } });
  await leaveAndReturn(page);
  await atHome(page);
});

/** Pretends that the store has version 99. */
const offerUpgrade =
  (minimum: string) =>
  ({ address, scenario }: Journey) => {
    const entry = { latest: '99.0.0', minimum, unsupported: [], url: `${address}/store/android` };
    const texts = {
      optional: { title: 'A new version is here', message: 'Update Kindora to get the latest improvements.' },
      required: { title: 'Please update Kindora', message: 'This version no longer works. Update to carry on.' },
    };
    return scenario({ documents: { 'upgrade/prod.json': { platform: { android: entry }, ...texts } } });
  };

test('a version that is no longer supported shows only the update', async () => {
  const { page } = await phone({ as: 'parent', before: offerUpgrade('99.0.0') });
  const update = page.getByRole('button', { name: 'Update now' });
  const store = page.waitForEvent('popup');
  await update.click();
  expect((await store).url()).toContain('/store/android');
  await update.waitFor();
  expect(await tab(page, 'Home').count()).toBe(0);
});

test('an optional update is offered only once', async () => {
  const { page } = await phone({ as: 'senior', before: offerUpgrade('1.0.0') });
  await page.getByRole('button', { name: 'Not Now' }).click();
  await atHome(page);
  // If the app offered the version again, the offer would cover the tabs.
  await page.reload();
  await atHome(page);
});

test('a link with a beta code opens the beta programme until the code is revoked', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address, backend, scenario } = journey;
  await atHome(page);
  const code = () => page.evaluate(() => localStorage.getItem('kindora.betaCode'));
  const isLookedUp = (name: string) => backend.state.requests.some(({ path }) => path === `/mobile/beta/${name}.json`);
  await openLink(page, `${address}/link/withdrawn`);
  await expect.poll(() => isLookedUp('withdrawn')).toBe(true);
  expect(await code()).toBeNull();
  await openLink(page, `${address}/link/early-bird`);
  await expect.poll(code).toBe('early-bird');
  await scenario({ documents: { 'beta/early-bird.json': { status: 'REVOKED' } } });
  await openRoute(journey, 'dsButtonsPage');
  await expect.poll(code).toBeNull();
});

test('analytics report each visit of a page once', async () => {
  const { page, address } = await phone({ as: 'parent', before: controlTime });
  for (const name of ['Services', 'Explore', 'Home']) await tab(page, name).click();
  const visits = async () => {
    await passTime(page, BATCH_MS);
    const collected: { kind: string; params: { screen_name?: string } }[] = await (
      await fetch(`${address}/dev/collected`)
    ).json();
    return collected.filter(({ kind }) => kind === 'screen').map(({ params }) => params.screen_name);
  };
  await expect.poll(visits).toEqual(['home', 'digitalServiceLandingPage', 'explorePage', 'home']);
});

test.each([
  { state: 'the login page of a network', body: '<!doctype html><title>Sign in to this network</title>' },
  { state: 'JSON of another form', body: { platform: [], settings: 7, APPOINTMENTS: null, f: 'x' } },
])('the app works if its configuration documents are $state', async ({ body }) => {
  const rules = ['/mobile/', '/configuration-files/', '/remote-static/'].map((route) => ({ route, body }));
  const { page, expectErrors } = await phone({ as: 'parent', before: ({ scenario }) => scenario({ rules }) });
  // The home page reports an error for each document that it can't read.
  expectErrors('homepage order', 'Error fetching key moments', 's3 config for carousel');
  await atHome(page);
  await page.getByRole('heading', { name: 'Civlane' }).waitFor();
  await tab(page, 'Account').click();
  await tab(page, 'Account', true).waitFor();
});
