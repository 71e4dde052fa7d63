/*
 * Sends push messages through the backend's scenarios to a phone that is first signed in, then
 * logged out by one of them.
 */
import { expect, test } from 'vitest';
import { atHome, phones } from './journey';

const phone = phones();

test('push messages open a page, log the user out, and reach a phone on which nobody is signed in', async () => {
  const { page, backend, scenario } = await phone({ as: 'parent' });
  const { push } = backend.state;
  await atHome(page);
  // Registration runs beside the start of the app, so wait for it before sending.
  await expect.poll(() => push.listeners.size).toBe(1);
  await expect.poll(() => push.owners.size).toBe(1);

  const news = { title: 'Your appointments', body: 'One has changed', data: { route: 'appointmentListingPage' } };
  await scenario({ push: { ...news, to: 'parent' } });
  await page.getByRole('button', { name: news.title }).click();
  await page.getByTestId(/^appointment-upcoming-0-/).waitFor();

  await scenario({ push: { data: { action: 'LOGOUT' } } });
  await page.getByText("Let's get started").waitFor();
  // Without `to`, the message isn't tied to a person.
  await scenario({ push: { title: 'For everybody', body: 'The town hall is open' } });
  await page.getByRole('button', { name: 'For everybody' }).waitFor();
});
