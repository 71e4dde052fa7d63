/*
 * Checks the selectors of the event details and the registration result on states that the real
 * reducer has built. stateWith stores an event with a single venue and then applies further
 * actions in the given order, so the tests depend on the slice as well as on the selectors. The
 * register switch is a spied getter that is turned on before each test, since one test turns it
 * off.
 */
import { EventSessionApiDomain, EventTimeApiDomain } from '@contracts/content/content-records';
import { beforeEach, expect, it, vi } from 'vitest';
import { LocalDate, LocalTime } from '@/base/dates/dates';
import type { AppState } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import { availabilitySelector, eventDetailPageSelector, eventVenueConditionSelector } from './event-detail-selectors';
import { type EventDetail, Events, EventsReducer, INITIAL_STATE } from './events-slice';
import { eventMultipleInfoStatusSelector, getBookingResultSelector } from './registration-result';

/**
 * Sessions from this helper are equal apart from their id, so a label that differs in a test comes
 * from the overrides in `more`.
 */
const session = (sessionId: string, more: Partial<EventSessionApiDomain> = {}) =>
  new EventSessionApiDomain({
    sessionId,
    time: new EventTimeApiDomain({ startDate: LocalDate.of(2024, 5, 1), startTime: LocalTime.of(9, 0) }),
    price: { min: 5, max: 5 },
    language: ['EN'],
    contactNo: '61230000',
    ...more,
  });

type Action = Parameters<typeof EventsReducer>[1];

/** Returns a state with an event that has one venue with these sessions. */
function stateWith(sessions: EventSessionApiDomain[], ...actions: Action[]): AppState {
  const venue = { eventSessions: sessions, dateLabel: '', timeLabel: '' };
  const detail = { id: '1', type: 'Event', title: 'Fair', eventVenues: [venue] } satisfies EventDetail;
  return { events: [Events.detail.set(detail, 0), ...actions].reduce(EventsReducer, INITIAL_STATE) };
}

const venueOf = (...sessions: EventSessionApiDomain[]) => eventDetailPageSelector(stateWith(sessions))?.eventVenue;

it('shows common details of the sessions once, and different ones for each session', () => {
  // The prices 5 and 0 differ, so the venue has no common price and each session label carries its
  // own. Date, time and language agree and are therefore missing from the session labels. The id
  // is the start date alone because there is no end date.
  const venue = venueOf(session('a'), session('b', { price: { min: 0, max: 0 } }));
  expect(venue).toMatchObject({
    id: '2024-05-01',
    dateLabel: '1 May 2024',
    timeLabel: '9:00am',
    priceLabel: undefined,
    languageLabel: 'English',
    venue: { venueName: 'Estavia' },
  });
  expect(venue?.sessionLabels).toEqual([
    { sessionId: 'a', price: '$5' },
    { sessionId: 'b', price: 'FREE' },
  ]);
});

it('adds a language to each contact only if the languages differ', () => {
  const mandarin = session('b', { language: ['ZH'] });
  expect(venueOf(session('a'), session('b'))?.phoneLabels).toEqual([{ contact: '61230000' }]);
  // The same number appears twice, because entries are merged only if contact and language both
  // match.
  expect(venueOf(session('a'), mandarin)?.phoneLabels).toEqual([
    { contact: '61230000', contactSuffix: 'English' },
    { contact: '61230000', contactSuffix: 'Mandarin' },
  ]);
});

it('returns nothing for a missing event, a missing venue or a venue without sessions', () => {
  // The last state is the counterexample: the unknown action leaves the event in place, so its
  // page is found.
  const nothing = [{}, stateWith([]), stateWith([session('a')], { type: 'x' })].map((state) => [
    eventDetailPageSelector(state)?.id,
    eventVenueConditionSelector(state)?.hasCommonDetails,
  ]);
  expect(nothing).toEqual([
    [undefined, undefined],
    [undefined, undefined],
    ['1', true],
  ]);
  const detail = stateWith([session('a')]).events?.eventDetail;
  // Index 3 points past the event's single venue.
  const elsewhere = detail && EventsReducer(INITIAL_STATE, Events.detail.set(detail, 3));
  expect(eventDetailPageSelector({ events: elsewhere ?? undefined })).toBeNull();
});

const booked = Events.userBookingStatus.set([
  { sessionId: 'many', status: 'BOOKED' },
  { sessionId: 'elsewhere', status: 'BOOKED' },
]);
/**
 * "gone" has 5 places, which shows that the status is checked before the vacancy.
 */
const places = Events.sessionBookingStatus.set([
  { sessionId: 'many', vacancy: 5, bookingStatus: 'BOOKING_OPEN' },
  { sessionId: 'one', vacancy: 1, bookingStatus: 'BOOKING_OPEN' },
  { sessionId: 'full', vacancy: 0, bookingStatus: 'BOOKING_OPEN' },
  { sessionId: 'gone', vacancy: 5, bookingStatus: 'CANCELLED' },
]);
const isEnabled = vi.spyOn(featureConfig, 'isEventRegisterEnabled', 'get');
beforeEach(() => {
  isEnabled.mockReturnValue(true);
});

it('shows the availability of each session', () => {
  const sessions = ['many', 'one', 'full', 'gone', 'unknown'].map((id) => session(id));
  const { availabilityInfo, registerButton } = availabilitySelector(stateWith(sessions, places, booked));
  expect(availabilityInfo.map((it) => it.title && [it.title + it.content, it.isNotBookable])).toEqual([
    ['Availability: 5 places left', true],
    ['Availability: 1 place left', false],
    ['Availability: Full', true],
    ['Availability: Not Available', true],
    undefined,
  ]);
  expect(registerButton).toEqual({ isAvailable: true, text: 'Register' });
  // With 0 places left the button stays but is unavailable. Without the feature, as checked next,
  // there is no button.
  expect(availabilitySelector(stateWith([session('full')], places)).registerButton.isAvailable).toBe(false);
  // The switch is no input of the memoized selector. The new state built below makes it calculate
  // again.
  isEnabled.mockReturnValue(false);
  expect(availabilitySelector(stateWith(sessions, places))).toEqual({
    shouldShowAvailability: false,
    availabilityInfo: [],
    registerButton: {},
  });
});

it('separates booked sessions from failed ones after a registration', () => {
  const result = Events.bookingResult.set([
    { sessionId: 'many', status: 'BOOKED' },
    { sessionId: 'one', status: 'FAILED' },
    { sessionId: 'elsewhere', status: 'BOOKED' },
  ]);
  // "full" has no booking result and "elsewhere" has no session here, so both are missing from the
  // two lists.
  const state = stateWith([session('one'), session('many'), session('full')], result, booked);
  const idsOf = (labels: readonly { sessionId?: string }[]) => labels.map(({ sessionId }) => sessionId);
  const { bookedSessionLabels, notBookedSessionLabels } = getBookingResultSelector(state);
  expect([bookedSessionLabels, notBookedSessionLabels].map(idsOf)).toEqual([['many'], ['one']]);
  expect(idsOf(eventMultipleInfoStatusSelector(state, ['BOOKED']))).toEqual(['many']);
  // An empty list of statuses doesn't filter, and the sessions keep the venue's order.
  expect(idsOf(eventMultipleInfoStatusSelector(state, []))).toEqual(['one', 'many', 'full']);
});
