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

// Another service creates a session for what is to be paid, starts the payment, which gives the page where the payer pays,
// and checks the state afterwards. A request is validated in the group of the service that sends it.

const BIRTH_REGISTRATION = 'qel-birth-registration-v2';
const BOOK_FACILITIES = 'qel-book-facilities';
const ofEitherService = { groups: [BIRTH_REGISTRATION, BOOK_FACILITIES] };

/** What only one of the services sends. */
export class AdditionalData extends ApiRecord<AdditionalData> {
  /** The live-birth notifications that the payment covers. */
  @IsString({}, { groups: [BIRTH_REGISTRATION] }) enlbs?: string;
  /** The facility booking that is paid for. */
  @IsString({}, { groups: [BOOK_FACILITIES] }) bookingReference?: string;
}

export class CreatePaymentSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<CreatePaymentSessionRequestBodyApiDomain> {
  /** The sender's own reference of the payment. */
  @IsString() paymentRefId!: string;
  @IsValidLineItem() @Exists() lineItems!: LineItem[];
  @IsEmail() customerEmail!: string;
  @Exists({}, ofEitherService)
  @ValidateNested(ofEitherService)
  @Type(() => AdditionalData)
  additionalData?: AdditionalData;
  @IsUrl() successRedirectUrl!: string;
  @IsUrl() cancelRedirectUrl!: string;
  /** Is told of every change of the payment's state. */
  @IsOptional() @IsUrl() updateStatusWebhookUrl?: string;
  /** A connected account of the card processor. */
  @IsOptional() @MustBeString() connectId?: string;
}

export class CreatePaymentSessionResponseDataBodyApiDomain extends ApiRecord<CreatePaymentSessionResponseDataBodyApiDomain> {
  @IsString() sessionId!: string;
  /** The service that the session belongs to. */
  @IsString() service!: string;
  @IsString() paymentRefId!: string;
  @IsNotEmpty() @IsEnum(PaymentStatus) status!: PaymentStatus;
}

/** Its data stay as they came. */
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
  /** The page where the payer pays. */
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
