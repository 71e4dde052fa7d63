/*
 * Tests the two tabs against a fake backend that answers by path: `personalise` gives the popular
 * services, and other paths give the recent ones. Each test sets `recent`, and `isBroken` if
 * needed, before it draws the widget. It then presses buttons and tabs and compares the names of
 * the visible buttons. The fake reads both variables at each request, so a test can break or
 * repair a service between two presses.
 */
import { screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { Logger } from '@/base/logger';
import { injectReducer, store } from '@/base/store';
import { DigitalServicesReducer, digitalServicesActions } from '@/digital-service/digital-services-slice';
import { userProfileActions } from '@/profile/user-profile-slice';
import { answerRequests, currentPage, press, renderScreen, settled, signInAs, type TestRequest } from '@/testing';
import { RecentPopularServices } from './recent-popular-services';

/**
 * Replaces the real logger, so that nothing is sent, and records the calls for the first test.
 */
const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockReturnValue();

/** The state of the two fake services. `recent` grows with each service that the user opens. */
let recent: string[];
/**
 * A service that is set to true here answers with status 500.
 */
let isBroken: { recent: boolean; popular: boolean };
let requests: TestRequest[];

// Doesn't reset `recent`, so each test has to assign it before the first request reads it.
beforeEach(async () => {
  injectReducer({ digitalServices: DigitalServicesReducer });
  await signInAs('parent');
  isBroken = { recent: false, popular: false };
  requests = answerRequests(({ path, method, body }) => {
    if (path.includes('personalise')) {
      if (isBroken.popular) return { status: 500 };
      return { data: { content: [{ id: 'p', type: 'EService', title: 'Passport' }] } };
    }
    if (isBroken.recent) return { status: 500 };
    // Opening a service puts it in front, and the answer already contains it: ['1', '2'] becomes
    // ['p', '1', '2'].
    if (method === 'POST') recent.unshift(Object(body).uuid);
    return { data: { eserviceRecentAccess: recent.map((uuid) => ({ uuid, title: `Service ${uuid}` })) } };
  });
});

const popularRequests = () => requests.filter(({ path }) => path.includes('personalise'));
/** The names on the buttons, without the characters of the icon font. */
const services = () => screen.queryAllByRole('button').map(({ textContent }) => textContent?.replace(/[^\w ]/g, ''));

/**
 * Requests the recent services itself, because the widget loads only the popular ones when it
 * appears and fetches the recent ones just for a retry.
 */
async function draw() {
  void store.dispatch(digitalServicesActions.fetchAndSetRecentAccesses());
  await renderScreen({ citizenHomepage: { component: () => <RecentPopularServices /> } }, 'citizenHomepage');
}

it('shows the last three services at first, and then keeps the tab that the user has selected', async () => {
  recent = ['1', '2', '3', '4'];
  await draw();
  // Both lists are mounted, but a query by role leaves out what `display: none` hides, so only the
  // open tab counts.
  expect(services()).toEqual(['Service 1', 'Service 2', 'Service 3']);
  await press('Popular, 2 of 2', 'tab');
  // A press on the tab that is already open changes nothing on the screen but is logged again,
  // hence two equal events.
  await press('Active, Popular, 2 of 2', 'tab');
  const tab = { content_type: 'chp_section', item_id: 'POPULAR_TAB', section: 'RECENT_POPULAR_SERVICES' };
  expect(logEvent.mock.calls.filter(([name]) => name === 'select_content')).toEqual([
    ['select_content', tab],
    ['select_content', tab],
  ]);
  await press('Passport');
  expect(services()).toEqual(['Passport']);
  await press('Recent, 1 of 2', 'tab');
  // Opening Passport put `p` in front, which pushes service 3 out of the three that are shown.
  expect(services()).toEqual(['Service p', 'Service 1', 'Service 2']);
});

it('shows recommendations at first if there are no recent services, and reloads them for other interests', async () => {
  recent = [];
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ language: 'MS', interests: ['HEALTH'] }));
  await draw();
  expect(services()).toEqual(['Passport']);
  // The interests are a new array with equal content, so this update must not cause a second
  // request.
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ name: 'Maren', interests: ['HEALTH'] }));
  await settled();
  expect(popularRequests()).toHaveLength(1);
  store.dispatch(userProfileActions.updateProfileWithSideEffects({ interests: ['HOUSING'] }));
  await settled();
  expect(popularRequests().map(({ body }) => body)).toMatchObject([
    { language: 'EN', size: 3, categories: ['Health'] },
    { language: 'EN', size: 3, categories: ['Housing'] },
  ]);
  await press('Recent, 1 of 2', 'tab');
  await press('View services');
  expect(currentPage()).toBe('digitalServiceLandingPage');
});

it('shows one list even if the other fails, and reloads both with a retry', async () => {
  vi.spyOn(Logger, 'error').mockReturnValue();
  recent = ['1'];
  isBroken = { recent: true, popular: true };
  await draw();
  // When both have failed there is one retry section and no tabs.
  expect(services()).toEqual(['Try again']);
  isBroken = { recent: true, popular: false };
  await press('Try again');
  // The recent services are still missing, so the first tab to open is Popular.
  expect(services()).toEqual(['Passport']);
  await press('Recent, 1 of 2', 'tab');
  isBroken = { recent: false, popular: true };
  await press('Try again');
  expect(services()).toEqual(['Service 1']);
  await press('Popular, 2 of 2', 'tab');
  // The popular services had been loaded before, but the failed reload puts the retry section in
  // their place.
  expect(services()).toEqual(['Try again']);
  // One request from the first load and one from each of the two retries.
  expect(popularRequests()).toHaveLength(3);
});
