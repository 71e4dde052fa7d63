/*
 * Describes three operations on the card processor's objects: creating a payment intent,
 * retrieving one and refunding a payment. Each has a request record with rules, a data record
 * without members of its own, a response that wraps this data, and a descriptor that joins them to
 * a method and a route. Creating and refunding have a fixed route, whereas retrieving builds its
 * route from two ids.
 */
import {
  ApiRecord,
  IsEmail,
  IsOptional,
  MustBeNumber,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
} from '../core';

// Operations on objects of the card processor. The responses contain these objects unchanged.

export class StripeConnectCreatePaymentIntentRequestBodyApiDomain extends ServiceRequestBodyApiDomain<StripeConnectCreatePaymentIntentRequestBodyApiDomain> {
  /**
   * Any further limit has to come from elsewhere: the rule asks for a number and sets no range
   * here.
   */
  @MustBeNumber() amount!: number;
  /** Id of a connected account at the card processor. */
  @MustBeString() stripeAccId!: string;
  /**
   * Checked as an e-mail address only when it is given.
   */
  @IsOptional() @IsEmail() receiptEmail?: string;
  @IsOptional() @MustBeString() description?: string;
}

/**
 * Declares no members, so no rule here depends on the shape of the processor's object, and new
 * members of that object need no change to this class.
 */
export class StripeConnectCreatePaymentIntentResponseDataBodyApiDomain extends ApiRecord<StripeConnectCreatePaymentIntentResponseDataBodyApiDomain> {}

export class StripeConnectCreatePaymentIntentResponseBodyApiDomain extends ServiceResponseBodyApiDomain<StripeConnectCreatePaymentIntentResponseBodyApiDomain> {
  @Type(() => StripeConnectCreatePaymentIntentResponseDataBodyApiDomain)
  data!: StripeConnectCreatePaymentIntentResponseDataBodyApiDomain;
}

export const StripeConnectCreatePaymentIntent = {
  method: 'POST',
  internalRoute: 'api/stripe-connect/create-payment-intent/v1',
  Domain: {
    StripeConnectCreatePaymentIntentRequestBodyApiDomain,
    StripeConnectCreatePaymentIntentResponseDataBodyApiDomain,
    StripeConnectCreatePaymentIntentResponseBodyApiDomain,
  },
} as const;

/**
 * Holds the same two ids that the route function takes as arguments; both are required.
 */
export class StripeConnectRetrievePaymentIntentRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<StripeConnectRetrievePaymentIntentRequestQueryApiDomain> {
  @MustBeString() stripeAccId!: string;
  @MustBeString() paymentIntentId!: string;
}

export class StripeConnectRetrievePaymentIntentResponseDataBodyApiDomain extends ApiRecord<StripeConnectRetrievePaymentIntentResponseDataBodyApiDomain> {}

export class StripeConnectRetrievePaymentIntentResponseBodyApiDomain extends ServiceResponseBodyApiDomain<StripeConnectRetrievePaymentIntentResponseBodyApiDomain> {
  @Type(() => StripeConnectRetrievePaymentIntentResponseDataBodyApiDomain)
  data!: StripeConnectRetrievePaymentIntentResponseDataBodyApiDomain;
}

export const StripeConnectRetrievePaymentIntent = {
  method: 'GET',
  // A function, because the ids are part of the path. Encoding keeps each id within its own
  // segment: `a/1` becomes `a%2F1`, where a bare slash would add a segment and a bare question
  // mark would start the query. Both parameters are strings, so the compiler doesn't notice if
  // they are swapped; the account comes first.
  internalRoute: (stripeAccId: string, paymentIntentId: string) =>
    `api/stripe-connect/retrieve-payment-intent/accountId/${encodeURIComponent(stripeAccId)}/intentId/${encodeURIComponent(paymentIntentId)}/v1`,
  Domain: {
    StripeConnectRetrievePaymentIntentRequestQueryApiDomain,
    StripeConnectRetrievePaymentIntentResponseDataBodyApiDomain,
    StripeConnectRetrievePaymentIntentResponseBodyApiDomain,
  },
} as const;

/**
 * Only the payment intent is required. The account, the amount and the reason may each be left
 * out, unlike the account in the other two requests.
 */
export class StripeRefundRequestBodyApiDomain extends ServiceRequestBodyApiDomain<StripeRefundRequestBodyApiDomain> {
  @MustBeString() paymentIntentId!: string;
  @IsOptional() @MustBeString() stripeAccId?: string;
  @IsOptional() @MustBeNumber() amount?: number;
  @IsOptional() @MustBeString() reason?: string;
}

export class StripeRefundResponseDataBodyApiDomain extends ApiRecord<StripeRefundResponseDataBodyApiDomain> {}

export class StripeRefundResponseBodyApiDomain extends ServiceResponseBodyApiDomain<StripeRefundResponseBodyApiDomain> {
  @Type(() => StripeRefundResponseDataBodyApiDomain) data!: StripeRefundResponseDataBodyApiDomain;
}

/**
 * The route starts with `api/stripe`, not with `api/stripe-connect` as in the other two
 * operations.
 */
export const StripeRefundPayment = {
  method: 'POST',
  internalRoute: 'api/stripe/create-payment-refund/v1',
  Domain: {
    StripeRefundRequestBodyApiDomain,
    StripeRefundResponseDataBodyApiDomain,
    StripeRefundResponseBodyApiDomain,
  },
} as const;
