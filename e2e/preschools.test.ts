/*
 * Finds preschools in two ways, by address and by name, and follows a bookmark through deletion
 * and recovery. `openSearch` expects a page with the button "Search for a preschool" and ends on
 * the search page, so each test brings the app to such a page first: one through the services
 * search, the other by opening a route directly.
 */
import { expect, test } from 'vitest';
import { atHome, focus, type Journey, openRoute, phones, tab } from './journey';

const phone = phones();

/** Answers the three questions before the search. */
async function openSearch({ page }: Journey) {
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await tap('Search for a preschool');
  await page.getByText('Select Preschool Level').click();
  await page.getByTestId('prefilterLevelDropdownItem-Nursery (N2)').click();
  await tap('Next');
  // Both kinds are chosen on the same page before "Next", so the search covers childcare centres
  // and kindergartens.
  await tap('Childcare Centre');
  await tap('Kindergarten');
  await tap('Next');
  await tap('Estavia Citizen');
  await tap('Next');
  await page.getByRole('heading', { name: 'Search for a preschool' }).waitFor();
}

test('a parent finds a centre near an address, bookmarks it, and restores the deleted bookmark', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await tab(page, 'Services').click();
  // The search field may be found by its role or by its label, whichever the page offers.
  await page.getByRole('search').or(page.getByLabel('search bar')).click();
  await page.getByPlaceholder('Search for a service').fill('preschool');
  await page.getByRole('button', { name: 'Find a preschool' }).click();
  await openSearch(journey);
  await page.getByPlaceholder('Street name, Postal code').fill('lantern');
  await page
    .getByRole('button', { name: /Lantern Walk/ })
    .first()
    .click();

  const found = page.getByTestId('place-name').first();
  // Kept to compare with the bookmark list later, so the test doesn't depend on which centre comes
  // first.
  const name = await found.innerText();
  await found.click();
  await page.getByText('View all fees and charges').click();
  // The group for citizens must be open already, without a tap.
  await page.getByRole('button', { name: 'Estavia citizen , Expanded' }).waitFor();
  await page.getByRole('button', { name: 'back' }).last().click();

  await page.getByRole('button', { name: 'Bookmark', exact: true }).last().click();
  // The message with this button disappears after a few seconds.
  await page.getByRole('button', { name: 'View list' }).last().click();
  await page.getByText('1/10 Centres Bookmarked', { exact: true }).waitFor();
  // The results can still be in the document below the bookmark list, so the last name is the one
  // in the list.
  const bookmarked = page.getByTestId('place-name').last();
  expect(await bookmarked.innerText()).toBe(name);

  const remove = page.getByRole('button', { name: 'Delete' }).last();
  await focus(remove);
  await remove.click();
  await page.getByRole('button', { name: 'Undo' }).last().click();
  // The count must be back at one after "Undo".
  await page.getByText('1/10 Centres Bookmarked', { exact: true }).waitFor();
});

test('a centre is found by its name, and the search by address keeps the entered text', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await openRoute(journey, 'psDisclaimerPage');
  await openSearch(journey);
  await page.getByRole('tab', { name: 'By Centre Name' }).click();
  await page.getByPlaceholder('Child care centre, Kindergarten').fill('little heron');
  // A locator is looked up anew at each use. It can be defined here and still find the suggestions
  // after the two changes of tab.
  const suggestions = page.getByRole('button', { name: /little heron/i });
  await page.getByText(/^\d+ results for "little heron"$/).waitFor();

  // Searching addresses for "little heron" finds nothing, and the message quotes the text. That
  // shows that the text has moved along to the other tab.
  await page.getByRole('tab', { name: 'By Address' }).click();
  await page.getByText('No results for "little heron"').waitFor();
  await page.getByRole('tab', { name: 'By Centre Name' }).click();
  await suggestions.first().click();
  await page.getByText('View all fees and charges').waitFor();
});
