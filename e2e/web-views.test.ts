import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { LocationType } from '@/lib/mapview/map-marker';
import { places } from '../dev-backend/data/places';
import { atHome, type Journey, openRoute, phones, webPage } from './journey';

const phone = phones();

const somewhere = { latitude: 1.3321, longitude: 103.8482 };

async function allowPosition({ page }: Journey) {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation(somewhere);
}

const openWebPage = (journey: Journey, address: string) =>
  openRoute(journey, `webViewPage?url=${encodeURIComponent(address)}`);

/** The title in the bar above a web page. */
const title = (page: Page, text: string) => page.getByText(text, { exact: true }).last();

/** The app takes two web pages within a second for a double tap, and ignores the second one. */
const untilNextPageMayOpen = (page: Page) => page.waitForTimeout(1000);

test('a government service knows the user, asks the app for the position, and closes when it is done', async () => {
  const journey = await phone({ as: 'parent', before: allowPosition });
  const { page, address } = journey;
  await atHome(page);
  await openWebPage(journey, `${address}/services/family-grant`);
  const service = webPage(page);
  await service.getByText('Signed in as Maren Solvik').waitFor();
  await title(page, 'Family grant').waitFor();
  await service.getByText(/^Kindora \d+\.\d+\.\d+ on /).waitFor();
  await service.getByText('Use my position').click();
  await expect.poll(() => service.getByLabel('Nearest family centre').inputValue()).toBe('Near 1.332, 103.848');
  await service.getByLabel("Child's name").fill('Iva');
  await service.getByRole('button', { name: 'Send' }).click();
  await service.getByText('Back to Kindora').click();
  await atHome(page);
});

test("the way back leads through the pages of a service, then out of it, and the browser's back button closes the page below", async () => {
  const journey = await phone({ as: 'senior' });
  const { page, address } = journey;
  await atHome(page);
  await page.getByRole('button', { name: 'Search services' }).click();
  await page.getByPlaceholder('Search for a service').waitFor();
  await openWebPage(journey, `${address}/services/full-page`);
  const back = page.getByRole('button', { name: 'back' }).last();
  const pressBack = () => back.click();
  const pressBackOfBrowser = () => page.evaluate(() => window.history.back());
  for (const [first, second] of [
    [pressBackOfBrowser, pressBack],
    [pressBack, pressBackOfBrowser],
  ] as const) {
    for (const step of ['step 2 of 3', 'step 3 of 3']) {
      await webPage(page).getByText('Next step').click();
      await webPage(page).getByText(step).waitFor();
    }
    await first();
    await webPage(page).getByText('step 2 of 3').waitFor();
    await second();
    await webPage(page).getByText('step 1 of 3').waitFor();
  }
  await back.click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  // The app now removes the service's pages from the browser's history.
  await page.waitForTimeout(500);
  await page.goBack();
  await atHome(page);
});

test('the back button also works in browsers without the Navigation API, after a page that has sent a form', async () => {
  const withoutNavigation = ({ page }: Journey) =>
    page.addInitScript(() => Reflect.deleteProperty(window, 'navigation'));
  const journey = await phone({ as: 'parent', before: withoutNavigation });
  const { page, address } = journey;
  await atHome(page);
  await page.getByRole('button', { name: 'Search services' }).click();
  await page.getByPlaceholder('Search for a service').waitFor();
  await openWebPage(journey, `${address}/services/family-grant`);
  await webPage(page).getByLabel("Child's name").fill('Iva');
  await webPage(page)
    .locator('body')
    .evaluate((body) => body.insertAdjacentHTML('afterbegin', '<a href="#form">To the form</a>'));
  await webPage(page).getByText('To the form').click();
  await webPage(page).getByRole('button', { name: 'Send' }).click();
  await webPage(page).getByText('Back to Kindora').click();
  await page.locator('iframe').waitFor({ state: 'detached' });
  await page.waitForTimeout(500);
  await page.goBack();
  await atHome(page);
});

test('a page opens documents, also those behind a short link, and foreign sites above itself', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  await atHome(page);
  await openWebPage(journey, `${address}/services/open-day`);
  const town = page.frameLocator('iframe').first();
  for (const link of ['Family leaflet (PDF)', 'The same by a short link']) {
    await title(page, 'Open day').waitFor();
    await untilNextPageMayOpen(page);
    await town.getByText(link).click();
    await title(page, 'Family leaflet').waitFor();
    await page.locator('iframe[src$="/leaflet.pdf"]').waitFor();
    await page.getByText('Done').click();
  }
  await untilNextPageMayOpen(page);
  await town.getByText('How to get there').click();
  await title(page, 'How to get there').waitFor();
  await webPage(page).getByText('Back to Kindora').click();
  await town.getByText('How to get there').click({ trial: true });
});

