/*
 * Checks filtering and sorting of preschool results against what the page itself shows, without
 * fixed numbers of centres. Both tests start with `search` and take the count from the summary
 * line. The rows are then read one by one through `resultAt`, because the list draws only those
 * near the visible part. The first test carries the names and postal codes from the list over to
 * the map, the second compares prices at both ends of the sorted list.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, type Journey, openRoute, phones, scrollTo, webPage } from './journey';

const phone = phones();

/** Answers the questions before the search, then searches around an address. */
async function search(journey: Journey) {
  const { page } = journey;
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await atHome(page);
  await openRoute(journey, 'psPrefilterLevelPage');
  await page.getByText('Select Preschool Level').click();
  await page.getByTestId('prefilterLevelDropdownItem-Nursery (N2)').click();
  await tap('Next');
  await tap('Childcare Centre');
  await tap('Next');
  await tap('Estavia Citizen');
  await tap('Next');
  await page.getByPlaceholder('Street name, Postal code').fill('5 lantern');
  await page.getByRole('button', { name: /^5 Lantern Walk/ }).click();
  await summary(page).waitFor();
}

const summary = (page: Page) => page.getByTestId('summary-text').filter({ visible: true }).last();
/**
 * Reads the digits at the start of the text, so "34 centres" would give 34. A text that starts
 * with anything else gives `NaN`, and the comparisons fail.
 */
const resultCount = async (page: Page) => Number.parseInt(await summary(page).innerText(), 10);

/** Scrolls to the result with this index. */
async function resultAt(page: Page, index: number) {
  const row = page.getByTestId(`preschool-item-${index}`);
  await scrollTo(page.getByTestId('preschool-results'), row);
  return row;
}

/** Reads the names and postal codes of all results. */
async function readList(page: Page, length: number) {
  // Filled in list order. The postal code is the last six characters of the address, so the
  // address must end with it. A length of 0 gives an empty list.
  const centres: { name: string; postalCode: string }[] = [];
  for (let index = 0; index < length; index++) {
    const row = await resultAt(page, index);
    const address = await row.getByTestId('place-address').innerText();
    centres.push({ name: (await row.getByTestId('place-name').textContent()) ?? '', postalCode: address.slice(-6) });
  }
  return centres;
}

test('a parent filters the results by fee, and sees the same centres in the list and on the map', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await search(journey);
  const all = await resultCount(page);
  await page.getByTestId('preschool-filter-button').click();
  const highest = page.getByRole('slider', { name: 'Fee in dollars' }).last();
  // One key press moves the slider by one step. The steps must land on 600 exactly, or the loop
  // goes on until the test times out.
  while ((await highest.getAttribute('aria-valuenow')) !== '600') await highest.press('ArrowLeft');
  await page.getByText('$0 - $600').waitFor();
  await page.getByRole('button', { name: 'Apply' }).click();
  // The count is read once, without waiting for a new number, so the dialog must be gone first.
  await page.getByTestId('filterModal').waitFor({ state: 'detached' });
  const cheap = await resultCount(page);
  // Proves that the filter has removed something. Otherwise, the comparison with the map would say
  // little about the filter.
  expect(cheap).toBeLessThan(all);
  const centres = await readList(page, cheap);

  await page.getByTestId('map-button').click();
  await page.getByRole('button', { name: 'Show my location' }).waitFor();
  expect(await resultCount(page)).toBe(cheap);
  // Choosing a centre's postal code on the map must bring up that centre's name. `first` allows
  // for the name appearing more than once.
  for (const { name, postalCode } of centres) {
    // Sends the message that the map sends after a tap on the marker.
    await webPage(page)
      .locator('canvas')
      .evaluate(
        (_, id) => window.parent.postMessage(JSON.stringify({ type: 'mapLocationSelected', id }), location.origin),
        postalCode,
      );
    await page.getByTestId('preschoolResultList').getByText(name, { exact: true }).first().waitFor();
  }
});

test('a parent sorts the results by fee, and scrolls to the end of the last page', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await search(journey);
  const all = await resultCount(page);
  expect(all).toBeGreaterThan(20);
  // Moves away from the top. Without this, the check for a scroll position of 0 would pass even if
  // sorting didn't reset the list.
  await resultAt(page, 15);
  await page.getByRole('button', { name: 'Sort' }).click();
  await page.getByRole('radio', { name: 'Fees - High to Low' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.getByTestId('resultsSortModal').waitFor({ state: 'detached' });
  expect(await page.getByTestId('preschool-results').evaluate((it) => it.scrollTop)).toBe(0);
  // Strips the dollar sign and commas, so "$1,200" becomes 1200. A row without a number gives
  // `NaN`, which fails the comparison below.
  const priceAt = async (index: number) =>
    Number((await (await resultAt(page, index)).getByTestId('price').innerText()).replace(/[$,]/g, ''));
  const highest = await priceAt(0);
  // The last centres have no price.
  expect(await priceAt(all - 3)).toBeLessThan(highest);
});
