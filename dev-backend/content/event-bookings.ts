/*
 * Keeps the bookable sessions of all events in memory, with their vacancies and the people who
 * booked them. At the start each session gets a situation by its position, which fixes its status
 * and free places. A booking then checks the wanted sessions one by one, lowers the vacancy,
 * remembers the session for the person and stores a transaction that can be read back later.
 * Vacancies, booked ids and transactions live in the closure of createEventBookings, so a second
 * store would start afresh.
 */
import { randomUUID } from 'node:crypto';
import { ContentBookingErrorCode } from '../../contracts/content/booking/booking-error-codes';
import { EventSessionBookingStatus, UserBookingStatus } from '../../contracts/content/booking/booking-status';
import type { GetEventSessionBookingStatusResponse } from '../../contracts/content/booking/event-session-status';
import type { UserBooking } from '../../contracts/content/booking/user-booking';
import { BookingType } from '../../contracts/content/content-enumerations';
import type { EventSessionApiDomain, EventVenueApiDomain } from '../../contracts/content/content-records';
import type { ErrorCodeV2 } from '../../contracts/core';
import { defaultSettings } from '../../src/platform/settings-table';
import type { EventItem } from './events';

/** A "popular" session seems to have free places, but they are gone when somebody sends a registration. */
type Situation = 'open' | 'popular' | 'last place' | 'full' | 'overbooked' | 'closed' | 'cancelled';

/** The situations of an event's sessions. Events take turns, so that each page of the list contains every case. */
const situations: readonly (readonly Situation[])[] = [
  ['open', 'popular', 'last place', 'cancelled'],
  ['open', 'full', 'open', 'closed'],
  ['full', 'overbooked', 'full', 'full'],
  ['open', 'last place', 'closed', 'open'],
];

/**
 * The situations without an entry get their vacancy from the capacity in toPlace. The entry 0 for
 * full has to survive that fallback, which is why toPlace uses ?? and not ||.
 */
const fewPlaces: { readonly [S in Situation]?: number } = { 'last place': 1, popular: 2, full: 0, overbooked: -1 };

/**
 * Counts sessions, not transactions, and counts them across all events of a person.
 */
const MOST_BOOKINGS = 6;

interface Place {
  event: EventItem;
  venue: EventVenueApiDomain;
  session: EventSessionApiDomain & { sessionId: string };
  bookingStatus: EventSessionBookingStatus;
  /**
   * Changes with each booking, unlike the other fields. It can start below zero for an overbooked
   * session, so compare it with <= 0.
   */
  vacancy: number;
  isPopular: boolean;
}

interface BookingTransaction {
  id: string;
  event: EventItem;
  venue: EventVenueApiDomain;
  sessionIds: string[];
  user: { mobile: string; email: string };
}

/**
 * Full and overbooked sessions keep the status BOOKING_OPEN and differ only in their vacancy. A
 * closed or cancelled session still shows free places: with a capacity of 12 it has 12 - 3 = 9,
 * and without a capacity 10 - 3 = 7.
 */
function toPlace(event: EventItem, venue: EventVenueApiDomain, session: Place['session'], situation: Situation): Place {
  const { BOOKING_OPEN, BOOKING_CLOSED, CANCELLED } = EventSessionBookingStatus;
  return {
    event,
    venue,
    session,
    isPopular: situation === 'popular',
    vacancy: fewPlaces[situation] ?? (session.capacity ?? 10) - 3,
    bookingStatus: situation === 'cancelled' ? CANCELLED : situation === 'closed' ? BOOKING_CLOSED : BOOKING_OPEN,
  };
}

/**
 * Indexes the sessions by id. The session index starts again at each venue, so two venues of one
 * event go through the same row of situations.
 */
function createPlaces(events: readonly EventItem[]): Map<string, Place> {
  const places = events.flatMap((event, number) =>
    event.eventVenues.flatMap((venue) =>
      (venue.eventSessions ?? []).flatMap((session, index) => {
        const { sessionId, bookingType } = session;
        // Without this check, sessions that cannot be booked in the app would become places. Since
        // they are missing from the map, a request for them finds nothing.
        if (!sessionId || bookingType !== BookingType.QEL) return [];
        // The number counts all events, bookable or not. Event index 5 uses row 5 % 4 = 1, and a
        // fifth session, beyond the end of the row, is open.
        const situation = situations[number % situations.length]?.[index] ?? 'open';
        return [toPlace(event, venue, { ...session, sessionId }, situation)];
      }),
    ),
  );
  return new Map(places.map((place) => [place.session.sessionId, place]));
}

/** The registration that the developer menu opens, for every user. */
function createSample(places: ReadonlyMap<string, Place>): BookingTransaction | undefined {
  // A Map keeps the order of insertion, so this is the first bookable session of the first event
  // that has one. The sample takes no vacancy and does not count as anybody's booking.
  const [place] = places.values();
  if (!place) return undefined;
  const { event, venue, session } = place;
  const user = { mobile: '81234567', email: 'tester@kindora.example' };
  return { id: defaultSettings.sampleBookingId, event, venue, sessionIds: [session.sessionId], user };
}

/** The days on which a session takes place. */
function daysOf({ session: { time } }: Place): string[] {
  const days: string[] = [];
  const last = time?.endDate ?? time?.startDate;
  // A session with a recurrence rule advances by a week, any other by a day. From day 3 to day 66
  // a weekly session gives 3, 10, 17 and so on up to 66, ten days in all. Without a start date the
  // list stays empty.
  for (let day = time?.startDate; day && last && !day.isAfter(last); day = day.plusDays(time?.rrule ? 7 : 1)) {
    // Strings, because a Set compares date objects by identity and would find no day in common.
    days.push(day.toString());
  }
  return days;
}

