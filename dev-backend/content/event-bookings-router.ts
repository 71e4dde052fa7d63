/*
 * Serves event bookings over HTTP: the state of an event's sessions, a person's own bookings, a
 * new booking and the summary of a finished one. The routes share one bookings store, created
 * together with the router, so what the POST route books shows up in the GET routes for as long as
 * that router lives. Each route looks up the event or the transaction and leaves the decisions
 * about places to the store. All routes but the session status need a signed-in person, whose key
 * separates one person's bookings from another's.
 */
import { Hono } from 'hono';
import {
  BookEventSessionService,
  transformBookEventSessionRequestApiDtoToDomain,
} from '../../contracts/content/booking/book-event-session';
import { GetEventSessionBookingStatusService } from '../../contracts/content/booking/event-session-status';
import { GetUserBookingService } from '../../contracts/content/booking/user-booking';
import { ErrorCodeV2, instanceToPlain } from '../../contracts/core';
import { answer, forSignedIn, refuse, validBody } from '../answers';
import type { BackendState } from '../state';
import { readerOf } from './content';
import { toDetails } from './content-library';
import { createEventBookings } from './event-bookings';
import type { EventItem } from './events';
import { texts } from './texts';

const booked = texts(
  'Your place is booked',
  '您的名额已预订',
  'Tempat anda telah ditempah',
  'உங்கள் இடம் பதிவு செய்யப்பட்டது',
);

export function eventBookingsRouter(state: BackendState) {
  const { events } = state.content;
  const bookings = createEventBookings(events);
  // Has to return the very object from events: the store compares events by identity, so a copy
  // with the same id would match no session.
  const find = (id: string | undefined) => events.find((event) => event.id === id);

  return new Hono()
    .get(GetEventSessionBookingStatusService.path, (context) => {
      const event = find(context.req.query('contentUuid'));
      return answer(context, event ? bookings.statusOf(event, context.req.queries('sessionIds') ?? []) : []);
    })
    .get(
      GetUserBookingService.path,
      forSignedIn(state, (context, { person }) => {
        const event = find(context.req.query('contentUuid'));
        return answer(context, event ? bookings.of(person.key, event) : []);
      }),
    )
    .post(
      BookEventSessionService.path,
      forSignedIn(state, async (context, { person }) => {
        const request = await validBody(context, transformBookEventSessionRequestApiDtoToDomain);
        const { contentUuid, sessionIds, mobile, email } = request;
        const event = find(contentUuid);
        if (!event) return refuse(context, 404, 'SYS_NOT_FOUND', 'No such event');
        const outcome = bookings.book(person.key, event, sessionIds, { mobile, email });
        // An error means that not one session could be booked. A mix of BOOKED and FAILED goes on
        // as a normal answer.
        if (outcome instanceof ErrorCodeV2) return refuse(context, 400, outcome.code, outcome.message);
        // The id in the payload is the transactionId that the booking-transaction route below
        // expects.
        state.inbox.add(person.key, {
          title: booked,
          message: event.title,
          action: { route: 'eventRegistration/successSummary', payload: { id: outcome.transaction.id } },
        });
        return answer(context, outcome.results);
      }),
    )
    .get(
      '/content-booking/api/v1/booking-transaction',
      forSignedIn(state, (context, { person }) => {
        const transaction = bookings.transaction(person.key, context.req.query('transactionId') ?? '');
        if (!transaction) return refuse(context, 404, 'SYS_NOT_FOUND', 'No such registration');
        const { event, venue, sessionIds, user } = transaction;
        // Keeps just the sessions that were really booked. If somebody asks for two of three
        // sessions and one fails, the summary lists one.
        const eventSessions = venue.eventSessions?.filter(({ sessionId = '' }) => sessionIds.includes(sessionId));
        // Spreads into new objects, because event and venue are the shared records that later
        // requests read too.
        const registered: EventItem = { ...event, eventVenues: [{ ...venue, eventSessions }] };
        const details = toDetails(registered, readerOf(context, 'EN'));
        return answer(context, { summary: instanceToPlain(details), user });
      }),
    );
}
