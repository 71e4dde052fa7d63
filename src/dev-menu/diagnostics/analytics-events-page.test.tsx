/*
 * Checks the page for stored analytics events against a real store and prepared backend answers.
 * Events are dispatched, the page looks up their titles, and the tests read the titles from the
 * screen. The store outlives a single test, so the events are pruned before each one.
 */
import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import {
  AnalyticsEventsReducer,
  addAnalyticsEvent,
  pruneAnalyticsEvent,
} from '@/base/analytics/analytics-events-slice';
import { injectReducer, store } from '@/base/store';
import { answerRequests, press, renderScreen, settled, signInAs } from '@/testing';
import { devMenuScreens } from '../dev-menu-screens';

injectReducer({ analyticsEvents: AnalyticsEventsReducer });

const now = Date.now();
const add = (name: string, itemId: string, contentType: 'eservices' | 'service_bundles' = 'eservices') =>
  act(() => void store.dispatch(addAnalyticsEvent(name, { itemId, contentType, timestamp: now - 60_000 })));
/**
 * An event is shown as several lines of text, of which the first is the title. Gives an empty list
 * when nothing matches.
 */
const titles = () => screen.queryAllByText(/^Title of/).map((it) => it.textContent?.split('\n')[0]);

/**
 * Builds the title from the `ids` that were asked for, so it proves which item the page requested.
 */
const service = (address: string) => ({ title: `Title of ${new URL(address).searchParams.get('ids')}` });

beforeEach(async () => {
  await signInAs('parent');
  store.dispatch(pruneAnalyticsEvent(0));
});

it('loads the titles of all events, from both forms of the answer', async () => {
  add('select_content', 'a');
  add('select_content', 'b');
  add('select_content', 'a');
  add('impression', 'bundle', 'service_bundles');
  const requests = answerRequests(({ address, path }) => {
    if (path.endsWith('service-bundle')) return { data: [{ id: 'bundle', title: 'Title of a bundle' }] };
    // Item 'b' is answered with an object that wraps the list, item 'a' with the bare list.
    return { data: address.endsWith('b') ? { services: [service(address)] } : [service(address)] };
  });
  await renderScreen(devMenuScreens, 'analyticsEventsPage');
  expect(titles()).toEqual(['Title of a', 'Title of b', 'Title of a']);
  // Three clicks and one impression: the repeated 'a' is requested twice.
  expect(requests).toHaveLength(4);
  await press('Impressions');
  expect(titles()).toEqual(['Title of a bundle']);
  await press('Clear session data');
  expect(titles()).toEqual([]);
});

it("keeps the previous list if a title can't be loaded", async () => {
  add('select_content', 'a');
  answerRequests(({ address }) => ({ data: address.endsWith('a') ? [service(address)] : [] }));
  await renderScreen(devMenuScreens, 'analyticsEventsPage');
  // Added only after the first list is on the screen. The answer for 'gone' is empty, so the new
  // list fails as a whole and the old one stays.
  add('select_content', 'gone');
  await settled();
  expect(titles()).toEqual(['Title of a']);
});
