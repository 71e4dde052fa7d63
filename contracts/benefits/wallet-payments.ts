import {
  ApiRecord,
  type EnumValue,
  Exists,
  extending,
  IsEnum,
  IsIn,
  IsNotEmpty,
  IsOptional,
  IsString,
  MustBeBoolean,
  MustBeNumber,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  when,
} from '../core';
import { TamvikPaymentProxyType } from './benefit-enumerations';
import { walletCampaigns } from './wallet-campaigns';
import { PursavoBaseTransactionApiDomainV2 } from './wallet-transactions';

/** The payment networks. */
export const ZkPaymentType = { NETS: 'nets', PAYNOW: 'paynow' } as const;
export type ZkPaymentType = EnumValue<typeof ZkPaymentType>;

class BasePayload extends ApiRecord<BasePayload> {
  /** In dollars. */
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) amount!: number;
  /** The payee's reference, from the QR code. */
  @IsString({ isOptional: true }) reference?: string;
  /** Idempotency key: if a payment is sent several times with the same key, it is made only once. */
  @IsNotEmpty() @MustBeString() key!: string;
}

export class NetsPayload extends extending(BasePayload)<NetsPayload> {
  @IsNotEmpty() @MustBeString() merchantName!: string;
  @IsNotEmpty() @MustBeString() merchantId!: string;
  @IsOptional() @MustBeString() terminalId?: string;
  /** Text of the validated QR code. */
  @IsNotEmpty() @MustBeString() qrString!: string;
}

const { KTWX, QKR } = TamvikPaymentProxyType;

/** With the proxy type `KTWX`, the money goes to the payer's own account. `proxyValue` isn't needed then. */
export class PaynowPayload extends extending(BasePayload)<PaynowPayload> {
  @IsNotEmpty() @IsEnum(TamvikPaymentProxyType) proxyType!: TamvikPaymentProxyType;
  @Exists({ if: when<PaynowPayload>(({ proxyType }) => proxyType !== KTWX) })
  @IsString({ isOptional: true })
  proxyValue?: string;
  @Exists({ if: when<PaynowPayload>(({ proxyType }) => proxyType === QKR) })
  @IsString({ isOptional: true })
  merchantName?: string;
}

export class MakePursavoPaymentRequestApiDomain extends ServiceRequestBodyApiDomain<MakePursavoPaymentRequestApiDomain> {
  @IsNotEmpty() @IsIn(walletCampaigns) campaign!: string;
  @IsEnum(ZkPaymentType) paymentType!: ZkPaymentType;
  @ValidateNested()
  @Type((_payload, { paymentType }) => (paymentType === ZkPaymentType.NETS ? NetsPayload : PaynowPayload))
  payload!: NetsPayload | PaynowPayload;
}

export class PursavoTransactionApiDomain extends extending(
  PursavoBaseTransactionApiDomainV2,
)<PursavoTransactionApiDomain> {
  @IsNotEmpty() campaign!: string;
  /** The money hasn't arrived yet. */
  @MustBeBoolean() isPending!: boolean;
}

/** If `paymentResponse` is missing, the outcome of the payment is unknown. */
export class MakePursavoPaymentResponseDataApiDomain extends ApiRecord<MakePursavoPaymentResponseDataApiDomain> {
  @IsNotEmpty()
  @ValidateNested()
  @Type(() => PursavoTransactionApiDomain)
  paymentResponse?: PursavoTransactionApiDomain;
}

export class MakePursavoPaymentResponseApiDomain extends ServiceResponseBodyApiDomain<MakePursavoPaymentResponseApiDomain> {
  @ValidateNested()
  @Type(() => MakePursavoPaymentResponseDataApiDomain)
  data!: MakePursavoPaymentResponseDataApiDomain;
}

/** Pays with a validated QR code, or transfers the balance to the payer's own account. */
export const MakeZkPayment = {
  method: 'Post',
  route: 'benefits/api/v1/ZkPayment',
  Domain: {
    MakePursavoPaymentRequestApiDomain,
    NetsPayload,
    PaynowPayload,
    PursavoTransactionApiDomain,
    MakePursavoPaymentResponseDataApiDomain,
    MakePursavoPaymentResponseApiDomain,
  },
  Transformers: {
    transformMakePursavoPaymentRequestApiDomainToDto: toDto(MakePursavoPaymentRequestApiDomain),
    transformMakePursavoPaymentRequestApiDtoToDomain: toDomain(MakePursavoPaymentRequestApiDomain),
    transformMakePursavoPaymentResponseDataApiDomainToDto: toDto(MakePursavoPaymentResponseDataApiDomain),
    transformMakePursavoPaymentResponseApiDtoToDomain: toDomain(MakePursavoPaymentResponseApiDomain),
  },
} as const;
