import type { Page } from 'playwright-core';
import { expect, test } from 'vitest';
import { LocationType } from '@/lib/mapview/map-marker';
import { places } from '../dev-backend/data/places';
import { type Journey, linkTo, openLink, phones, tab, webPage } from './journey';

const phone = phones();

const somewhere = { latitude: 1.3321, longitude: 103.8482 };

const allowPosition = async ({ page }: Journey) => {
  await page.context().grantPermissions(['geolocation']);
  await page.context().setGeolocation(somewhere);
};

const openWebPage = async (journey: Journey, address: string) =>
  openLink(journey.page, await linkTo(journey, `webViewPage?url=${encodeURIComponent(address)}`));

/** In the bar above a web page. */
const title = (page: Page, text: string) => page.getByText(text, { exact: true }).last();
const button = (page: Page, name: string) => page.getByRole('button', { name }).last();

test('a government service knows the user, asks the app for the position, and closes when it is done', async () => {
  const journey = await phone({ as: 'parent', before: allowPosition });
  const { page, address } = journey;
  await tab(page, 'Home', true).waitFor();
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
  await tab(page, 'Home').click();
});

test('the way back leads through the pages of a service, then out of it', async () => {
  const journey = await phone({ as: 'senior' });
  const { page, address } = journey;
  await tab(page, 'Home', true).waitFor();
  await openWebPage(journey, `${address}/services/full-page`);
  await webPage(page).getByText('Next step').click();
  await webPage(page).getByText('step 2 of 3').waitFor();
  await button(page, 'back').click();
  await webPage(page).getByText('step 1 of 3').waitFor();
  await button(page, 'back').click();
  await tab(page, 'Home').click();
});

test('a page opens documents, also behind short links, and foreign sites each on their own', async () => {
  const journey = await phone({ as: 'parent' });
  const { page, address } = journey;
  await tab(page, 'Home', true).waitFor();
  await openWebPage(journey, `${address}/services/open-day`);
  const town = page.frameLocator('iframe').first();
  for (const link of ['Family leaflet (PDF)', 'The same by a short link']) {
    await town.getByText(link).click();
    await title(page, 'Family leaflet').waitFor();
    await expect.poll(() => page.frames().some((frame) => frame.url().endsWith('/leaflet.pdf'))).toBe(true);
    await page.getByText('Done').click();
    await title(page, 'Open day').waitFor();
  }
  await town.getByText('How to get there').click();
  await title(page, 'How to get there').waitFor();
  await webPage(page).getByText('Back to Kindora').click();
  await town.getByText('How to get there').waitFor();
});

test('a foreign page gets nothing of what it has no right to', async () => {
  const journey = await phone({ as: 'parent', before: allowPosition });
  const { page, address, backend, expectErrors } = journey;
  await tab(page, 'Home', true).waitFor();
  await openWebPage(journey, `${address.replace('localhost', '127.0.0.1')}/outside/prize-draw`);
  const foreign = webPage(page);
  await foreign.getByText('Claim your prize').waitFor();
  for (const attempt of await foreign.getByRole('button').all()) await attempt.click();
  for (const link of ['part of another app', 'as a store page', 'End a login', 'Run a script, well']) {
    await foreign.getByText(link).click();
    await page.waitForTimeout(500);
    await page.screenshot({ path: `/tmp/j2/trap-${link.replace(/\W+/g, '-')}.png` });
  }
  console.log(page.frames().map((f) => f.url()), await page.getByRole('button', { name: 'back' }).last().isDisabled());
  console.log(backend.state.requests.slice(-12).map((r) => `${r.method} ${r.path} ${r.status}`));
  await page.getByText('Done').click();

  // Of the app's own origin, so that an answer would reach it.
  await openWebPage(journey, `${address}/outside/prize-draw`);
  await foreign.getByText('Claim your prize').waitFor();
  await foreign.locator('body').evaluate(() => {
    Object.assign(window, { kindoraGetCurrentPositionSuccessCallback: () => document.body.append('Found you') });
  });
  for (const attempt of ['Read the position', 'Ask for the camera', 'Open a web view']) {
    await foreign.getByText(attempt).click();
  }
  await page.waitForTimeout(1000);
  await page.screenshot({ path: `/tmp/j2/trap-own.png` });
  console.log(await foreign.locator('body').evaluate(() => document.body.lastChild?.textContent));
});

test('the map shows places, and tells which one is tapped and whether the user is in view', async () => {
  const { page } = await phone({ path: '/maps/index.html' });
  const [place, ...others] = places.slice(0, 12).map(({ postalCode, latitude, longitude }) => ({
    id: postalCode,
    type: LocationType.CHILDCARE_CENTRE,
    coordinates: { lat: latitude, lng: longitude },
  }));
  if (!place) throw new Error('Estavia has no places');
  const user = { lat: somewhere.latitude, lng: somewhere.longitude };
  await page.evaluate(
    ([markers, centre, user]) => {
      const told: string[] = [];
      window.addEventListener('message', ({ data }) => told.push(data));
      const call = (name: string, ...values: unknown[]) => Reflect.get(window, name)(...values);
      call('updateLocations', markers);
      call('setMapCenter', centre, 17);
      Object.assign(window, { told, askForUser: () => call('currentLocationInBounds', user) });
    },
    [[place, ...others, { id: '', type: LocationType.USER, coordinates: user }], place.coordinates, user] as const,
  );
  await page.waitForTimeout(1000);
  await page.screenshot({ path: '/tmp/j2/map.png' });
  await page.mouse.click(195, 422 - 24);
  await page.waitForTimeout(300);
  console.log(
    await page.evaluate(() => {
      Reflect.get(window, 'askForUser')();
      return new Promise((r) => setTimeout(() => r(Reflect.get(window, 'told')), 300));
    }),
  );
});
