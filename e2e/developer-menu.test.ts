import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, goBack, openRoute, phones } from './journey';

const phone = phones();

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).filter({ visible: true });

test('staff open the developer menu from the profile, end their session and see the remaining data', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  await atHome(page);
  await openRoute(journey, 'profileSummaryPage');
  await page.getByTestId('identity-card').getByRole('button', { name: 'Identity' }).click();
  await button(page, 'Confirm').click();
  await button(page, 'DEV MENU NAV').click();
  await page.getByText('Current auth level: 2').waitFor();
  const [token] = (await page.context().cookies(address)).filter(({ name }) => name === 'QELToken');
  const end = token?.value.slice(-4);
  await page.getByText(`****${end}`, { exact: true }).waitFor();
  expect(await page.locator('body').innerText()).not.toContain(token?.value);

  await button(page, 'Options').click();
  await button(page, 'Session Timeout (Downgrade to L1)').click();
  await goBack(page);
  await page.getByText('Current auth level: 1').waitFor();
  await page.getByText(/"secureStorageName":"MAREN SOLVIK".*"secureStorageKtwx":"Sxxxx\d{3}[A-Z]"/).waitFor();

  await button(page, 'Version').click();
  await page.getByText(/Backend Version\s+1\.0\.0-local/).waitFor();
  await button(page, 'OK').click();
});

test('a floating button replaces the one on the home page, and opens the developer menu on a double tap', async () => {
  const { page } = await phone({
    as: 'parent',
    before: ({ scenario }) =>
      scenario({ documents: { 'feature-toggle/prod.json': { DEVELOPER_MENU: { status: 'SHOW' } } } }),
  });
  await atHome(page);
  await button(page, 'DEV MENU NAV').click();
  await button(page, 'Show/Hide dev floating menu btn').click();
  const floating = page.getByTestId('dev-overlay-tapgesture');
  await floating.waitFor();
  await goBack(page);
  await atHome(page);
  expect(await button(page, 'DEV MENU NAV').count()).toBe(0);
  await floating.dblclick();
  await button(page, 'Show/Hide dev floating menu btn').click();
  await floating.waitFor({ state: 'detached' });
});
