import { checkedApi, HttpMethod, ListOf, ServiceApi, ServiceResponseBodyApiDomain, toDomain } from '../../core';
import type { EventSessionBookingStatus } from './booking-status';

export class GetEventSessionBookingStatusResponse {
  sessionId!: string;
  /** Number of places left. */
  vacancy!: number;
  bookingStatus!: EventSessionBookingStatus;
}

export class GetEventSessionBookingStatusResponseBodyApiDomain extends ServiceResponseBodyApiDomain<GetEventSessionBookingStatusResponseBodyApiDomain> {
  @ListOf(() => GetEventSessionBookingStatusResponse) data!: GetEventSessionBookingStatusResponse[];
}

export const transformGetEventSessionBookingStatusResponseApiDtoToDomain = toDomain(
  GetEventSessionBookingStatusResponseBodyApiDomain,
);

/** Needs no signed-in user. The query has the event's id as `contentUuid`, and one `sessionIds` for each session. */
export class GetEventSessionBookingStatusServiceApi extends ServiceApi {
  readonly method = HttpMethod.GET;
  readonly internalPath = '/api/v1/event-session-status';
  readonly path = '/content-booking/api/v1/event-session-status';
}

export const GetEventSessionBookingStatusService = checkedApi(new GetEventSessionBookingStatusServiceApi());
