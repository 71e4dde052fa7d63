import { expect, test } from 'vitest';
import { atHome, goBack, type Journey, openRoute, phones } from './journey';
import { logIn } from './signed-in';

const phone = phones();

/** Opens another page while the current one still waits for a response from `route`, which arrives afterwards. */
async function leaveWhileWaiting(journey: Journey, route: string, open: () => Promise<unknown>) {
  const { page, scenario } = journey;
  const answered = page.waitForResponse((response) => response.url().includes(route));
  const asked = page.waitForRequest((request) => request.url().includes(route));
  await open();
  await asked;
  await openRoute(journey, 'languagePreferencePage');
  // Nothing may cover the new page: neither what the late response opens, nor the loading overlay of the previous page.
  const isFree = () => page.getByRole('radio', { name: 'Melayu' }).click({ trial: true });
  await isFree();
  await scenario({ release: route });
  await answered;
  await page.waitForTimeout(500);
  await isFree();
}

test('a late response opens nothing over another page, and is there when the user returns', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, scenario, expectErrors } = journey;
  expectErrors('500', '401');
  await atHome(page);

  const toDo = '/notification/api/inbox/action-item/single';
  await scenario({ rules: [{ route: toDo, hold: true, times: 1 }] });
  await leaveWhileWaiting(journey, toDo, () => page.getByTestId('action-item-touchable-component').first().click());
  await goBack(page);
  await atHome(page);

  const events = '/content/api/v2/querySummaries';
  await scenario({ rules: [{ route: events, hold: true, status: 500, times: 1 }] });
  await leaveWhileWaiting(journey, events, () => openRoute(journey, 'events'));
  await goBack(page);
  await page.getByText('22 results • All Regions').waitFor();

  const profile = '/recordia/api/v3/me';
  await scenario({ endSessions: true, rules: [{ route: profile, hold: true, times: 1 }] });
  await leaveWhileWaiting(journey, profile, () => openRoute(journey, 'profileSummaryPage'));
  await goBack(page);
  await logIn(page, 'Maren Solvik');
  await page.getByText('Passport available for renewal').waitFor();
  expect(await page.getByRole('button', { name: 'Try again' }).count()).toBe(0);
});

test('a wallet stays as it is when the home page behind it fails to load', async () => {
  const overview = '/benefits/api/v2';
  const journey = await phone({
    as: 'parent',
    before: ({ scenario }) => scenario({ rules: [{ route: overview, hold: true, status: 500, times: 1 }] }),
  });
  const { page, backend, scenario, expectErrors } = journey;
  expectErrors(overview);
  await expect.poll(() => backend.state.scenario.waiting.length).toBe(1);
  await openRoute(journey, 'pursavoMVZBenefits?benefitId=mvf');
  const scan = page.getByRole('button', { name: 'Scan QR code to pay' });
  await scan.click({ trial: true });
  // On a slow machine, the app has aborted the request by now. The wallet must not change in that case, either.
  await scenario({ release: overview });
  await page.waitForTimeout(1000);
  await scan.click({ trial: true });
});
