/*
 * Describes the lookup of the signed-in user's registrations: a query with the event goes out, and
 * a list of sessions with their statuses comes back.
 */
import {
  checkedApi,
  HttpMethod,
  ListOf,
  ServiceApi,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  toDomain,
} from '../../core';
import type { UserBookingStatus } from './booking-status';

/** The user's registration for a session. */
export class UserBooking {
  /**
   * Booking and withdrawal replies are lists of this class too, so a change here reaches them.
   */
  sessionId!: string;
  status!: UserBookingStatus;
}

export class GetUserBookingRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<GetUserBookingRequestQueriesApiDomain> {
  /**
   * There is no session filter; the query covers the event as a whole.
   */
  contentUuid!: string;
}

export class GetUserBookingResponseApiDomain extends ServiceResponseBodyApiDomain<GetUserBookingResponseApiDomain> {
  @ListOf(() => UserBooking) data!: UserBooking[];
}

export const transformGetUserBookingResponseApiDtoToDomain = toDomain(GetUserBookingResponseApiDomain);

/** Returns the user's registrations for an event. */
export class GetUserBookingServiceApi extends ServiceApi {
  /**
   * A POST to the same path changes contact details instead.
   */
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/user-booking';
  readonly path = '/content-booking/api/v1/user-booking';
}

export const GetUserBookingService = checkedApi(new GetUserBookingServiceApi());
