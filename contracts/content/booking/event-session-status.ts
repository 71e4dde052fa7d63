import { HttpMethod, ListOf, ServiceApi, ServiceResponseBodyApiDomain, toDomain } from '../../core';
import type { EventSessionBookingStatus } from './booking-status';

export class GetEventSessionBookingStatusResponse {
  sessionId!: string;
  /** Places left; 0 is full. */
  vacancy!: number;
  bookingStatus!: EventSessionBookingStatus;
}

export class GetEventSessionBookingStatusResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetEventSessionBookingStatusResponseBodyApiDomain> {
  @ListOf(() => GetEventSessionBookingStatusResponse) data!: GetEventSessionBookingStatusResponse[];
}

export const transformGetEventSessionBookingStatusResponseApiDtoToDomain = toDomain(
  GetEventSessionBookingStatusResponseBodyApiDomain,
);

/** Needs no user. Its query names the event as `contentUuid` and repeats `sessionIds`. */
export class GetEventSessionBookingStatusServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/event-session-status';
  readonly path = '/content-booking/api/v1/event-session-status';
}

export const GetEventSessionBookingStatusService = Object.freeze(new GetEventSessionBookingStatusServiceApi());
GetEventSessionBookingStatusService.assertValidations();
