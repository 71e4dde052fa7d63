import {
  HttpMethod,
  ListOf,
  ServiceApi,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  toDomain,
} from '../../core';
import type { UserBookingStatus } from './booking-status';

/** One of the user's registrations. */
export class UserBooking {
  sessionId!: string;
  status!: UserBookingStatus;
}

export class GetUserBookingRequestQueriesApiDomain extends ServiceRequestQueriesApiDomain<GetUserBookingRequestQueriesApiDomain> {
  contentUuid!: string;
}

export class GetUserBookingResponseApiDomain extends ServiceResponseBodyApiDomain<GetUserBookingResponseApiDomain> {
  @ListOf(() => UserBooking) data!: UserBooking[];
}

export const transformGetUserBookingResponseApiDtoToDomain = toDomain(GetUserBookingResponseApiDomain);

/** The user's registrations for one event. */
export class GetUserBookingServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/user-booking';
  readonly path = '/content-booking/api/v1/user-booking';
}

export const GetUserBookingService = Object.freeze(new GetUserBookingServiceApi());
GetUserBookingService.assertValidations();

/** How the user can be reached about a registration. */
export class UpdateUserBookingRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpdateUserBookingRequestBodyApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
  mobile?: string;
  email?: string;
  postal?: string;
}

export class UpdateUserBookingServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/v1/user-booking';
  readonly path = '/content-booking/api/v1/user-booking';
  override readonly requestContentType = 'application/json';
}

export const UpdateUserBookingService = Object.freeze(new UpdateUserBookingServiceApi());
UpdateUserBookingService.assertValidations();
