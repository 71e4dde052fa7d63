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

const t0 = Date.now(); const lap = (s: string) => console.log(s, Date.now() - t0);
test('a parent registers interest in two centres, and learns why there can’t be a third', async () => {
  const journey = await phone({ as: 'parent', before: withBookmarks });
  const { page } = journey;
  const button = (name: string | RegExp) => page.getByRole('button', { name }).filter({ visible: true });
  const choose = async (field: string, option: string) => {
    await page.getByRole('combobox', { name: field }).click();
    await page.getByText(option, { exact: true }).last().click();
    await page.getByText(option.toUpperCase(), { exact: true }).waitFor();
  };
  await atHome(page); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await openLink(page, await linkTo(journey, 'psBookmarkPage')); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Proceed to indicate interest').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await page.getByText('it is not enrolment.').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Proceed to indicate interest').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);

  await button('IVA SOLVIK').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Next').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await choose('Nationality/Citizenship', 'Estavia Citizen'); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await choose('Preschool Service Type', 'Full Day'); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Preferred Enrolment Date').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('OK').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await page.getByText('Child’s preschool level').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Next').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);

  await page.getByText('You may select 2 more centre(s).').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await page.getByText('Contact the centre directly to register for kindergarten programmes.').last().waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  const boxes = page.getByRole('checkbox');
  expect(await boxes.count()).toBe(3);
  for (const box of await boxes.all()) await box.click();
  await page.getByText('You have selected a maximum of 10 centres to indicate interest for.').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('OK').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await page.getByText('2 selected').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Next').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);

  await page.getByText('Fill in your details').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Next').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  expect(await page.getByTestId('selectedCentre').count()).toBe(2);
  await button('Submit interest').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await page.getByText('Your submission is successful.').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);

  await button('Indicate interest for another child').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('IVA SOLVIK').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await page.getByText('You have already indicated interest in a maximum of 10 centres for this child.').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('OK').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('OSKAR SOLVIK').click(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
  await button('Next').waitFor(); lap(new Error().stack!.split('\n')[2]!.split(':').at(-2)!);
});
