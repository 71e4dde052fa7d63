import { extending, MustBeString, ServiceResponseBodyApiDomain } from '../core';
import {
  CheckPaymentStatusRequestQueryApiDomain,
  CheckPaymentStatusResponseApiDomain,
  CheckPaymentStatusResponseDataApiDomain,
  CreatePaymentSessionRequestBodyApiDomain,
  CreatePaymentSessionResponseBodyApiDomain,
  CreatePaymentSessionResponseDataBodyApiDomain,
  StartPaymentRequestQueryApiDomain,
} from './payment-session';

// The session's operations as the birth registration offers them.

export class BRCreatePaymentSessionRequestBodyApiDomain extends extending(
  CreatePaymentSessionRequestBodyApiDomain,
)<BRCreatePaymentSessionRequestBodyApiDomain> {
  /** Beside the additional data, and checked only where no service's group is given. */
  @MustBeString({ groups: [] }) enlbs!: string;
}

export class BRCreatePaymentSessionResponseDataBodyApiDomain extends extending(
  CreatePaymentSessionResponseDataBodyApiDomain,
)<BRCreatePaymentSessionResponseDataBodyApiDomain> {}

export class BRCreatePaymentSessionResponseBodyApiDomain extends extending(
  CreatePaymentSessionResponseBodyApiDomain,
)<BRCreatePaymentSessionResponseBodyApiDomain> {}

export const BRCreatePaymentSession = {
  method: 'POST',
  internalRoute: 'api/birth-registration-v2/create-payment-session/v1',
  Domain: {
    BRCreatePaymentSessionRequestBodyApiDomain,
    BRCreatePaymentSessionResponseDataBodyApiDomain,
    BRCreatePaymentSessionResponseBodyApiDomain,
  },
} as const;

/** A query, whatever its name says. */
export class BRStartPaymentRequestBodyApiDomain extends extending(
  StartPaymentRequestQueryApiDomain,
)<BRStartPaymentRequestBodyApiDomain> {}

/** Its data stay as they came. */
export class BRStartPaymentResponseBodyApiDomain extends ServiceResponseBodyApiDomain<BRStartPaymentResponseBodyApiDomain> {
  data?: unknown;
}

export const BRStartPaymentService = {
  method: 'GET',
  internalRoute: 'api/birth-registration-v2/start-payment/v1',
  Domain: { BRStartPaymentRequestBodyApiDomain, BRStartPaymentResponseBodyApiDomain },
} as const;

export class BRCheckPaymentStatusRequestQueryApiDomain extends extending(
  CheckPaymentStatusRequestQueryApiDomain,
)<BRCheckPaymentStatusRequestQueryApiDomain> {}

export class BRCheckPaymentStatusResponseDataApiDomain extends extending(
  CheckPaymentStatusResponseDataApiDomain,
)<BRCheckPaymentStatusResponseDataApiDomain> {}

export class BRCheckPaymentStatusResponseApiDomain extends extending(
  CheckPaymentStatusResponseApiDomain,
)<BRCheckPaymentStatusResponseApiDomain> {}

export const BRCheckPaymentStatus = {
  method: 'GET',
  internalRoute: 'api/birth-registration-v2/check-payment-status/v1',
  Domain: {
    BRCheckPaymentStatusRequestQueryApiDomain,
    BRCheckPaymentStatusResponseDataApiDomain,
    BRCheckPaymentStatusResponseApiDomain,
  },
} as const;
