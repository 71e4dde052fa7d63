import { expect, test } from 'vitest';
import { atHome, type Journey, linkTo, openLink, phones } from './journey';

const phone = phones();

async function openAppointments(journey: Journey) {
  await atHome(journey.page);
  await openLink(journey.page, await linkTo(journey, 'appointmentListingPage'));
  await journey.page.getByRole('heading', { name: 'Appointments' }).waitFor();
}

async function choose({ page }: Journey, name: string) {
  await page.getByRole('button', { name: 'Change', exact: true }).click();
  await page.getByRole('radio', { name }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
}

test('a parent looks after a child, then opens an appointment far down the own list, which stays where it was', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openAppointments(journey);
  await choose(journey, 'OSKAR SOLVIK');
  await page.getByText('Developmental screening').first().waitFor();
  await choose(journey, 'MAREN SOLVIK');
  const list = page.getByTestId('appointment-list-upcoming');
  await list.getByText('Health screening').first().waitFor();

  const card = list.getByTestId(/^appointment-upcoming-28-/);
  // The list loads and renders only the rows near those in view.
  while ((await card.count()) === 0) {
    await list.evaluate((it) => {
      it.scrollTop = (it.scrollTop + 400) % it.scrollHeight;
    });
    await page.waitForTimeout(100);
  }
  await card.scrollIntoViewIfNeeded();
  expect(await card.getAttribute('data-testid')).toContain('-unread');
  const offset = await list.evaluate((it) => it.scrollTop);
  await card.click();

  await page.getByText('Getting there').waitFor();
  const [file] = await Promise.all([page.waitForEvent('download'), page.getByText('Add to calendar').click()]);
  expect(file.suggestedFilename()).toBe('kindora.ics');

  await page.getByLabel('back').last().click();
  await list.getByTestId('appointment-upcoming-28-read').waitFor();
  // Rows that are measured late may move the list by a pixel.
  expect(Math.abs((await list.evaluate((it) => it.scrollTop)) - offset)).toBeLessThan(5);
});

test('the mark goes from the tab with the last unread appointment', async () => {
  const journey = await phone({ as: 'foreigner' });
  const { page } = journey;
  await openAppointments(journey);
  const mark = page.getByTestId('tab0-badge');
  await mark.waitFor();
  await page.getByText('Health screening').last().click();
  await page.getByText('Getting there').waitFor();
  await mark.waitFor({ state: 'detached' });
});
