import { act, screen } from '@testing-library/react';
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalDate } from '@/base/dates/dates';
import { navigateBack, navigateToRoute } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import * as position from '@/shared/device/position';
import {
  answerRequests,
  currentPage,
  press,
  pressRetry,
  renderScreen,
  settled,
  signInAs,
  type TestAnswer,
} from '@/testing';
import {
  setEventListingShownCountAction,
  UserRatingReducer,
  userRatingSelectors,
} from '@/user-ratings/user-rating-slice';
import { eventsPagesScreens } from '../../events-pages-screens';
import { buildDefaultFilter, eventsState, Filters, UserBoundEventsReducer } from '../../events-slice';
import { createRatingCounter, USER_RATING_SECTION_ID } from './rating-entry';

const summary = (id: string) => ({ id, type: 'Event', title: `Event ${id}`, isMultiLocation: id === 'far' });
const pageOf = (total: number, ...ids: string[]) => ({ data: { content: ids.map(summary), totalRecords: total } });

const locate = vi.spyOn(position, 'getCurrentLocation');
let answers: TestAnswer[];
let requests: ReturnType<typeof answerRequests>;
const asked = () =>
  requests.flatMap(({ path, body }) => (path.endsWith('querySummaries') ? (body as Record<string, unknown>) : []));

beforeEach(async () => {
  locate.mockReset().mockResolvedValue(null);
  injectReducer({ events: UserBoundEventsReducer, userRating: UserRatingReducer });
  await signInAs('parent');
  for (const forSenior of [true, false]) store.dispatch(Filters.update(forSenior, buildDefaultFilter(forSenior)));
  store.dispatch(setEventListingShownCountAction(0, null));
  answers = [];
  requests = answerRequests(({ path }) => (path.startsWith('/content/') ? (answers.shift() ?? {}) : { body: {} }));
});

const open = () => renderScreen(eventsPagesScreens, 'events');
const listed = () => eventsState(store.getState()).summaries?.map(({ id }) => id);
const filter = () => eventsState(store.getState()).familyFilter;

it('keeps the old list and filter after a failure, and applies the new filter with the retry', async () => {
  answers = [pageOf(1, 'a'), { status: 500 }, pageOf(2, 'b', 'c')];
  await open();
  expect(screen.getByText('1 result • All Regions')).toBeTruthy();
  await press(/Edit filters/);
  await press('Only free events', 'checkbox');
  await press('West', 'radio');
  await press('Apply');
  expect([currentPage(), filter().isFreeEventsOnly, listed()?.[0]]).toEqual(['genericErrorPage', false, 'a']);
  await pressRetry();
  expect([currentPage(), filter().isFreeEventsOnly, listed()?.[0]]).toEqual(['events', true, 'b']);
  expect(screen.getByText('2 results • West')).toBeTruthy();
  expect(asked().at(-1)).toMatchObject({ isFreeEventsOnly: true, areaZones: ['West'], page: 0 });
});

it('searches for events near a senior, and applies no such filter if the position is unknown', async () => {
  await signInAs('senior');
  answers = [pageOf(0)];
  locate.mockResolvedValueOnce({ lat: 1.3, lng: 103.8 });
  await open();
  expect(asked()[0]).toMatchObject({ lat: '1.3', lng: '103.8', distance: '2', targetAudiences: ['Seniors'] });

  await press('Edit search filter');
  await press('Apply');
  expect([currentPage(), asked().length]).toEqual(['basicModal', 1]);
  expect(eventsState(store.getState()).seniorFilter.location.region).toBe('Near Me');
  expect(screen.getByRole('radio', { name: 'All Regions' }).getAttribute('aria-checked')).toBe('true');
});

it("reloads today's events when the user returns on another day", async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2030-01-01T04:00:00Z') });
  store.dispatch(Filters.update(false, { date: 'today' }));
  answers = [pageOf(1, 'a'), pageOf(1, 'b')];
  await open();
  act(() => navigateToRoute('benefitsList'));
  vi.setSystemTime(new Date('2030-01-02T04:00:00Z'));
  act(navigateBack);
  await settled();
  expect(asked()).toMatchObject([{ dateStart: '2030-01-01' }, { dateStart: '2030-01-02' }]);
  expect(listed()?.[0]).toBe('b');
  vi.useRealTimers();
});

it('opens an event after a retry', async () => {
  const detail = (id: string) => ({ data: { ...summary(id), eventVenues: [{ venueName: 'Hall' }] } });
  answers = [pageOf(1, 'near'), { status: 500 }, detail('near')];
  await open();
  await press(/Event near/);
  await pressRetry();
  expect([currentPage(), eventsState(store.getState()).eventDetail?.id]).toEqual(['eventDetails', 'near']);
});

it.each([
  ['far', 'eventLocations'],
  ['gone', 'eventNoLongerAvailablePage'],
])('opens the event "%s" on the page %s', async (id, page) => {
  const eventVenues = [{ venueName: 'Hall' }, { venueName: 'Park' }];
  answers = [pageOf(1, id), id === 'gone' ? { body: {} } : { data: { ...summary(id), eventVenues } }];
  await open();
  await press(new RegExp(`Event ${id}`));
  expect(currentPage()).toBe(page);
});

const month = LocalDate.now().monthValue();
const ids = (count: number) => Array.from({ length: count }, (_, index) => String(index));

it.each([
  ['at the end of a short list', 5, { count: 2, month }, 5],
  ['after the fifth event', 6, { count: 0, month: null }, 5],
  ['again in a new month', 6, { count: 3, month: (month % 12) + 1 }, 5],
  ['at most three times a month', 6, { count: 3, month }, -1],
  ['not in an empty list', 0, { count: 0, month }, -1],
])('asks for a rating %s', async (_, events, shown, place) => {
  store.dispatch(setEventListingShownCountAction(shown.count, shown.month));
  answers = [pageOf(events, ...ids(events))];
  await open();
  expect(listed()?.indexOf(USER_RATING_SECTION_ID)).toBe(place);
});

it('counts the rating card once per visit', () => {
  store.dispatch(setEventListingShownCountAction(3, (month % 12) + 1));
  const count = createRatingCounter();
  for (const id of ['1', USER_RATING_SECTION_ID, USER_RATING_SECTION_ID]) count({ viewableItems: [{ item: { id } }] });
  expect(userRatingSelectors.eventListingShownCount(store.getState())).toEqual({ count: 1, month });
});
