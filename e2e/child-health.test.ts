import { expect, test } from 'vitest';
import { atHome, linkTo, openLink, phones } from './journey';

const phone = phones();

test('a parent switches to the other child at its appointments, and finds the same child at the immunisations', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await openLink(page, await linkTo(journey, 'jxqAppointments?pageTitle=Child+health+appointments'));
  await page.getByText('Child health appointments').waitFor();
  const child = page.getByTestId('child-name').filter({ visible: true });
  await child.getByText('OSKAR SOLVIK').waitFor();
  await page.getByText('Windmill Family Clinic').waitFor();

  await page.getByRole('button', { name: 'Switch child' }).click();
  await page.getByRole('button', { name: 'IVA SOLVIK' }).click();
  await child.getByText('IVA SOLVIK').waitFor();
  await page.getByTestId('days-from-now-text').first().waitFor();
  expect(await page.getByText('Windmill Family Clinic').count()).toBe(0);

  await openLink(page, await linkTo(journey, 'jxqImmunisation?pageTitle=Immunisation+records'));
  const records = page.getByTestId('record-list');
  await records.getByText('Polio (Booster 2)').waitFor();
  expect(await child.last().textContent()).toBe('IVA SOLVIK');
  await records.getByText('Incomplete Record').first().waitFor();
});
