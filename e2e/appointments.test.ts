import { expect, test } from 'vitest';
import { atHome, goBack, type Journey, openRoute, phones, scrollTo } from './journey';

const phone = phones();

async function openAppointments(journey: Journey) {
  await atHome(journey.page);
  await openRoute(journey, 'appointmentListingPage');
  await journey.page.getByRole('heading', { name: 'Appointments' }).waitFor();
}

async function choose({ page }: Journey, name: string) {
  await page.getByRole('button', { name: 'Change', exact: true }).click();
  await page.getByRole('radio', { name }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
}

test("a parent views a child's appointments, then opens one of their own and returns to the same place in the list", async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openAppointments(journey);
  await choose(journey, 'OSKAR SOLVIK');
  await page.getByText('Developmental screening').first().waitFor();
  await choose(journey, 'MAREN SOLVIK');
  const list = page.getByTestId('appointment-list-upcoming');
  await list.getByText('Health screening').first().waitFor();

  const card = list.getByTestId(/^appointment-upcoming-28-/);
  await scrollTo(list, card);
  await card.scrollIntoViewIfNeeded();
  expect(await card.getAttribute('data-testid')).toContain('-unread');
  const offset = await list.evaluate((it) => it.scrollTop);
  await card.click();

  await page.getByText('Getting there').waitFor();
  const [file] = await Promise.all([page.waitForEvent('download'), page.getByText('Add to calendar').click()]);
  expect(file.suggestedFilename()).toBe('kindora.ics');

  await goBack(page);
  await list.getByTestId('appointment-upcoming-28-read').waitFor();
  // Rows that are measured late may move the list by a pixel.
  expect(Math.abs((await list.evaluate((it) => it.scrollTop)) - offset)).toBeLessThan(5);
});

test('the mark on the tab disappears when the last unread appointment is opened', async () => {
  const journey = await phone({ as: 'foreigner' });
  const { page } = journey;
  await openAppointments(journey);
  const mark = page.getByTestId('tab0-badge');
  await mark.waitFor();
  await page.getByText('Health screening').last().click();
  await page.getByText('Getting there').waitFor();
  await mark.waitFor({ state: 'detached' });
});
