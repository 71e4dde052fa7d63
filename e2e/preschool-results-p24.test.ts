/*
 * Takes pictures of the preschool search as a senior sees it, and saves them under `/tmp/p24`.
 * `search` brings the app from the home page to the results, then the test goes through the list,
 * the map, a centre's details and their explanations. Nothing compares the pictures, so the test
 * fails only when a step can't be carried out. Fixed pauses before the pictures give animations
 * time to end.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, type Journey, linkTo, openLink, phones, webPage } from './journey';

const phone = phones();

/** From the questions before a search to the centres around an address. */
async function search({ page, ...journey }: Journey) {
  // `exact` keeps "Next" from matching longer names. `last` picks the newest page, since earlier
  // ones can stay in the document.
  const tap = (name: string) => page.getByRole('button', { name, exact: true }).last().click();
  await atHome(page);
  await openLink(page, await linkTo({ page, ...journey }, 'psPrefilterLevelPage'));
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

/**
 * Declared below `search`, which is fine because `search` runs only after the whole module has
 * loaded.
 */
const summary = (page: Page) => page.getByTestId('summary-text').filter({ visible: true }).last();
const resultCount = async (page: Page) => Number.parseInt(await summary(page).innerText(), 10);

/** The list draws, and loads, only what is near. */
async function scrollTo(page: Page, index: number) {
  const row = page.getByTestId(`preschool-item-${index}`);
  while ((await row.count()) === 0) {
    await page.getByTestId('preschool-results').evaluate((it) => it.scrollBy(0, 600));
    await page.waitForTimeout(100);
  }
  return row;
}

/** Of all results, with their places' postal codes. */
async function readList(page: Page, length: number) {
  const centres: { name: string; postalCode: string }[] = [];
  for (let index = 0; index < length; index++) {
    const row = await scrollTo(page, index);
    const address = await row.getByTestId('place-address').innerText();
    centres.push({ name: (await row.getByTestId('place-name').textContent()) ?? '', postalCode: address.slice(-6) });
  }
  return centres;
}


test('pictures', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  const shot = (name: string) => page.screenshot({ path: `/tmp/p24/${name}.png` });
  await search(journey);
  // Wheel events go to whatever lies under the pointer, so it must be over the list first. 195 is
  // the middle of a phone 390 wide.
  await page.mouse.move(195, 500);
  // Six small turns add up to 720 pixels, with pauses as in a real scroll.
  for (let i = 0; i < 6; i++) { await page.mouse.wheel(0, 120); await page.waitForTimeout(60); }
  await page.waitForTimeout(900);
  await shot('s-scrolled');
  // A short way back up, because the page may look different after a change of direction.
  await page.mouse.wheel(0, -60);
  await page.waitForTimeout(900);
  await shot('s-scrolled-up');
  await page.getByTestId('map-button').click();
  await page.getByRole('button', { name: 'Show my location' }).waitFor();
  await page.waitForTimeout(1000);
  // Runs inside the map's frame and tells the app that a marker was chosen, so the test needn't
  // hit a spot on the canvas. The id is a postal code.
  await webPage(page).locator('canvas').evaluate(() => window.parent.postMessage(JSON.stringify({ type: 'mapLocationSelected', id: '313668' }), location.origin));
  await page.waitForTimeout(700);
  // Pressed before the picture, so that the picture shows the result.
  await page.getByTestId('bookmark-button-0').last().click();
  await page.waitForTimeout(900);
  await shot('s-map');
  await page.getByTestId('preschoolResultItem0').click();
  await page.getByText('Contact information').waitFor();
  await page.waitForTimeout(700);
  await shot('s-details');
  await page.getByLabel('About: Licence tenure').click();
  await page.waitForTimeout(500);
  await shot('s-licence');
  // Closes the explanation, which would otherwise cover the next link.
  await page.getByText('OK', { exact: true }).click();
  await page.getByText('Learn more').last().click();
  await page.waitForTimeout(900);
  await shot('s-scheme');
  await page.getByLabel('close').last().click();
  await page.waitForTimeout(500);
  await page.getByLabel('About: Availability').click();
  await page.waitForTimeout(900);
  await shot('s-legend');
});
