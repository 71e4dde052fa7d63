/*
 * Describes an organiser's withdrawal of another person from the listed sessions of an event. The
 * reply is a list, so sessions can end with different statuses.
 */
import { ListOf, ServiceRequestBodyApiDomain, ServiceResponseBodyApiDomain } from '../../../core';
import { AgencyUserBooking } from './user-booking';

export class AgencyWithdrawEventSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<AgencyWithdrawEventSessionRequestBodyApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
  jwdxqb!: string;
}

export class AgencyWithdrawEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<AgencyWithdrawEventSessionResponseBodyApiDomain> {
  @ListOf(() => AgencyUserBooking) data!: AgencyUserBooking[];
}
