/*
 * Opens a person's records from the Account tab, including a failed load, hidden values, a logout
 * from outside and the way to the fund's website. Both tests switch off announcements before the
 * app starts and enter through `openProfile`. The backend's scenario rules cause the failure and
 * the logout, and its request log confirms the last step.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, button, goBack, phones, tab, webPage, withoutAnnouncements } from './journey';
import { logIn } from './signed-in';

const phone = phones();

async function openProfile(page: Page) {
  await atHome(page);
  await tab(page, 'Account').click();
  await button(page, 'Profile').click();
}

test("the profile opens the records of a person and their family once the phone's owner has confirmed", async () => {
  const journey = await phone({ as: 'newcomer', before: withoutAnnouncements });
  const { page, scenario } = journey;
  await atHome(page);
  // Each console error is stored as its text followed by the address in brackets, so one pattern
  // can cover both the status and the path.
  journey.expectErrors(/500.*\/recordia/);
  // Without `times`, the rule stays in force until it is cleared.
  await scenario({ rules: [{ route: '/recordia/api/v3/me', status: 500 }] });
  await openProfile(page);
  await button(page, 'Try again').waitFor();
  await scenario({ clear: true });
  // Switched off again after the clear and before the retry.
  await withoutAnnouncements(journey);
  await button(page, 'Try again').click();

  await button(page, 'Identity').click();
  await button(page, 'Confirm').click();
  const personal = page.getByTestId('personal-details-card');
  await personal.getByText('TEODOR VASK').waitFor();
  await personal.getByText('Hide').click();
  // Matches a masked number such as "S••••123A": the middle is hidden, the last three digits and
  // the letter stay.
  await personal.getByText(/^S••••\d{3}[A-Z]$/).waitFor();
  await page.getByText('41 CEDAR TERRACE').waitFor();
  await goBack(page);

  await button(page, 'Family').click();
  await page.getByText('Trinidad and Tobago').waitFor();
  await page.getByText('LUMI VASK').waitFor();
  await button(page, 'Sponsored children').click();
  await page.getByText(/granted under your sponsorship/).waitFor();
  await button(page, 'OK').click();
  await goBack(page);

  // After a logout, the protected page must not ask for the phone's owner any more.
  await button(page, 'Identity').click();
  await personal.waitFor();
  await scenario({ push: { data: { action: 'LOGOUT' } } });
  // A trial click does all checks of a click without pressing. It fails if something still covers
  // the button, which a mere wait for the text wouldn't notice.
  await page.getByText("Let's get started").click({ trial: true });
});

test("the finances lead to the contribution history and to the fund's own website", async () => {
  const { page, backend } = await phone({ as: 'parent', before: withoutAnnouncements });
  await openProfile(page);
  await button(page, 'Verify').click();
  await logIn(page, 'Maren Solvik');
  await page.getByTestId('rvz-balances-card').getByText('$ 135,671.15').waitFor();

  await page.getByRole('link', { name: 'View contribution history' }).click();
  const history = page.getByTestId('contribution-history-card');
  expect(await history.getByText(/^Credited on/).count()).toBe(15);
  await history.getByText('Hide').click();
  // Amounts are written like "$ 135,671.15", so no match means that all of them are hidden.
  expect(await history.getByText(/^\$ \d/).count()).toBe(0);
  await goBack(page);

  await page.getByRole('link', { name: /^Log in to your RVZ account/ }).click();
  await webPage(page).getByRole('heading', { name: 'Member services' }).waitFor();
  // The heading has appeared by now, so the request is already in the log.
  expect(backend.state.requests.some(({ path }) => path.endsWith('/RvzMemberPortalServices'))).toBe(true);
});
