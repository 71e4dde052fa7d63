import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  extending,
  IsEnum,
  IsNotEmpty,
  IsOptional,
  MustBeNumber,
  MustBeString,
  Transform,
  Type,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import { TamvikPaymentProxyType } from './benefit-enumerations';

class PaymentDetails extends ApiRecord<PaymentDetails> {
  /** "NA" if the merchant has no name. */
  @MustBeString() merchantName?: string;
  @MustBeString() customerReference?: string;
}

export class PaynowDetails extends extending(PaymentDetails)<PaynowDetails> {
  @IsNotEmpty() @IsEnum(TamvikPaymentProxyType) proxyType!: TamvikPaymentProxyType;
  @IsNotEmpty() @MustBeString() proxyValue!: string;
  @MustBeString() accountNumber?: string;
  @MustBeString() bank?: string;
}

export class NetsDetails extends extending(PaymentDetails)<NetsDetails> {
  @MustBeString() merchantId?: string;
  @IsOptional() @MustBeString() terminalId?: string;
}

/** A completed or pending transaction. For a payment, `paynowDetails` or `netsDetails` tells who got the money. */
export class PursavoBaseTransactionApiDomainV2 extends ApiRecord<PursavoBaseTransactionApiDomainV2> {
  /** In dollars. */
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 0 }) amount!: number;
  @IsNotEmpty() @MustBeString() refNumber!: string;
  @IsNotEmpty() @Transform(ZonedDateTimeClassTransformer) transactionDate!: ZonedDateTime;
  @ValidateNested() @Type(() => PaynowDetails) paynowDetails?: PaynowDetails;
  @ValidateNested() @Type(() => NetsDetails) netsDetails?: NetsDetails;
}

/** The people who gave and received the credits. */
export class TransferDetails extends ApiRecord<TransferDetails> {
  @IsNotEmpty() @MustBeString() receiverName!: string;
  @IsNotEmpty() @MustBeString() senderName!: string;
}
