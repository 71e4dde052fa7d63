import { expect, test } from 'vitest';
import {
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
} from '../contracts/preschool/preschool-enumerations';
import { centres } from '../dev-backend/preschool/centres';
import { atHome, type Journey, linkTo, openLink, phones } from './journey';

const phone = phones();

const takesAt = (level: PreschoolLevel) => (centre: (typeof centres)[number]) =>
  centre.services.some((service) => service.level === level && service.type === PreschoolServiceType.FULL_DAY);
const childcareCentres = centres
  .filter(({ serviceModel }) => serviceModel === PreschoolServiceModel.CC)
  .filter(takesAt(PreschoolLevel.K1))
  .filter(takesAt(PreschoolLevel.K2));
const kindergarten = centres.find(({ serviceModel }) => serviceModel === PreschoolServiceModel.KN)!;
const bookmarked = [...childcareCentres.slice(0, 3), kindergarten];

/** As the user has left them on an earlier day. */
const withBookmarks = ({ page }: Journey) =>
  page.addInitScript(
    ([name, value]) => localStorage.setItem(name!, value!),
    [
      'kindora.persist:PRESCHOOL_BOOKMARKS',
      JSON.stringify({
        bookmarkedCentreCodes: JSON.stringify(bookmarked.map(({ centreCode }) => centreCode)),
        _persist: JSON.stringify({ version: -1, rehydrated: true }),
      }),
    ],
  );

test('a parent registers interest in two centres, and learns why there can’t be a third', async () => {
  const journey = await phone({ as: 'parent', before: withBookmarks });
  const { page } = journey;
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
  const choose = async (field: string, option: string) => {
    await page.getByRole('combobox', { name: field }).click();
    await page.getByText(option, { exact: true }).last().click();
    await page.getByText(option.toUpperCase(), { exact: true }).waitFor();
  };
  await atHome(page);
  console.log('LAP', 43, Math.round(performance.now()));
  await openLink(page, await linkTo(journey, 'psBookmarkPage'));
  console.log('LAP', 44, Math.round(performance.now()));
  await button('Proceed to indicate interest').click();
  console.log('LAP', 45, Math.round(performance.now()));
  await page.getByText('it is not enrolment.').waitFor();
  console.log('LAP', 46, Math.round(performance.now()));
  await button('Proceed to indicate interest').click();
  console.log('LAP', 47, Math.round(performance.now()));

  await button('IVA SOLVIK').click();
  console.log('LAP', 49, Math.round(performance.now()));
  await button('Next').click();
  console.log('LAP', 50, Math.round(performance.now()));
  await choose('Nationality/Citizenship', 'Estavia Citizen');
  console.log('LAP', 51, Math.round(performance.now()));
  await choose('Preschool Service Type', 'Full Day');
  console.log('LAP', 52, Math.round(performance.now()));
  await button('Preferred Enrolment Date').click();
  console.log('LAP', 53, Math.round(performance.now()));
  await button('OK').click();
  console.log('LAP', 54, Math.round(performance.now()));
  await page.getByText('Child’s preschool level').waitFor();
  console.log('LAP', 55, Math.round(performance.now()));
  await button('Next').click();
  console.log('LAP', 56, Math.round(performance.now()));

  await page.getByText('You may select 2 more centre(s).').waitFor();
  console.log('LAP', 58, Math.round(performance.now()));
  await page.getByText('Contact the centre directly to register for kindergarten programmes.').last().waitFor();
  console.log('LAP', 59, Math.round(performance.now()));
  const boxes = page.getByRole('checkbox');
  expect(await boxes.count()).toBe(3);
  for (const box of await boxes.all()) await box.click();
  console.log('LAP', 62, Math.round(performance.now()));
  await page.getByText('You have selected a maximum of 10 centres to indicate interest for.').waitFor();
  console.log('LAP', 63, Math.round(performance.now()));
  await button('OK').click();
  console.log('LAP', 64, Math.round(performance.now()));
  await page.getByText('2 selected').waitFor();
  console.log('LAP', 65, Math.round(performance.now()));
  await button('Next').click();
  console.log('LAP', 66, Math.round(performance.now()));

  await page.getByText('Fill in your details').waitFor();
  console.log('LAP', 68, Math.round(performance.now()));
  await button('Next').click();
  console.log('LAP', 69, Math.round(performance.now()));
  expect(await page.getByTestId('selectedCentre').count()).toBe(2);
  await button('Submit interest').click();
  console.log('LAP', 71, Math.round(performance.now()));
  await page.getByText('Your submission is successful.').waitFor();
  console.log('LAP', 72, Math.round(performance.now()));

  await button('Indicate interest for another child').click();
  console.log('LAP', 74, Math.round(performance.now()));
  await button('IVA SOLVIK').click();
  console.log('LAP', 75, Math.round(performance.now()));
  await page.getByText('You have already indicated interest in a maximum of 10 centres for this child.').waitFor();
  console.log('LAP', 76, Math.round(performance.now()));
  await button('OK').click();
  console.log('LAP', 77, Math.round(performance.now()));
  await button('OSKAR SOLVIK').click();
  console.log('LAP', 78, Math.round(performance.now()));
  await button('Next').waitFor();
  console.log('LAP', 79, Math.round(performance.now()));
});
