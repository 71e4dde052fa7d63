import { LocalDate } from '@js-joda/core';
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { formatDate } from '../contracts/core/date-format';
import { phones } from './journey';

const phone = phones();

const linkTo = (route: string, benefitId: string) => `/dev/open/${route}?benefitId="${benefitId}"`;
const see = (page: Page, text: string | RegExp) => page.getByText(text).last().waitFor();

test('a history of thousands of transactions renders only the rows near those in view', async () => {
  const { page } = await phone({ as: 'senior', path: linkTo('pursavoRvzbBenefits', 'labrovaIncomeSupplement') });
  await see(page, '$ 420.75');
  await page.getByRole('button', { name: 'View transaction history' }).click();
  const cards = page.getByTestId('transactionListCard');
  await cards.first().hover();
  const twoMonthsAgo = formatDate(LocalDate.now().minusDays(60), 'MMM yyyy').toUpperCase();
  while ((await cards.getByText(twoMonthsAgo).count()) === 0) {
    await page.mouse.wheel(0, 5000);
    await page.waitForTimeout(50);
  }
  expect(await cards.count()).toBeLessThan(60);
});

const OVERVIEW = '/benefits/api/v2';
const ALWAYS = '2024-01-01T00:00Z,2099-01-01T00:00Z';

test('a wallet loads on a retry, shows when credits expire, and disables payments during maintenance', async () => {
  const { page, scenario } = await phone({
    as: 'serviceman',
    path: linkTo('pursavoQjBenefits', 'qjExcellenceAward'),
    before: ({ expectErrors, scenario }) => {
      expectErrors(OVERVIEW);
      return scenario({
        rules: [{ route: OVERVIEW, status: 500 }],
        flags: { PAYNOW_MAINTENANCE_DATETIME_RANGE: ALWAYS, OCBC_NETS_MAINTENANCE_DATETIME_RANGE: ALWAYS },
      });
    },
  });
  await page.getByRole('button', { name: 'Try again' }).waitFor();
  await scenario({ clear: true });
  await page.getByRole('button', { name: 'Try again' }).click();
  await see(page, 'Maintenance alert: ');
  expect(await page.getByTestId('qj-scan-qrcode-disabled').isDisabled()).toBe(true);
  await page.getByText('View details').click();
  await see(page, '$ 40');
  await see(page, '$ 60');
});
