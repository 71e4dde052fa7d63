/*
 * Tests booking through the HTTP routes of one backend that all tests here share. Because bookings
 * and vacancies stay in that backend, each expectation builds on the calls before it, and changing
 * their order changes the results. The helpers turn event numbers and session indexes into ids,
 * and answers into short strings that are easy to compare.
 */
import { expect, it } from 'vitest';
import { startBackend } from '../testing/start-backend';

const { as, state } = startBackend();
const parent = as('parent');
const senior = as('senior');

/**
 * Reads the ids from the first venue only, so an index counts the sessions of that venue even if
 * the event has a second one.
 */
const sessionsOf = (number: number) => {
  const event = state.content.find(`event-${number}`);
  const [venue] = event && 'eventVenues' in event ? event.eventVenues : [];
  return { contentUuid: event?.id, ids: (venue?.eventSessions ?? []).map(({ sessionId = '' }) => sessionId) };
};

const user = { mobile: '81234567', email: '', postal: '310012' };

/** Books sessions of an event. `places` are the indexes of the sessions. */
async function book(who: typeof parent, event: number, ...places: number[]) {
  const { contentUuid, ids } = sessionsOf(event);
  const sessionIds = places.map((place) => ids[place]);
  const answer = await who.post('content-booking/api/v1/book', { contentUuid, sessionIds, ...user });
  // Gives the error code as a string if the whole booking failed, otherwise an array with one
  // status per session. Hence toBe for errors and toEqual for results.
  return answer.errorCode ?? answer.data.map(({ status }: { status: string }) => status);
}

async function statusOf(event: number) {
  const { contentUuid, ids } = sessionsOf(event);
  const query = ids.map((id) => `sessionIds=${id}`).join('&');
  const { data } = await parent.get(`content-booking/api/v1/event-session-status?${query}&contentUuid=${contentUuid}`);
  return data.map(({ vacancy, bookingStatus }: Record<string, unknown>) => `${vacancy} ${bookingStatus}`);
}

it('books free sessions, reports those that have just filled up, and returns an error for the others', async () => {
  // The capacity is 20 and an open session starts with three places taken, which leaves 17. The 2
  // belongs to the popular session and the 1 to the last place.
  expect(await statusOf(1)).toEqual(['17 BOOKING_OPEN', '2 BOOKING_OPEN', '1 BOOKING_OPEN']);
  // The popular session showed two places, but booking sets it to 0 first, so its part fails while
  // the open session goes from 17 to 16.
  expect(await book(parent, 1, 0, 1)).toEqual(['BOOKED', 'FAILED']);
  expect(await statusOf(1)).toEqual(['16 BOOKING_OPEN', '0 BOOKING_OPEN', '1 BOOKING_OPEN']);
  expect(await book(parent, 1, 0)).toBe('CONTENT_ALREADY_BOOKED');
  // Takes the last place, which the next line needs to find the session full.
  expect(await book(senior, 1, 2)).toEqual(['BOOKED']);
  expect(await book(parent, 1, 2)).toBe('CONTENT_BOOKING_FULL');
  // Event 17 has index 16 in the list, and 16 % 4 = 0 selects the first row of situations, whose
  // fourth entry is cancelled. Event 18 gets the second row, which ends with closed.
  expect(await book(parent, 17, 3)).toBe('CONTENT_BOOKING_CANCELLED');
  expect(await book(parent, 18, 3)).toBe('CONTENT_BOOKING_CLOSED');
  // The second storytime is at the same time, in another place.
  expect(await book(parent, 2, 0)).toBe('CONTENT_BOOKING_TIMING_CLASH');
  const outcomes = [];
  // Some of these bookings fail because sessions are full, clash or cannot be booked. The others
  // bring the parent to six sessions at event 17, so event 18 is the first to exceed the limit.
  for (let event = 3; event <= 22; event += 1) outcomes.push(await book(parent, event, 0));
  expect(outcomes).toContain('CONTENT_BOOKING_TOO_MANY_BOOKINGS');
});

it('adds a message to the inbox that opens the registration', async () => {
  await book(senior, 5, 0);
  // Relies on the newest message coming first, as the senior's booking in the test above has left
  // a message too.
  const [news] = state.inbox.of('senior');
  const action = news?.entries[0]?.action;
  expect(action?.route).toBe('eventRegistration/successSummary');
  const path = `content-booking/api/v1/booking-transaction?transactionId=${action?.payload?.id}`;
  const { data } = await senior.get(path);
  expect(data).toMatchObject({ user: { mobile: user.mobile }, summary: { id: sessionsOf(5).contentUuid } });
  expect(data.summary.eventVenues).toMatchObject([{ eventSessions: [{ sessionId: sessionsOf(5).ids[0] }] }]);
  // The same transaction id gives nothing to another person, because transactions are stored per
  // person.
  expect((await parent.get(path)).status).toBe(404);
});
