/*
 * Covers the Services tab: searching, retrying a failed section, and opening categories by link.
 * Most tests enter through `openServices`, and scenario rules delay or fail single routes of the
 * backend. The search tests mix `fill`, which replaces the text at once, with real key presses,
 * because typing during a running search is what they examine.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, type Journey, openRoute, phones, tab, webPage } from './journey';

const phone = phones();

async function openServices({ page }: Journey) {
  await atHome(page);
  await tab(page, 'Services').click();
}

const search = (page: Page, text: string) => page.getByPlaceholder('Search for a service').fill(text);

test('a parent searches for a service, opens it, and finds it among the recent searches', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openServices(journey);
  await page.getByRole('search').or(page.getByLabel('search bar')).click();
  await search(page, 'xylophone');
  await page.getByText('No Results Found').waitFor();
  // Empties the field but leaves it focused, so the key presses below go into it.
  await search(page, '');
  // Text that is typed during the first search must count, too.
  await journey.scenario({ rules: [{ route: '/searchEServices', delay: 600 }] });
  await page.keyboard.type('passport');
  await page.waitForRequest(/searchEServices/);
  // Typed while the first answer is held back for 600 ms.
  await page.keyboard.type(' status');
  // This service fits "passport" but not "passport status". Once it is gone, the results belong to
  // the full text.
  await page.getByText('Renew your passport').waitFor({ state: 'detached' });
  await page.getByRole('button', { name: 'Passport application status' }).click();
  await webPage(page).getByRole('heading', { name: 'Passport application status' }).waitFor();

  await page.getByLabel('close').click();
  await page.getByLabel('Clear').click();
  await page.getByText('Recent Searches').waitFor();
  await page.getByRole('button', { name: 'Passport application status' }).waitFor();
});

test('the search field accepts text while results load, and new results are shown from the top', async () => {
  // A low window, so that the results are longer than the visible part and can scroll.
  const journey = await phone({ as: 'parent', height: 480 });
  const { page } = journey;
  await openServices(journey);
  await page.getByRole('search').or(page.getByLabel('search bar')).click();
  await search(page, 'ent');
  const results = page.getByTestId('eservice-result-list');
  const offset = () => results.evaluate((it) => it.scrollTop);
  // Puts the pointer over the list, because the wheel scrolls what lies under it.
  await results.getByTestId('eservice-result-5').hover();
  await page.mouse.wheel(0, 500);
  await expect.poll(offset).toBeGreaterThan(300);
  // The search field reappears as soon as the user scrolls up.
  await page.mouse.wheel(0, -100);
  const input = page.getByPlaceholder('Search for a service');
  // Selects "ent", so that the next key replaces it.
  await input.selectText();
  // The wait for the response starts before the typing, so a quick answer isn't missed.
  await Promise.all([page.waitForResponse(/searchEServices/), page.keyboard.type('for')]);
  // The list was scrolled down before, so 0 shows that the new results have reset it.
  await expect.poll(offset).toBe(0);
  await page.keyboard.type('eigner');
  // "for" and "eigner" make "foreigner" only if the arriving results neither took the focus nor
  // reset the field.
  expect(await input.inputValue()).toBe('foreigner');
});

test('a senior sees contents for seniors, and reloads only the section that has failed', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  journey.expectErrors(/500/, 'Error fetching key moments');
  // Fails once only, so "Try again" gets a normal answer.
  await journey.scenario({ rules: [{ route: '/mobile/citizen-homepage/digital-services', status: 500, times: 1 }] });
  await openServices(journey);
  await page.getByRole('button', { name: 'Try again' }).first().click();
  await page.getByText('Your pension').waitFor();
  // `count` doesn't wait. The section for seniors has loaded by now, so 0 is meaningful.
  expect(await page.getByText('Starting school').count()).toBe(0);
  await page.getByText('View all services').click();
  await page.getByText('Families').waitFor();
});

test('a category of services opens from a link, and another one from a web page', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await atHome(page);
  await openRoute(journey, 'digitalServiceListingPage?serviceCategoryId=category-2');
  await page.getByRole('heading', { name: 'Health', exact: true }).waitFor();
  await page.getByText('Ask at the town hall').click();
  // The link is inside the web page's frame, but the category opens in the app itself.
  await webPage(page).getByText('More services for families').click();
  await page.getByRole('heading', { name: 'Families', exact: true }).first().waitFor();
  await page.getByRole('button', { name: 'Find a preschool' }).waitFor();
});
