/*
 * Describes how a booking is paid, in three steps. StartPayment takes the booking session's
 * `seqId` and returns the id of a new payment session. GetStripeRedirect takes that id in its
 * query and returns the URL of the checkout page. PaymentWebhook then reports the result under a
 * `sessionId`, with a success time that is converted to a `ZonedDateTime`.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsString,
  MustBeString,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import { BaseBookingRequestDomain } from './booking-request';

// A payment has its own session, separate from the booking session.

export class StartPaymentRequestBodyApiDomain extends BaseBookingRequestDomain<StartPaymentRequestBodyApiDomain> {}

/**
 * CreateSequentialSession also returns a `sessionId`, but that one identifies the booking. Don't
 * send this one as `seqId`.
 */
export class StartPaymentResponseDataApiDomain extends ApiRecord<StartPaymentResponseDataApiDomain> {
  /** Id of the payment session. */
  @MustBeString() sessionId!: string;
}

export class StartPaymentResponseApiDomain extends ServiceResponseBodyApiDomain<StartPaymentResponseApiDomain> {
  @ValidateNested() @Type(() => StartPaymentResponseDataApiDomain) data!: StartPaymentResponseDataApiDomain;
}

/**
 * Only the request has converters here. The response record is available through `Domain`.
 */
export const StartPayment = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/start-payment',
  Domain: { StartPaymentRequestBodyApiDomain, StartPaymentResponseDataApiDomain, StartPaymentResponseApiDomain },
  Transformers: {
    transformStartPaymentRequestBodyApiDomainToDto: toDto(StartPaymentRequestBodyApiDomain),
    transformStartPaymentRequestBodyApiDtoToDomain: toDomain(StartPaymentRequestBodyApiDomain),
  },
} as const;

export class GetStripeRedirectRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetStripeRedirectRequestQueryApiDomain> {
  @IsString() sessionId!: string;
}

export class GetStripeRedirectResponseDataApiDomain extends ApiRecord<GetStripeRedirectResponseDataApiDomain> {
  @MustBeString() checkoutUrl!: string;
}

export class GetStripeRedirectResponseApiDomain extends ServiceResponseBodyApiDomain<GetStripeRedirectResponseApiDomain> {
  @ValidateNested() @Type(() => GetStripeRedirectResponseDataApiDomain) data!: GetStripeRedirectResponseDataApiDomain;
}

export const GetStripeRedirect = {
  method: 'GET',
  // A function, unlike the other routes, because the id is part of the URL. Pass the raw id:
  // 'a&b=1' becomes 'a%26b%3D1', and an id that is already encoded would be encoded twice, with
  // each '%' turned into '%25'.
  route: (sessionId: string) =>
    `book-facilities/api/v1/book/stripe-redirect?sessionId=${encodeURIComponent(sessionId)}`,
  Domain: {
    GetStripeRedirectRequestQueryApiDomain,
    GetStripeRedirectResponseDataApiDomain,
    GetStripeRedirectResponseApiDomain,
  },
  Transformers: {
    transformGetStripeRedirectRequestQueryApiDomainToDto: toDto(GetStripeRedirectRequestQueryApiDomain),
    transformGetStripeRedirectRequestQueryApiDtoToDomain: toDomain(GetStripeRedirectRequestQueryApiDomain),
    transformGetStripeRedirectResponseDataApiDomainToDto: toDto(GetStripeRedirectResponseDataApiDomain),
    transformGetStripeRedirectResponseDataApiDtoToDomain: toDomain(GetStripeRedirectResponseDataApiDomain),
  },
} as const;

/** Reports the result of a payment. */
export class PaymentWebhookRequestBodyApiDomain extends ApiRecord<PaymentWebhookRequestBodyApiDomain> {
  @MustBeString() sessionId!: string;
  @MustBeString() paymentRefId!: string;
  @MustBeString() service!: string;
  /** A `PaymentStatus` of the payment service. */
  @MustBeString() status!: string;
  @MustBeString() paymentIntentId!: string;
  /**
   * Text with just an offset, such as '2030-03-01T09:00+08:00', is accepted and keeps its local
   * hour, 9. The field may be absent, so check it before use.
   */
  @Transform(ZonedDateTimeClassTransformer) paymentSuccessDateTime?: ZonedDateTime;
}

/**
 * The body has no `data` wrapper: the converters work on the payment fields at its top level.
 */
export const PaymentWebhook = {
  method: 'POST',
  route: 'book-facilities/api/v1/payment/webhook',
  Domain: { PaymentWebhookRequestBodyApiDomain },
  Transformers: {
    transformPaymentWebhookRequestBodyApiDomainToDto: toDto(PaymentWebhookRequestBodyApiDomain),
    transformPaymentWebhookRequestBodyApiDtoToDomain: toDomain(PaymentWebhookRequestBodyApiDomain),
  },
} as const;
