/*
 * Checks which requests the booking functions send and what they hand to their callers: event
 * details with availability, new bookings, earlier registrations and the user's own bookings.
 * Before each case, registration is on and only the detail and availability requests have an
 * answer; a case replaces the answers it needs to differ. Cases about the user's bookings or
 * registrations sign in first.
 */
import { beforeEach, expect, it, vi } from 'vitest';
import { isErrorOfType } from '@/base/async-errors';
import { featureConfig } from '@/config/feature-config';
import { answerRequests, signInAs, type TestAnswer, type TestRequest } from '@/testing';
import {
  bookEventSessions,
  fetchEventDetailAndBookingStatuses,
  getBookingTransaction,
  getEventSessionStatus,
  isBookingRefusal,
  setBookingStatuses,
} from './bookings-client';
import type { EventDetail } from './events-slice';

/**
 * Only "a" has both an id and the booking type QEL. The other two each lack one of these, so the
 * expected addresses ask for "a" alone.
 */
const sessions = [{ sessionId: 'a', bookingType: 'QEL' }, { sessionId: 'b' }, { sessionId: '', bookingType: 'QEL' }];
const event = { id: '7', type: 'Event', title: 'Fair', eventVenues: [{ eventSessions: sessions }] };
const status = { sessionId: 'a', vacancy: 3, bookingStatus: 'BOOKING_OPEN' };

let requests: TestRequest[];
/**
 * Answers are chosen by the last part of the path. A request that a case didn't foresee gets
 * status 500. Each call also starts a new list of requests, so asked reports only what came after
 * it.
 */
const answerWith = (answers: Record<string, TestAnswer>) => {
  requests = answerRequests(({ path }) => answers[path.split('/').at(-1) ?? ''] ?? { status: 500 });
};
const asked = () => requests.map(({ address }) => address.replace(/^.*\/v\d/, ''));

const setDetail = vi.fn();
const setStatus = vi.fn();
const isEnabled = vi.spyOn(featureConfig, 'isEventRegisterEnabled', 'get');
beforeEach(() => {
  vi.clearAllMocks();
  // Clearing the mocks forgets their calls but not their return values, so the false set by one
  // case would otherwise carry over.
  isEnabled.mockReturnValue(true);
  vi.spyOn(console, 'error').mockReturnValue();
  answerWith({ queryDetail: { data: event }, 'event-session-status': { data: [status] } });
});

const fetchEvent = (venueIndex = 0, setter: typeof setStatus | null = setStatus) =>
  fetchEventDetailAndBookingStatuses(setDetail, setter, { date: 'anyDay' }, 'EN', '7', venueIndex);

it('loads an event with the availability of its first venue', async () => {
  expect(await fetchEvent()).toBe(true);
  expect(asked()).toEqual(['/queryDetail', '/event-session-status?sessionIds=a&contentUuid=7']);
  const venue = { eventSessions: sessions, dateLabel: '', timeLabel: '' };
  expect(setDetail).toHaveBeenCalledWith(expect.objectContaining({ id: '7', eventVenues: [venue] }), 0);
  expect(setStatus).toHaveBeenCalledWith([status]);
});

// The event has a single venue, so index 1 names none. Null must be passed explicitly, since
// undefined would select the default setter. In the last row, mockReturnValue returns the mock
// itself, which is truthy, so the fetch after && runs.
it.each([
  ['another venue', () => fetchEvent(1)],
  ["a caller that doesn't need it", () => fetchEvent(0, null)],
  ['an event while registration is off', () => isEnabled.mockReturnValue(false) && fetchEvent()],
])('requests no availability for %s', async (_, fetch) => {
  expect(await fetch()).toBe(true);
  expect(asked()).toEqual(['/queryDetail']);
});

it('returns false if the event no longer exists, and rejects if only its availability fails to load', async () => {
  answerWith({ queryDetail: { body: {} } });
  expect(await fetchEvent()).toBe(false);
  expect(setDetail).not.toHaveBeenCalled();
  // Availability now falls back to status 500. The detail has already been handed over when the
  // call rejects, so a caller can have the event without its availability.
  answerWith({ queryDetail: { data: event } });
  await expect(fetchEvent()).rejects.toMatchObject({ httpCode: 500 });
  expect(setDetail).toHaveBeenCalledOnce();
  expect(setStatus).not.toHaveBeenCalled();
});

it('cancels an availability request when a newer one for the same sessions starts', async () => {
  // The first and third calls ask for the same sessions, the second for a different set, so only
  // the first is cancelled. Promise.all would reject on that cancellation and hide the other
  // results.
  const [old, other, current] = await Promise.allSettled([
    getEventSessionStatus('7', ['a']),
    getEventSessionStatus('7', ['a', 'b']),
    getEventSessionStatus('7', ['a']),
  ]);
  expect(old.status === 'rejected' && isErrorOfType(old.reason, 'REQUEST_CANCELLED')).toBe(true);
  expect([other.status, current.status]).toEqual(['fulfilled', 'fulfilled']);
});

it('books for the signed-in user, and distinguishes a refusal from a failure', async () => {
  await signInAs('parent');
  const booking = () => bookEventSessions('7', ['a'], '81234567', '', '310012');
  answerWith({ book: { data: [{ sessionId: 'a', status: 'BOOKED' }] } });
  expect(await booking()).toEqual([{ sessionId: 'a', status: 'BOOKED' }]);
  const body = { contentUuid: '7', sessionIds: ['a'], mobile: '81234567', email: '', postal: '310012' };
  expect(requests).toMatchObject([
    { method: 'POST', body, headers: { Authorization: expect.stringContaining('parent') } },
  ]);
  answerWith({ book: { status: 400, body: { errorCode: 'CONTENT_BOOKING_FULL' } } });
  expect(isBookingRefusal(await booking().catch((error) => error))).toBe(true);
  // Status 500 without an error code counts as a failure, while the 400 with its booking code
  // above is a refusal.
  answerWith({});
  expect(isBookingRefusal(await booking().catch((error) => error))).toBe(false);
});

it('loads an earlier registration, and rejects one without an event', async () => {
  await signInAs('parent');
  answerWith({ 'booking-transaction': { data: { summary: event, user: { mobile: '81234567' } } } });
  const { summary, user } = await getBookingTransaction('t1');
  expect([summary.eventVenues.length, user]).toEqual([1, { mobile: '81234567', email: undefined }]);
  // The request itself succeeds, so the error carries status 200 although the content is unusable.
  answerWith({ 'booking-transaction': { data: { user: {} } } });
  await expect(getBookingTransaction('t1')).rejects.toMatchObject({ httpCode: 200 });
});

it('loads availability and bookings, but only for sessions that can be booked in the app', async () => {
  await signInAs('parent');
  answerWith({ 'event-session-status': { data: [status] }, 'user-booking': { data: null } });
  const setBookings = vi.fn();
  const detail = { ...event, eventVenues: [{ eventSessions: sessions }, { eventSessions: [{}] }] } as EventDetail;
  await setBookingStatuses(detail, setStatus, setBookings);
  // The second venue's session has neither id nor booking type, so this call sends no request and
  // doesn't call setBookings. The one recorded call is from the first venue, where null bookings
  // became an empty list.
  await setBookingStatuses(detail, setStatus, setBookings, 1);
  expect(asked()).toEqual(['/event-session-status?sessionIds=a&contentUuid=7', '/user-booking?contentUuid=7']);
  expect(setBookings.mock.calls).toEqual([[[]]]);
});