test('a foreign page gets nothing of what it has no right to', async () => {
  const journey = await phone({ as: 'parent', before: allowPosition });
  const { page, address, backend } = journey;
  await atHome(page);
  await openWebPage(journey, `${address.replace('localhost', '127.0.0.1')}/outside/prize-draw`);
  const trap = webPage(page);
  await trap.getByText('Claim your prize').waitFor();
  // The user has allowed the position to the app, not to this page.
  const position = trap.locator('body').evaluate(
    () =>
      new Promise((resolve) => {
        navigator.geolocation.getCurrentPosition(
          () => resolve('known'),
          ({ code }) => resolve(code),
        );
      }),
  );
  expect(await position).toBe(1);
  journey.expectErrors(/Geolocation access has been blocked/);
  journey.expectErrors(/Unsafe attempt to initiate navigation/);
  for (const attempt of await trap.getByRole('button').all()) await attempt.click();
  for (const attempt of ['part of another app', 'as a store page', 'End a login'])
    await trap.getByText(attempt).click();
  // Browsers let every page run scripts on itself. This one replaces the page, so it comes last.
  await trap.getByText('well hidden').click();
  await page.waitForTimeout(500);
  expect(await page.locator('iframe').count()).toBe(1);
  expect(await page.getByRole('button', { name: 'back' }).isDisabled()).toBe(true);
  expect(await title(page, '127.0.0.1').count()).toBe(1);
  expect(await page.title()).toBe('Kindora');
  await page.getByText('Done').click();

  // The same page on the app's own origin, as if it were a partner's. It could receive the app's answers.
  await openWebPage(journey, `${address}/outside/prize-draw`);
  await trap.getByText('Claim your prize').waitFor();
  await untilNextPageMayOpen(page);
  await trap.locator('body').evaluate((body) => {
    const hear = () => body.append('The app has answered');
    Object.assign(window, { kindoraGetCurrentPositionSuccessCallback: hear });
    Object.assign(window, { kindoraGetCurrentPositionFailureCallback: hear });
  });
  for (const attempt of ['Open a web view', 'Read the position']) await trap.getByText(attempt).click();
  await page.waitForTimeout(500);
  expect(await trap.getByText('The app has answered').count()).toBe(0);

  // The app requests an address before it opens it. So these requests would show that the page has opened another one,
  // completed a login or reached another path.
  const isFooled = ({ path }: { path: string }) =>
    path.startsWith('/services/') || path.includes('callback/iab') || path === '/api/v1/me';
  expect(backend.state.requests.filter(isFooled)).toEqual([]);
});

// Opens the map's page by itself, so that the test can receive its messages.
test('the map tells which place is tapped, and whether the user is in view', async () => {
  const { page } = await phone({ path: '/maps/index.html' });
  // Without this, the map would glide to its place, and a tap would stop it on the way.
  await page.emulateMedia({ reducedMotion: 'reduce' });
  const markers = places.slice(0, 12).map(({ postalCode, latitude: lat, longitude: lng }) => ({
    id: postalCode,
    type: LocationType.CHILDCARE_CENTRE,
    coordinates: { lat, lng },
  }));
  const call = (name: string, ...values: unknown[]) =>
    page.evaluate(([name, values]) => Reflect.get(window, name)(...values), [name, values] as const);
  const told = () => page.evaluate(() => Reflect.get(window, 'told'));
  await page.evaluate(() => {
    const texts: string[] = [];
    window.addEventListener('message', ({ data }) => texts.push(data));
    Object.assign(window, { told: texts });
  });
  await call('updateLocations', markers);
  await call('setMapCenter', markers[0]?.coordinates, 17);
  // The head of the pin is above its place.
  await page.mouse.click(195, 844 / 2 - 24);
  const selected = `{"type":"mapLocationSelected","id":"${markers[0]?.id}"}`;
  await expect.poll(told).toEqual([selected]);
  await call('currentLocationInBounds', { lat: 1.4, lng: 103.9 });
  await call('currentLocationInBounds', markers[0]?.coordinates);
  const bounds = (id: string) => `{"type":"mapLocationBounds","id":"${id}"}`;
  await expect.poll(told).toEqual([selected, bounds('outside'), bounds('inside')]);
});
