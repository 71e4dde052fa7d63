/*
 * Takes phones through the event pages: narrowing the list to a session and saving it to a
 * calendar, choosing between the venues of an event, and registering after the login has expired.
 * `openEvents` is the common start and returns once the results label is up, so a test can use the
 * list at once. What follows is driven through visible labels and test ids, so a changed wording
 * breaks a journey just as changed behaviour does.
 */
import { expect, test } from 'vitest';
import { atHome, goBack, type Journey, openRoute, phones, scrollTo } from './journey';
import { logIn } from './signed-in';

const phone = phones();

async function openEvents(journey: Journey) {
  // `openRoute` posts a message to the window, which reaches only listeners that exist at that
  // moment. The app therefore has to be up first.
  await atHome(journey.page);
  await openRoute(journey, 'events');
  await journey.page.getByTestId('results-label').waitFor();
}

test('a parent filters for free events, sees which sessions are full, and adds one to the calendar', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openEvents(journey);
  await page.getByText('22 results • All Regions').waitFor();
  // The last event is on the second page, behind the card that asks for a rating.
  await scrollTo(page.getByTestId('event-list'), page.getByTestId('card-event-22'));

  await page.getByText('Edit filters • 2').click();
  await page.getByRole('checkbox', { name: 'Only free events' }).click();
  await page.getByText('View more age groups').click();
  await page.getByRole('checkbox', { name: 'Newborns to Toddlers' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  // The two ticked boxes are added to the two filters that were active from the start: 2 + 2 = 4.
  await page.getByText('Edit filters • 4').waitFor();
  await page.getByText('2 results • All Regions').waitFor();
  await page
    .getByRole('button', { name: /^Storytime for toddlers/ })
    .last()
    .click();

  await page.getByText('View location in maps').waitFor();
  // The texts are read in parallel but compared by position, so it must be the middle session that
  // is full.
  const sessions = [0, 1, 2].map((index) => page.getByTestId(`session-info-${index}`).textContent());
  expect(await Promise.all(sessions)).toMatchObject([
    expect.stringContaining('17 places left'),
    expect.stringContaining('Full'),
    expect.stringContaining('17 places left'),
  ]);
  // A trial click waits until the button could be pressed, but doesn't press it. No registration
  // begins here.
  await page.getByRole('button', { name: 'Register' }).click({ trial: true });

  await page.getByRole('button', { name: 'Add to calendar' }).click();
  const session = page.getByRole('button', { name: /10:00am - 10:45am, item 3 of 3$/ });
  // The wait for the download starts before the click. The other way round, a fast download could
  // be over before anyone listens.
  const [file] = await Promise.all([page.waitForEvent('download'), session.click()]);
  expect(file.suggestedFilename()).toBe('kindora.ics');
  await goBack(page);
  // Shows that the filtered list is in front again and that the filters have survived the detour.
  await page.getByText('2 results • All Regions').click({ trial: true });
});

test('a senior chooses one of several venues of an event', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  await openEvents(journey);
  const card = page.getByTestId(/^card-event-/).filter({ hasText: 'Various locations' });
  await scrollTo(page.getByTestId('event-list'), card);
  await card
    .first()
    .getByRole('button', { name: /^View details/ })
    .click();
  const places = page.getByTestId('event-locations').getByRole('button', { name: /^View details/ });
  await places.nth(1).waitFor();
  // The label minus its prefix is the venue's name: "View details, Town Hall" would become "Town
  // Hall".
  const name = (await places.last().getAttribute('aria-label'))?.replace('View details, ', '') ?? '';
  await places.last().click();
  await page.getByTestId('event-details').getByText(name, { exact: true }).waitFor();
});

test('registering after the session has ended asks for a login, then continues', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openEvents(journey);
  await page
    .getByRole('button', { name: /^Storytime for toddlers/ })
    .first()
    .click();
  await page.getByRole('button', { name: 'Register' }).waitFor();
  journey.expectErrors('401');
  await journey.scenario({ endSessions: true });
  // The app trusts its last check of the session for two seconds.
  await page.waitForTimeout(2000);
  await page.getByRole('button', { name: 'Register' }).click();
  await logIn(page, 'Maren Solvik');
  // Nobody presses Register a second time, so this text shows that the app itself went on after
  // the login.
  await page.getByText('Select session(s)').waitFor();
});
