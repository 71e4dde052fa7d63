import { expect, test } from 'vitest';
import { atHome, type Journey, openRoute, phones } from './journey';

const phone = phones();

async function openPage(journey: Journey, route: string, title: string) {
  await openRoute(journey, `${route}?pageTitle=${encodeURIComponent(title)}`);
  await journey.page.getByTestId('navbar-header-title').filter({ hasText: title }).waitFor();
}

test('a child who is selected on the appointments page is also selected on the immunisations page', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  const child = page.getByTestId('child-name');
  await atHome(page);
  await openPage(journey, 'jxqAppointments', 'Appointments of children');
  await child.filter({ hasText: 'OSKAR' }).waitFor();
  const clinicOfOskar = page.getByText('Windmill Family Clinic');
  await clinicOfOskar.waitFor();

  await page.getByRole('button', { name: 'Switch child' }).click();
  await page.getByRole('button', { name: 'IVA' }).click();
  await child.filter({ hasText: 'IVA' }).waitFor();
  await page.getByTestId('days-from-now-text').first().waitFor();
  expect(await clinicOfOskar.count()).toBe(0);

  await openPage(journey, 'jxqImmunisation', 'Immunisations of children');
  await page.getByText('Polio (Booster 2)').waitFor();
  // The previous page stays in the document, below this one.
  expect(await child.last().textContent()).toBe('IVA SOLVIK');
});
