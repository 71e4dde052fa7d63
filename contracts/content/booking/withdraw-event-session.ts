/*
 * Describes the user's withdrawal from chosen sessions of an event, from request body to endpoint.
 * Naming the sessions lets a user leave some and keep others.
 */
import {
  checkedApi,
  HttpMethod,
  ListOf,
  ServiceApi,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
} from '../../core';
import { UserBooking } from './user-booking';

export class WithdrawEventSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<WithdrawEventSessionRequestBodyApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
}

export class WithdrawEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<WithdrawEventSessionResponseBodyApiDomain> {
  /**
   * The same element class as in the booking reply, so one piece of code can read both.
   */
  @ListOf(() => UserBooking) data!: UserBooking[];
}

export class WithdrawEventSessionServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  /**
   * `path` is this value behind '/content-booking'; change both together.
   */
  readonly internalPath = '/api/v1/withdraw';
  readonly path = '/content-booking/api/v1/withdraw';
  override readonly requestContentType = 'application/json';
}

export const WithdrawEventSessionService = checkedApi(new WithdrawEventSessionServiceApi());
