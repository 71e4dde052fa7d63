import {
  ApiRecord,
  Exists,
  IsEmail,
  IsEnum,
  IsNotEmpty,
  IsOptional,
  IsString,
  IsUrl,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateNested,
} from '../core';
import { IsValidLineItem, type LineItem } from './line-items';
import { PaymentStatus } from './payment-status';

// Another service creates a payment session, starts the payment, sends the user to the returned payment page, and
// checks the status afterwards. Validate a request in the group of the service that sends it.

const BIRTH_REGISTRATION = 'qel-birth-registration-v2';
const BOOK_FACILITIES = 'qel-book-facilities';
const ofEitherService = { groups: [BIRTH_REGISTRATION, BOOK_FACILITIES] };

/** Members that only one of the services sends. */
export class AdditionalData extends ApiRecord<AdditionalData> {
  /** The live-birth notifications that the payment covers. */
  @IsString({}, { groups: [BIRTH_REGISTRATION] }) enlbs?: string;
  /** The facility booking to pay for. */
  @IsString({}, { groups: [BOOK_FACILITIES] }) bookingReference?: string;
}

export class CreatePaymentSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CreatePaymentSessionRequestBodyApiDomain> {
  /** The calling service's own reference for the payment. */
  @IsString() paymentRefId!: string;
  @IsValidLineItem() @Exists() lineItems!: LineItem[];
  @IsEmail() customerEmail!: string;
  @Exists({}, ofEitherService)
  @ValidateNested(ofEitherService)
  @Type(() => AdditionalData)
  additionalData?: AdditionalData;
  @IsUrl() successRedirectUrl!: string;
  @IsUrl() cancelRedirectUrl!: string;
  /** Receives every change of the payment's status. */
  @IsOptional() @IsUrl() updateStatusWebhookUrl?: string;
  /** Id of a connected account at the card processor. */
  @IsOptional() @MustBeString() connectId?: string;
}

export class CreatePaymentSessionResponseDataBodyApiDomain extends ApiRecord<CreatePaymentSessionResponseDataBodyApiDomain> {
  @IsString() sessionId!: string;
  /** The service that the session belongs to. */
  @IsString() service!: string;
  @IsString() paymentRefId!: string;
  @IsNotEmpty() @IsEnum(PaymentStatus) status!: PaymentStatus;
}

/** `data` isn't converted. */
export class CreatePaymentSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<CreatePaymentSessionResponseBodyApiDomain> {
  data!: CreatePaymentSessionResponseDataBodyApiDomain;
}

export const CreatePaymentSession = {
  method: 'POST',
  internalRoute: 'api/payment/create-payment-session/v1',
  Domain: {
    AdditionalData,
    CreatePaymentSessionRequestBodyApiDomain,
    CreatePaymentSessionResponseDataBodyApiDomain,
    CreatePaymentSessionResponseBodyApiDomain,
  },
} as const;

export class StartPaymentRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<StartPaymentRequestQueryApiDomain> {
  @IsString() sessionId!: string;
}

export class StartPaymentResponseDataApiDomain extends ApiRecord<StartPaymentResponseDataApiDomain> {
  @MustBeString() checkoutUrl!: string;
}

export class StartPaymentResponseBodyApiDomain extends ServiceResponseBodyApiDomain<StartPaymentResponseBodyApiDomain> {
  @ValidateNested() @Type(() => StartPaymentResponseDataApiDomain) data!: StartPaymentResponseDataApiDomain;
}

export const StartPaymentService = {
  method: 'GET',
  internalRoute: 'api/payment/start-payment/v1',
  Domain: { StartPaymentRequestQueryApiDomain, StartPaymentResponseDataApiDomain, StartPaymentResponseBodyApiDomain },
} as const;

export class CheckPaymentStatusRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<CheckPaymentStatusRequestQueryApiDomain> {
  @MustBeString() paymentRefId!: string;
}

export class CheckPaymentStatusResponseDataApiDomain extends ApiRecord<CheckPaymentStatusResponseDataApiDomain> {
  @IsEnum(PaymentStatus) status!: PaymentStatus;
}

export class CheckPaymentStatusResponseApiDomain extends ServiceResponseBodyApiDomain<CheckPaymentStatusResponseApiDomain> {
  @Type(() => CheckPaymentStatusResponseDataApiDomain) data!: CheckPaymentStatusResponseDataApiDomain;
}

export const CheckPaymentStatus = {
  method: 'GET',
  internalRoute: 'api/payment/check-payment-status/v1',
  Domain: {
    CheckPaymentStatusRequestQueryApiDomain,
    CheckPaymentStatusResponseDataApiDomain,
    CheckPaymentStatusResponseApiDomain,
  },
} as const;
