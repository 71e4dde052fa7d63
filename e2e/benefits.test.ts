import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, goBack, type Journey, openRoute, phones, webPage } from './journey';

const phone = phones();

async function openBenefits(journey: Journey) {
  await atHome(journey.page);
  await openRoute(journey, 'benefitsList');
  await journey.page.getByTestId(/senior-benefits-banner$/).waitFor();
}

const openRow = (page: Page, id: string) => page.getByTestId(`barSelector-${id}`).click();

test('a senior opens the page of every scheme', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  await openBenefits(journey);
  const actionNeeded = page.getByTestId('benefits-list').getByText('Action needed');
  await actionNeeded.first().waitFor();
  expect(await actionNeeded.count()).toBe(2);

  await openRow(page, 'zelmoraGenerationPackage');
  await page.getByRole('link', { name: '1800 555 0160' }).first().waitFor();
  await page.getByText('Additional Outpatient Care Subsidies').click();
  await page.getByText('$16 - $261.50 off').waitFor();
  await page.getByLabel('close').last().click();
  await page.getByText('Quellary Top-Ups').waitFor();
  await goBack(page);

  await openRow(page, 'tollvane');
  await page.getByText('$ 450').waitFor();
  await goBack(page);
  await openRow(page, 'ambrelleScheme');
  await page.getByText('$ 750').waitFor();
  await goBack(page);
  await openRow(page, 'careventa');
  await page.getByText('Up to $85 off').waitFor();
  await goBack(page);

  await openRow(page, 'jorvaneGenerationPackage');
  await webPage(page).getByRole('heading', { name: 'Jorvane generation package' }).waitFor();
});

test('the skills credit loads on a retry after the service has failed', async () => {
  const journey = await phone({
    as: 'parent',
    before: ({ scenario }) => scenario({ rules: [{ route: '/benefits/api/v2', status: 500 }] }),
  });
  const { page } = journey;
  journey.expectErrors('benefits/api/v2');
  await openBenefits(journey);
  await page.getByTestId('error-alert-box').waitFor();
  await openRoute(journey, 'mvzBenefits');
  await page.getByTestId('mvz-banner').waitFor();
  const refresh = page.getByTestId('refresh-button').last();
  await refresh.waitFor();

  await journey.scenario({ clear: true });
  await refresh.click();
  await page.getByText('$ 1,420.50').waitFor();
  await page.getByText('View details').click();
  await page.getByText('Opening credit does not expire.').waitFor();
});

test("a parent opens the year's statement and a wallet's transaction history", async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await page.getByTestId('statement-of-benefits-card').click();
  await webPage(page)
    .getByRole('heading', { name: /^Your benefits in \d+: \$ 9,580/ })
    .waitFor();
  await page.getByLabel('close').last().click();

  await openBenefits(journey);
  await openRow(page, 'granivo');
  await page.getByText('View transaction history').click();
  await page.getByText('Ref. number').first().waitFor();
});
