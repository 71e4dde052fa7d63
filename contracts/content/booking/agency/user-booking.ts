/*
 * Describes the organiser's lookup of a person's registrations for an event; the query cannot
 * narrow it to certain sessions. `AgencyUserBooking` also forms the update and withdrawal replies,
 * so changing it affects all three.
 */
import { ListOf, ServiceRequestQueriesApiDomain, ServiceResponseBodyApiDomain } from '../../../core';
import type { UserBookingStatus } from '../booking-status';

export class AgencyGetUserBookingRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<AgencyGetUserBookingRequestQueriesApiDomain> {
  contentUuid!: string;
  jwdxqb!: string;
}

export class AgencyUserBooking {
  sessionId!: string;
  status!: UserBookingStatus;
}

export class AgencyGetUserBookingResponseApiDomain extends ServiceResponseBodyApiDomain<AgencyGetUserBookingResponseApiDomain> {
  @ListOf(() => AgencyUserBooking) data!: AgencyUserBooking[];
}
