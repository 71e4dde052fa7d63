/*
 * Gives birth registrations their own set of payment session records and routes, derived from the
 * general ones in `payment-session`. `extending` takes a general record and returns a base class
 * that is then typed with the new class, so members and rules are inherited and only differences
 * are written here. The three descriptors tie these records to the routes below
 * `api/birth-registration-v2`. A change to a general record therefore reaches this operation as
 * well.
 */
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

// The operations on payment sessions, for birth registrations.

export class BRCreatePaymentSessionRequestBodyApiDomain extends extending(
  CreatePaymentSessionRequestBodyApiDomain,
)<BRCreatePaymentSessionRequestBodyApiDomain> {
  /** Sent in addition to the same member of `additionalData`. Only validated if no group is given. */
  @MustBeString({ groups: [] }) enlbs!: string;
}

/**
 * Adds nothing to the general record, but gives the operation a class of its own that can grow
 * without touching the other callers.
 */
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

/** Despite its name, this is a query. */
export class BRStartPaymentRequestBodyApiDomain extends extending(
  StartPaymentRequestQueryApiDomain,
)<BRStartPaymentRequestBodyApiDomain> {}

/** `data` isn't converted. */
export class BRStartPaymentResponseBodyApiDomain extends ServiceResponseBodyApiDomain<BRStartPaymentResponseBodyApiDomain> {
  /**
   * Typed as `unknown`, so a caller has to narrow it before reading anything from it.
   */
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

/**
 * No member is declared again here, so `data` keeps the type that the general response gives it.
 */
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
