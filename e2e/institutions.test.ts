/*
 * Follows the search for institutions from the choice of categories to results in a list and on a
 * map. `choose` gets through the first step, after which one journey searches by name and the
 * other around an address. The map lies in an iframe and offers no elements for its pins, so a pin
 * is pressed by its position. The second journey also compares the numbers shown before and after
 * a filter change, and between the list and the map.
 */
import type { Locator, Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, type Journey, openRoute, phones, tab } from './journey';

const phone = phones();

/** How far the head of a marker's pin is above the marker's place. */
const PIN_HEAD = 24;

/** Goes back, and waits until the page has closed. Until then, it would catch the next press. */
async function leave(page: Page, content: Locator) {
  await page.getByLabel('back').filter({ visible: true }).last().click();
  await content.waitFor({ state: 'detached' });
}

async function choose({ page }: Journey, ...categories: string[]) {
  // The buttons are pressed one after another, and the names must match exactly, so that a longer
  // name containing the same words isn't chosen.
  for (const name of categories) await page.getByRole('button', { name, exact: true }).click();
  await page.getByRole('button', { name: 'Next' }).click();
  await page.getByRole('heading', { name: 'Search to see related results' }).waitFor();
}

test('a parent finds a preschool by its name, selects it on the map, and opens its details', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await tab(page, 'Services').click();
  // Accepts either form of the search field, whichever the page shows.
  await page.getByRole('search').or(page.getByLabel('search bar')).click();
  await page.getByPlaceholder('Search for a service').fill('approved institution');
  await page.getByRole('button', { name: 'Find an approved institution' }).click();
  await choose(journey, 'Childcare Centre', 'Pharmacy');

  await page.getByRole('tab', { name: 'By Institution Name' }).click();
  // The two words aren't neighbours in the institution's name, so the search has to match them
  // separately.
  await page.getByPlaceholder('Clinics, Preschool, etc').fill('heron lantern');
  await page.getByText('1 results for "heron lantern"').waitFor();
  await page.getByRole('button', { name: /^Little Heron Preschool @ 20 Lantern Walk/ }).click();
  const result = page.getByTestId('crai-results').getByText('LITTLE HERON PRESCHOOL @ 20 LANTERN WALK');
  await result.waitFor();

  await page.getByRole('button', { name: 'Map' }).click();
  // The institution is in the middle of the map, but only after the map has moved there.
  const frame = page.locator('iframe').last();
  const place = page.getByTestId('crai-focused-place');
  await page.getByRole('button', { name: 'Show my location' }).waitFor();
  // Presses until the place is selected, since a press before the map has arrived hits nothing
  // useful. The loop has no limit of its own; the test's timeout ends it.
  while (!(await place.isVisible())) {
    const { width = 0, height = 0 } = (await frame.boundingBox()) ?? {};
    // Aims at the head of the pin, above the centre: in a frame of 390 by 600, that is 195 across
    // and 300 - 24 = 276 down.
    await frame.click({ position: { x: width / 2, y: height / 2 - PIN_HEAD } });
    // Two taps in quick succession would zoom the map.
    await page.waitForTimeout(500);
  }
  await place.getByRole('button', { name: 'View more details' }).click();
  await page.getByRole('heading', { name: 'Contact information' }).waitFor();
});

test('a senior searches around an address after a retry, and sees the same institutions in the list and on the map', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  journey.expectErrors(/503/);
  await atHome(page);
  await openRoute(journey, 'craiCategoriesPage');
  await choose(journey, 'Optical Shop', 'Healthcare Institution');

  await page.getByPlaceholder('Street name, Postal code').fill('1 lantern');
  // Set after the address is typed and before a suggestion is chosen, so that the first search
  // fails and the retry succeeds.
  await journey.scenario({ rules: [{ route: '/preschool-crai/crai/api/v1/searchByLocation', status: 503, times: 1 }] });
  await page.getByRole('button', { name: /^1 Lantern Walk/ }).click();
  await page.getByRole('button', { name: 'Try again' }).click();
  const summary = page.getByTestId('summary-text').filter({ visible: true });
  await summary.getByText('Within 2km').waitFor();
  // `parseInt` reads the number at the start of the text and ignores the rest, so "14 results"
  // would give 14.
  const near = Number.parseInt(await summary.innerText(), 10);

  await page.getByRole('button', { name: 'Filter • 2' }).click();
  await page.getByRole('checkbox', { name: 'Childcare Centre' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.getByRole('button', { name: 'Filter • 3' }).waitFor();
  const text = await summary.innerText();
  // Another category adds institutions, so the number must grow. If a text had no number in front,
  // the comparison with `NaN` would fail.
  expect(Number.parseInt(text, 10)).toBeGreaterThan(near);
  await page.getByRole('button', { name: 'Map' }).click();
  await page.getByRole('button', { name: 'Show my location' }).waitFor();
  // The list stays in the document below the map, so there may be two summaries; the last is the
  // one in front.
  expect(await summary.last().innerText()).toBe(text);

  // The next search begins with the categories that were chosen before the first one.
  await leave(page, page.locator('iframe'));
  // The pages close from the top down: first the map, then the results. What remains is the search
  // page with its suggestion.
  await leave(page, page.getByTestId('crai-results'));
  await page.getByRole('button', { name: /^1 Lantern Walk/ }).click();
  // Back to 2: the category added in the filter applied to that one search.
  await page.getByRole('button', { name: 'Filter • 2' }).waitFor();
});
