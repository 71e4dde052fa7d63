/*
 * Describes the organiser's query for the state of chosen sessions of an event. It has no field
 * for a person, since the answer concerns the sessions themselves.
 */
import { ListOf, ServiceRequestQueriesApiDomain, ServiceResponseBodyApiDomain } from '../../../core';
import type { EventSessionBookingStatus } from '../booking-status';

export class AgencyGetEventSessionStatusRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<AgencyGetEventSessionStatusRequestQueriesApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
}

export class AgencyGetEventSessionStatusResponse {
  sessionId!: string;
  /**
   * Read it together with `bookingStatus`: a session can be open and have 0 places left.
   */
  vacancy!: number;
  bookingStatus!: EventSessionBookingStatus;
}

export class AgencyGetEventSessionStatusResponseBodyApiDomain extends ServiceResponseBodyApiDomain<AgencyGetEventSessionStatusResponseBodyApiDomain> {
  @ListOf(() => AgencyGetEventSessionStatusResponse) data!: AgencyGetEventSessionStatusResponse[];
}
