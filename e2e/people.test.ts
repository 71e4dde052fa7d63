/*
 * Leads three people whose records have gaps through the same pages: account, profile,
 * immunisations and the registration of interest for a child. The table says what each of them
 * should see there, be it data or a message about its absence. Each person logs in twice, to show
 * that a saved display name outlasts a logout.
 */
import { test } from 'vitest';
import { atHome, button, openRoute, phones, saveDisplayName, tab, withoutAnnouncements } from './journey';
import { logIn } from './signed-in';

const phone = phones();

const unknown = 'No information available.';

/** People with incomplete records. As in all journeys, a request that the backend refuses fails the test. */
test.for([
  {
    name: 'Ilmari Quendro',
    profile: ['Identity', unknown],
    health: 'You have no child records',
    registration: 'You do not have a child who is eligible to indicate interest for.',
  },
  {
    name: 'Sarinoa',
    profile: ['Identity', unknown],
    health: 'You have no child records',
    registration: 'we will need you to update your missing details',
  },
  {
    name: 'Emeric Dalvane',
    profile: ['Family', 'RUVEN DALVANE'],
    health: 'Polio (Booster 2)',
    registration: 'Select the child you wish to indicate interest for.',
  },
] as const)('$name can use the app despite an incomplete record', async ({ name, health, ...person }) => {
  const journey = await phone({ before: withoutAnnouncements });
  const { page } = journey;
  const openAccount = async () => {
    await page.getByText("Let's get started").click();
    await logIn(page, name);
    await atHome(page);
    await tab(page, 'Account').click();
  };

  await openAccount();
  await saveDisplayName(page, 'Captain');
  await button(page, 'Log out').click();
  await button(page, 'Yes').click();
  // The second login has to bring the name back, since the logout came in between.
  await openAccount();
  await page.getByTestId('display-name-text').getByText('Captain').waitFor();

  const [card, detail] = person.profile;
  await button(page, 'Profile').click();
  await button(page, card).click();
  await button(page, 'Confirm').click();
  // Pages underneath stay in the document and may hold the same text, so only visible matches
  // count.
  await page.getByText(detail).filter({ visible: true }).first().waitFor();

  await openRoute(journey, 'jxqImmunisation');
  await page.getByText(health).waitFor();

  await openRoute(journey, 'psStartIndicationOfInterestPage');
  await button(page, 'Proceed to indicate interest').click();
  // Either a list of children or the reason why there is none, depending on the person.
  await page.getByText(person.registration).waitFor();
});