/**
 * Two sessions clash if their times overlap and they share at least one day. The comparison is
 * strict, so a session that starts at 10:45 does not clash with one that ends at 10:45. If either
 * lacks a start or end time, they count as compatible.
 */
function clash(one: Place, other: Place): boolean {
  const [a, b] = [one.session.time, other.session.time];
  if (!a?.startTime || !a.endTime || !b?.startTime || !b.endTime) return false;
  const days = new Set(daysOf(other));
  return a.startTime.isBefore(b.endTime) && b.startTime.isBefore(a.endTime) && daysOf(one).some((day) => days.has(day));
}

/** Keeps track of the places at events, and of who has booked them. */
export function createEventBookings(events: readonly EventItem[]) {
  const places = createPlaces(events);
  /** The ids of the sessions that each person has booked. */
  const booked = new Map<string, Set<string>>();
  const transactions = new Map<string, BookingTransaction>();
  // The new Set for an unknown person is not stored here, so reading leaves no trace. Whoever adds
  // to it must put it back into the map, as book does.
  const bookedBy = (person: string) => booked.get(person) ?? new Set<string>();
  const sample = createSample(places);

  // Changes nothing and gives the first reason that applies, so the order decides what the person
  // reads. Own bookings come first: somebody who took the last place hears that it is already
  // booked, not that it is full.
  function refusalOf(person: string, place: Place): ErrorCodeV2 | undefined {
    const own = bookedBy(person);
    const { BOOKING_CLOSED, CANCELLED } = EventSessionBookingStatus;
    if (own.has(place.session.sessionId)) return ContentBookingErrorCode.CONTENT_ALREADY_BOOKED;
    if (place.bookingStatus === CANCELLED) return ContentBookingErrorCode.CONTENT_BOOKING_CANCELLED;
    if (place.bookingStatus === BOOKING_CLOSED) return ContentBookingErrorCode.CONTENT_BOOKING_CLOSED;
    if (place.vacancy <= 0) return ContentBookingErrorCode.CONTENT_BOOKING_FULL;
    if (own.size >= MOST_BOOKINGS) return ContentBookingErrorCode.CONTENT_BOOKING_TOO_MANY_BOOKINGS;
    const others = [...own].flatMap((id) => places.get(id) ?? []);
    if (others.some((other) => clash(place, other))) return ContentBookingErrorCode.CONTENT_BOOKING_TIMING_CLASH;
    return undefined;
  }

  // Drops unknown ids and sessions of other events without an error, and keeps the order of the
  // ids given. An id that is given twice stays in twice.
  const placesOf = (event: EventItem, sessionIds: readonly string[]) =>
    sessionIds.flatMap((id) => places.get(id) ?? []).filter((place) => place.event === event);

  return {
    statusOf: (event: EventItem, sessionIds: readonly string[]): GetEventSessionBookingStatusResponse[] =>
      placesOf(event, sessionIds).map(({ session: { sessionId }, vacancy, bookingStatus }) => ({
        sessionId,
        vacancy,
        bookingStatus,
      })),

    of: (person: string, event: EventItem): UserBooking[] =>
      placesOf(event, [...bookedBy(person)]).map(({ session: { sessionId } }) => ({
        sessionId,
        status: UserBookingStatus.BOOKED,
      })),

    /** Books as many of the sessions as possible. Returns the result for each, or an error if all have failed. */
    book(
      person: string,
      event: EventItem,
      sessionIds: readonly string[],
      user: BookingTransaction['user'],
    ): { results: UserBooking[]; transaction: BookingTransaction } | ErrorCodeV2 {
      const wanted = placesOf(event, sessionIds);
      // Simulates a race condition: somebody else has just taken the last places.
      for (const place of wanted.filter(({ isPopular }) => isPopular)) place.vacancy = 0;
      // Remains the answer if no wanted place was found, for example for an event that cannot be
      // booked in the app. Otherwise the reason of the last failed session replaces it.
      let refusal: ErrorCodeV2 = ContentBookingErrorCode.CONTENT_BOOKING_CLOSED;
      // Works in order, and each success counts for the sessions after it. The same id twice gives
      // BOOKED and then FAILED, and two overlapping sessions in one request clash with each other.
      const results = wanted.map((place): UserBooking => {
        const { sessionId } = place.session;
        const reason = refusalOf(person, place);
        if (reason) {
          refusal = reason;
          return { sessionId, status: UserBookingStatus.FAILED };
        }
        place.vacancy -= 1;
        // Stores the set again, because for a first booking bookedBy has just created it.
        booked.set(person, bookedBy(person).add(sessionId));
        return { sessionId, status: UserBookingStatus.BOOKED };
      });
      const successes = results.filter(({ status }) => status === UserBookingStatus.BOOKED);
      const venue = wanted[0]?.venue;
      if (successes.length === 0 || !venue) return refusal;
      const ids = successes.map(({ sessionId }) => sessionId);
      const transaction = { id: randomUUID(), event, venue, sessionIds: ids, user };
      // The person is part of the key, so knowing an id is not enough to read another person's
      // registration.
      transactions.set(`${person} ${transaction.id}`, transaction);
      return { results, transaction };
    },

    transaction: (person: string, id: string) =>
      id === defaultSettings.sampleBookingId ? sample : transactions.get(`${person} ${id}`),
  };
}
