import { test } from 'vitest';
import { atHome, linkTo, openLink, phones, tab } from './journey';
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
] as const)('$name logs in, keeps a choice, and finds what there is', async ({ name, health, ...person }) => {
  const journey = await phone();
  const { page, scenario } = journey;
  await scenario({ rules: [{ route: '/recordia/feature-announcements', body: { data: [] } }] });
  const button = (label: string) => page.getByRole('button', { name: label }).filter({ visible: true });
  const open = async (route: string) => openLink(page, await linkTo(journey, route));
  const openAccount = async () => {
    await page.getByText("Let's get started").click();
    await logIn(page, name);
    await atHome(page);
    await tab(page, 'Account').click();
  };

  await openAccount();
  await button('Edit display name').click();
  await page.getByRole('textbox', { name: 'Display name' }).fill('Captain');
  await button('Save display name').click();
  await button('Log out').click();
  await button('Yes').click();
  await openAccount();
  await page.getByTestId('display-name-text').getByText('Captain').waitFor();

  const [card, detail] = person.profile;
  await button('Profile').click();
  await button(card).click();
  await button('Confirm').click();
  await page.getByText(detail).filter({ visible: true }).first().waitFor();

  await open('jxqImmunisation');
  await page.getByText(health).waitFor();

  await open('psStartIndicationOfInterestPage');
  await button('Proceed to indicate interest').click();
  await page.getByText(person.registration).waitFor();
});
