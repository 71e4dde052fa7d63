import type { EventApiDomain } from '@contracts/content/content-records';
import { expect, it } from 'vitest';
import { login, logout } from '@/base/global-actions';
import type { AppState } from '@/base/store';
import {
  type EventDetail,
  Events,
  EventsReducer,
  type EventsState,
  Filters,
  filterSelector,
  getFilterCount,
  INITIAL_STATE,
  UserBoundEventsReducer,
} from './events-slice';

const reduced = (...actions: Parameters<typeof EventsReducer>[1][]) => actions.reduce(EventsReducer, INITIAL_STATE);

const stateOf = (events: EventsState, ageGroup = 'OTHERS') =>
  ({ events, profile: { userProfile: { ageGroup } } }) as AppState;

it('counts the active filters, for seniors including the languages', () => {
  const free = reduced(Filters.update(true, { isFreeEventsOnly: true }));
  const counts = [INITIAL_STATE, free].flatMap((state) => [
    getFilterCount(stateOf(state)),
    getFilterCount(stateOf(state, 'SENIOR')),
  ]);
  expect(counts).toEqual([2, 4, 2, 5]);
});

it('changes single values of only one filter', () => {
  const state = reduced(Filters.update(false, { date: 'today' }));
  expect(filterSelector(stateOf(state))).toEqual({ ...INITIAL_STATE.familyFilter, date: 'today' });
  expect(state.seniorFilter).toBe(INITIAL_STATE.seniorFilter);
});

it('stores the last status of each session', () => {
  const status = (vacancy: number) => ({ sessionId: 'a', vacancy, bookingStatus: 'BOOKING_OPEN' as const });
  const set = Events.sessionBookingStatus.set([status(2), status(1)]);
  expect(reduced(set).bookingStatus).toEqual({ a: { vacancy: 1, bookingStatus: 'BOOKING_OPEN' } });
  expect(reduced(set, Events.sessionBookingStatus.set(undefined)).bookingStatus).toEqual({});
  expect(reduced(set, Events.sessionBookingStatus.reset()).bookingStatus).toBeNull();
});

it('deletes the registration data when the user changes, and only then', () => {
  const detail = { id: '1', eventVenues: [] as EventDetail['eventVenues'] } as EventApiDomain & EventDetail;
  const state = reduced(
    Events.userParticulars.update('81234567', '', '310012'),
    Events.userBookingStatus.set([{ sessionId: 'a', status: 'BOOKED' }]),
    Events.bookingResult.set([]),
    Events.detail.set(detail, 0),
    Events.registeredDetail.set(detail, 0),
  );
  expect(UserBoundEventsReducer(state, login(true))).toBe(state);
  for (const action of [logout(), login(false)]) {
    expect(UserBoundEventsReducer(state, action)).toEqual({
      ...INITIAL_STATE,
      eventDetail: detail,
      selectedVenueIndex: 0,
    });
  }
});
