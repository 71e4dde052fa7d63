import { expect, test } from 'vitest';
import { atHome, type Journey, openRoute, phones } from './journey';

const phone = phones();

/** Opens the registration for one of the events with this title. `index` begins with 0. */
async function beginRegistration(journey: Journey, title: RegExp, index = 0) {
  const { page } = journey;
  await atHome(page);
  await openRoute(journey, 'events');
  await page.getByRole('button', { name: title }).nth(index).click();
  await page.getByRole('button', { name: 'Register' }).click();
  await page.getByText('Select session(s)').waitFor();
}

/** Returns the number of events in the calendar file that the button downloads. */
async function addToCalendar({ page }: Journey, button: string) {
  const [file] = await Promise.all([page.waitForEvent('download'), page.getByRole('button', { name: button }).click()]);
  await page.getByText('Added successfully!').waitFor();
  const content = Buffer.concat(await (await file.createReadStream()).toArray()).toString();
  return content.match(/BEGIN:VEVENT/g)?.length;
}

test('if one of two sessions has just filled up, the user is told and adds the other one to the calendar', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await beginRegistration(journey, /^Storytime for toddlers/);
  await page.getByText('2 places left').last().waitFor();
  const sessions = page.getByRole('checkbox');
  await sessions.nth(0).click();
  await sessions.nth(1).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('button', { name: 'Register' }).click();

  await page.getByText('Some of your selected session(s) may be fully booked or cancelled').waitFor();
  await page.getByRole('button', { name: 'View summary' }).click();
  await page.getByText('Unsuccessful session(s)').waitFor();
  await page.getByText(/, 10:00am - 10:45am, English, Mandarin$/).waitFor();
  expect(await addToCalendar(journey, 'Add to calendar')).toBe(1);

  await page.getByRole('button', { name: 'Register another session' }).click();
  await page.getByText('You have already registered for this programme.').last().waitFor();
  await page.getByText('Full', { exact: true }).last().waitFor();
  expect(await page.getByRole('checkbox').count()).toBe(1);
});

test('a senior registers on a small phone, and opens the booking from the push message', async () => {
  const journey = await phone({ as: 'senior', width: 320, height: 568 });
  const { page } = journey;
  await beginRegistration(journey, /^View details, Free health check/, 1);
  const sessions = page.getByRole('checkbox');
  await sessions.nth(0).click();
  await sessions.nth(1).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByLabel('Contact number').fill('71234567');
  await page.getByLabel('Email (optional)').click();
  await page.getByText('This is not the correct format.').waitFor();
  expect(await page.getByRole('button', { name: 'Register' }).count()).toBe(0);
  await page.getByLabel('Contact number').fill('91234567');
  await page.getByLabel('Email (optional)').click();
  await page.getByRole('button', { name: 'Register' }).click();
  await page.getByText('Your registration is successful.').waitFor();

  await page.getByRole('button', { name: 'Your place is booked' }).click();
  const back = page.getByRole('button', { name: 'back' });
  await back.waitFor();
  // The page below this one has the same text.
  const allSessions = page.getByText('View all registered sessions');
  await expect.poll(() => allSessions.count()).toBe(2);
  await page.getByText('+68 91234567').last().waitFor();
  await allSessions.last().click();
  expect(await addToCalendar(journey, 'Add all to calendar')).toBe(2);
  // The bar with the back button appears only at the top of the page.
  await page.getByText('Your registration is successful.').last().scrollIntoViewIfNeeded();
  await back.click();
  await page.getByRole('button', { name: 'Done' }).click();
  await page.getByText('Contact Information').waitFor();
});
