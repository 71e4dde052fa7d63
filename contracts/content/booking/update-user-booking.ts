/*
 * Describes the request that changes contact details for chosen sessions of an event. Its path is
 * also that of the lookup in user-booking.ts, so the HTTP method alone separates changing from
 * reading.
 */
import { checkedApi, HttpMethod, ServiceApi, ServiceRequestBodyApiDomain } from '../../core';

/** Changes the user's contact details for their registrations. */
export class UpdateUserBookingRequestBodyApiDomain extends ServiceRequestBodyApiDomain<UpdateUserBookingRequestBodyApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
  /**
   * The three details are optional, so a request can carry just one of them.
   */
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

export const UpdateUserBookingService = checkedApi(new UpdateUserBookingServiceApi());
