/*
 * Drives the Explore tab and the web contents that open from it. `openExplore` brings each journey
 * to the tab, and `firstScheme` finds a card whose text differs by person. Failures and feature
 * flags are set through `scenario`, either before the tab opens or in the middle of a journey.
 * Pages inside an iframe are reached through `webPage`, while the button that closes them belongs
 * to the app.
 */
import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { atHome, type Journey, leaveAndReturn, openRoute, phones, tab, webPage } from './journey';

const phone = phones();

async function openExplore({ page }: Journey) {
  await atHome(page);
  await tab(page, 'Explore').click();
  await page.getByRole('heading', { name: 'Explore' }).waitFor();
}

/** The first of the recommended schemes. */
const firstScheme = (page: Page) => page.getByTestId('EXPLORE_GOV_SCHEMES_RECOMMENDED-card-0');

test('a parent filters the articles, reads one, and returns to the same place in the list', async () => {
  const journey = await phone({ as: 'parent' });
  const { page } = journey;
  await openExplore(journey);
  await firstScheme(page).getByText('Family grant').waitFor();
  await page.getByTestId('see-all-btn-EXPLORE_ARTICLES_RECOMMENDED').click();
  await page.getByText('All results').waitFor();

  await page.getByText('Edit filters').click();
  await page.getByText('View more age groups').click();
  await page.getByRole('checkbox', { name: 'Adults' }).click();
  await page.getByRole('checkbox', { name: 'Environment' }).click();
  await page.getByRole('button', { name: 'Apply' }).click();
  await page.getByText('Edit filters • 2').waitFor();
  await page.getByText(/^\d+ results$/).waitFor();

  const list = page.getByTestId('articles-list');
  const article = page.getByTestId('card-articles-2');
  await article.scrollIntoViewIfNeeded();
  const offset = await list.evaluate((it) => it.scrollTop);
  // At an offset of 0, the comparison at the end would also pass for a list that had jumped back
  // to its top.
  expect(offset).toBeGreaterThan(0);
  await article.click();
  await webPage(page).getByText('More at every town hall').waitFor();
  await page.getByLabel('close').last().click();
  // The offset is read only after the article has left the document, so that it is the list's
  // final position.
  await page.locator('iframe').waitFor({ state: 'detached' });
  expect(await list.evaluate((it) => it.scrollTop)).toBe(offset);
});

test('a senior sees contents for seniors, and reloads only the section that has failed', async () => {
  const journey = await phone({ as: 'senior' });
  const { page } = journey;
  journey.expectErrors(/500/);
  // The rule must exist before the tab is opened, because that is when the section sends its
  // request. With `times: 1` only the first request fails, so the refresh can succeed.
  await journey.scenario({ rules: [{ route: '/content/api/v2/queryPreferredSummaries', status: 500, times: 1 }] });
  await openExplore(journey);
  await firstScheme(page).getByText('Warm Home').waitFor();
  // The events are requested last, because the app looks for the user's position first.
  await page.getByTestId('EXPLORE_EVENTS-card-0').waitFor();

  // Recording starts once the sections have loaded. Otherwise the list would also hold the
  // requests of the first load.
  const asked: string[] = [];
  page.on('request', (request) => asked.push(new URL(request.url()).pathname));
  await page.getByRole('button', { name: 'Refresh' }).click();
  await page.getByRole('button', { name: 'Refresh' }).waitFor({ state: 'detached' });
  // An exact match of the whole array catches two mistakes: another section that reloads too, and
  // a failed section that asks twice.
  expect(asked.filter((path) => path.includes('query'))).toEqual(['/content/api/v2/queryPreferredSummaries']);
});

test('a guide opens from the page of all guides, and a scheme from the page of all schemes', async () => {
  const journey = await phone({
    as: 'senior',
    before: ({ scenario }) => scenario({ flags: { EXPLORE_GUIDES_TOGGLE: false } }),
  });
  const { page } = journey;
  await openExplore(journey);
  await firstScheme(page).waitFor();
  // The guides are switched on only now. With them, the menu that leads to each section appears.
  await journey.scenario({ flags: { EXPLORE_GUIDES_TOGGLE: true } });
  // The page isn't reloaded, so the running app has to notice the new flag when it becomes visible
  // again. The click on the menu waits until it has.
  await leaveAndReturn(page);
  await page.getByTestId('explorepage-dropdown').click();
  await page.getByTestId('explorepage-dropdownitem-Articles').click();
  const topOfArticles = () =>
    page.getByTestId('explorepage-section-article').evaluate((it) => it.getBoundingClientRect().top);
  // The distance is measured from the top of the viewport, so it shrinks while the page scrolls: a
  // section that moves from 900 to 120 passes. Polling allows for scrolling that goes on after the
  // click.
  await expect.poll(topOfArticles).toBeLessThan(150);
  await page.getByTestId('explorepage-dropdown').click();
  await page.getByTestId('explorepage-dropdownitem-Guides').click();
  await page.getByTestId('see-all-btn-EXPLORE_GUIDES_RECOMMENDED').click();
  await webPage(page).getByRole('link', { name: 'Leaving work' }).click();
  await webPage(page).getByRole('heading', { name: 'Leaving work' }).waitFor();
  await page.getByLabel('close').last().click();

  await openRoute(journey, 'governmentSchemes');
  await page.getByRole('button', { name: 'Learn more, Silver Pass' }).click();
  await webPage(page).getByRole('heading', { name: 'Silver Pass' }).waitFor();
});
