import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, type Journey, openRoute, phones, webPage } from './journey';
import { choosePerson, logIn } from './signed-in';

const phone = phones();

const maren = /Maren|Solvik|Lantern Walk|310012/i;
const startButton = (page: Page) => page.getByText("Let's get started");

interface Fiber {
  memoizedProps?: { store?: { getState?(): unknown } };
  child?: Fiber;
  sibling?: Fiber;
}

/**
 * Returns everything that the app knows about its user: the store, and the browser's local storage. Finds the store in
 * React's internal tree, like React's developer tools.
 */
const knowledge = (page: Page) =>
  page.evaluate(() => {
    const root = document.getElementById('root') ?? document.body;
    const key = Object.keys(root).find((name) => name.startsWith('__reactContainer')) ?? '';
    const storeIn = (fiber?: Fiber): unknown =>
      fiber && (fiber.memoizedProps?.store?.getState?.() ?? storeIn(fiber.child) ?? storeIn(fiber.sibling));
    const state = storeIn(Reflect.get(root, key).stateNode.current);
    if (!state) throw new Error('The store was not found');
    return JSON.stringify([state, { ...localStorage }]);
  });

/** Waits first, because the app trusts its last check of the session for two seconds. */
async function endSession({ page, scenario, expectErrors }: Journey) {
  await page.waitForTimeout(2000);
  expectErrors('401');
  await scenario({ endSessions: true });
}

/** Opens a page that needs a full session. Without one, the app asks for a login. */
const openProtectedPage = async (journey: Journey) =>
  openRoute(journey, 'birthRegistration?useSSO=true&applicationId=A-17');

test('a login can be tried again after the user has refused consent or closed the page', async () => {
  const { page, expectErrors } = await phone();
  // After a refused consent, the app has no code, and the backend rejects its request.
  expectErrors('400');
  await startButton(page).click();
  await choosePerson(page, 'Maren Solvik');
  await webPage(page).getByRole('button', { name: 'Cancel' }).press('Enter');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();

  await startButton(page).click();
  await webPage(page).getByRole('button', { name: 'Log in' }).waitFor();
  await page.getByText('Done').click();
  await page.locator('iframe').waitFor({ state: 'detached' });

  await startButton(page).click();
  await logIn(page, 'Maren Solvik');
  await atHome(page);
});

test('a page that needs a session asks for a login after the session has expired, then opens', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await endSession(journey);
  await openProtectedPage(journey);
  await logIn(page, 'Maren Solvik');
  await webPage(page).getByText('Thank you, Maren Solvik').waitFor();
});

test('a login with full consent on a web page signs the app in', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  await atHome(page);
  await endSession(journey);
  const login = `${address}/auth-forwarder/api/auth-user/consent/v2?consentType=FULL`;
  await openRoute(journey, `webViewPage?url=${encodeURIComponent(login)}`);
  await choosePerson(page, 'Maren Solvik');
  await page.getByText('Consent required').waitFor();
  await webPage(page).getByText('Family and children').waitFor();
  await webPage(page).getByRole('button', { name: 'Agree' }).press('Enter');
  await page.locator('iframe').waitFor({ state: 'detached' });
  // The app takes two web pages within a second for a double tap.
  await page.waitForTimeout(1000);
  await openProtectedPage(journey);
  await webPage(page).getByText('Thank you, Maren Solvik').waitFor();
});

test("a login that fails before the person is known leaves the user's data unchanged", async () => {
  const journey = await phone({ as: 'parent' });
  const { page, scenario, expectErrors } = journey;
  await atHome(page);
  await endSession(journey);
  await page.getByText('View all').first().click();
  expectErrors('net::ERR');
  await scenario({ rules: [{ route: '/recordia', status: 0 }] });
  await logIn(page, 'Dario Lindqvale');
  const cancel = page.getByRole('alertdialog').getByRole('button', { name: 'Cancel' });
  await cancel.waitFor();
  // The pages below load again when the connection returns.
  for (const isOffline of [true, false]) await page.context().setOffline(isOffline);
  await page.waitForTimeout(1000);
  expect(await knowledge(page)).not.toMatch(/Dario/i);
  await cancel.click();
  await atHome(page);
  expect(await knowledge(page)).toMatch(maren);

  await scenario({ clear: true });
  await openProtectedPage(journey);
  await logIn(page, 'Maren Solvik');
  await webPage(page).getByText('Thank you, Maren Solvik').waitFor();
});

test('another user who logs in sees no data of the previous user', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  expect(await knowledge(page)).toMatch(maren);
  await endSession(journey);
  await openProtectedPage(journey);
  await logIn(page, 'Benedek Tarn');
  await page.getByText('You are logging in with a different user.').waitFor();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await webPage(page).getByText('Thank you, Benedek Tarn').waitFor();
  const known = await knowledge(page);
  expect(known).toMatch(/Benedek/i);
  expect(known).not.toMatch(maren);
});

test('a logout deletes all data of the user, even if the backend does not respond', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address, scenario, expectErrors } = journey;
  // The refresh of the session may be among the requests that are held back, and is refused after the logout.
  expectErrors(/401.*refresh-token/);
  await atHome(page);
  await openRoute(journey, `webViewPage?url=${address}/services/family-grant`);
  await webPage(page).getByText('Signed in as Maren Solvik').waitFor();
  await scenario({ rules: ['/auth-forwarder', '/recordia', '/mobile'].map((route) => ({ route, hold: true })) });
  await webPage(page).getByText('Log out').click();
  await startButton(page).waitFor();
  await expect.poll(() => knowledge(page)).not.toMatch(maren);
  // An answer that was on its way during the logout may bring the token back for a moment.
  await expect.poll(async () => (await page.context().cookies()).map(({ name }) => name)).not.toContain('QELToken');
  await scenario({ clear: true });
  await page.reload();
  await startButton(page).waitFor();
  expect(await knowledge(page)).not.toMatch(maren);
});

test('seniors see larger text', async () => {
  const sizeFor = async (person: string) => {
    const { page } = await phone({ as: person });
    const text = page.getByText('Upcoming appointments').first();
    await text.waitFor();
    return text.evaluate((element) => Number.parseFloat(getComputedStyle(element).fontSize));
  };
  expect(await sizeFor('senior')).toBeGreaterThan(await sizeFor('parent'));
});
