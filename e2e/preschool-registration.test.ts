/*
 * Walks one parent through registering interest in preschools, starting from a bookmark list that
 * is already full enough. The module derives its bookmarks from the dev backend's own centres, and
 * `withBookmarks` writes them to local storage before the app's scripts run. The test then goes
 * through child, details, choice of centres and submission in one session. Its last steps depend
 * on that submission, because it uses up what was left of the first child's limit.
 */
import { expect, test } from 'vitest';
import {
  PreschoolLevel,
  PreschoolServiceModel,
  PreschoolServiceType,
} from '../contracts/preschool/preschool-enumerations';
import { centres } from '../dev-backend/preschool/centres';
import { button, type Journey, phones } from './journey';

const phone = phones();

/**
 * Curried, so that it can be passed to `filter`: `takesAt(K1)` returns the check for one centre.
 * Level and full-day type must match in the same service entry.
 */
const takesAt = (level: PreschoolLevel) => (centre: (typeof centres)[number]) =>
  centre.services.some((service) => service.level === level && service.type === PreschoolServiceType.FULL_DAY);
/**
 * Both levels are required, so these centres stay suitable whichever of the two the child gets.
 */
const childcareCentres = centres
  .filter(({ serviceModel }) => serviceModel === PreschoolServiceModel.CC)
  .filter(takesAt(PreschoolLevel.K1))
  .filter(takesAt(PreschoolLevel.K2));
const kindergarten = centres.find(({ serviceModel }) => serviceModel === PreschoolServiceModel.KN)!;
/**
 * Three childcare centres are one more than the two that the child may still choose. The
 * kindergarten has no checkbox, only the advice to contact the centre.
 */
const bookmarked = [...childcareCentres.slice(0, 3), kindergarten];

/** Stores bookmarks, as if the user had set them on an earlier day. */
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

test('a parent registers interest in two centres, and is told why a third is not possible', async () => {
  const { page } = await phone({ as: 'parent', path: '/dev/open/psBookmarkPage', before: withBookmarks });
  // The last wait is case-sensitive, so the open option "Full Day" doesn't satisfy it. Only the
  // field's "FULL DAY" does.
  const choose = async (field: string, option: string) => {
    await page.getByRole('combobox', { name: field }).click();
    await page.getByText(option, { exact: true }).last().click();
    await page.getByText(option.toUpperCase(), { exact: true }).waitFor();
  };
  await button(page, 'Proceed to indicate interest').click();
  await page.getByText('it is not enrolment.').waitFor();
  await button(page, 'Proceed to indicate interest').click();

  await button(page, 'IVA SOLVIK').click();
  await button(page, 'Next').click();
  await choose('Nationality/Citizenship', 'Estavia Citizen');
  await choose('Preschool Service Type', 'Full Day');
  await button(page, 'Preferred Enrolment Date').click();
  await button(page, 'OK').click();
  await page.getByText('Child’s preschool level').waitFor();
  await button(page, 'Next').click();

  await page.getByText('You may select 2 more centre(s).').waitFor();
  await page.getByText('Contact the centre directly to register for kindergarten programmes.').last().waitFor();
  const boxes = page.getByRole('checkbox');
  // `count` and `all` don't wait, so the texts above must have appeared first.
  expect(await boxes.count()).toBe(3);
  // The third click brings up the message about the maximum, and the selection stays at two.
  for (const box of await boxes.all()) await box.click();
  await page.getByText('You have selected a maximum of 10 centres to indicate interest for.').waitFor();
  await button(page, 'OK').click();
  await page.getByText('2 selected').waitFor();
  await button(page, 'Next').click();

  await page.getByText('Fill in your details').waitFor();
  await button(page, 'Next').click();
  expect(await page.getByTestId('selectedCentre').count()).toBe(2);
  await button(page, 'Submit interest').click();
  await page.getByText('Your submission is successful.').waitFor();

  await button(page, 'Indicate interest for another child').click();
  await button(page, 'IVA SOLVIK').click();
  // The limit counts per child: the first child is refused now, while the second one gets as far
  // as "Next".
  await page.getByText('You have already indicated interest in a maximum of 10 centres for this child.').waitFor();
  await button(page, 'OK').click();
  await button(page, 'OSKAR SOLVIK').click();
  await button(page, 'Next').waitFor();
});
