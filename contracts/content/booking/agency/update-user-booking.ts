/*
 * Describes an organiser's change to another person's contact details for the named sessions. The
 * reply reuses `AgencyUserBooking`, so it carries session and status but not the changed details.
 */
import { ListOf, ServiceRequestBodyApiDomain, ServiceResponseBodyApiDomain } from '../../../core';
import { AgencyUserBooking } from './user-booking';

export class AgencyUpdateUserBookingRequestBodyApiDomain extends ServiceRequestBodyApiDomain<AgencyUpdateUserBookingRequestBodyApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
  jwdxqb!: string;
  mobile?: string;
  email?: string;
  postal?: string;
}

export class AgencyUpdateUserBookingResponseBodyApiDomain extends ServiceResponseBodyApiDomain<AgencyUpdateUserBookingResponseBodyApiDomain> {
  @ListOf(() => AgencyUserBooking) data!: AgencyUserBooking[];
}
