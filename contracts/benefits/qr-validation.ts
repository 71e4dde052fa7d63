import {
  ApiRecord,
  extending,
  IsIn,
  IsNotEmpty,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  toDomain,
  toDto,
} from '../core';
import type { TamvikPaymentProxyType } from './benefit-enumerations';
import { walletCampaigns } from './wallet-campaigns';

export class ValidateZkQzqrRequestApiDomain extends ServiceRequestBodyApiDomain<ValidateZkQzqrRequestApiDomain> {
  @IsNotEmpty() @IsIn(walletCampaigns) campaign!: string;
  /** Text of the QR code, exactly as scanned. */
  @IsNotEmpty() @MustBeString() payload!: string;
}

class BaseQrDomain extends ApiRecord<BaseQrDomain> {
  merchantName?: string;
  reference?: string;
  /** In dollars. If missing, the payer enters the amount. */
  fixedTransactionAmount?: number;
}

class NetsDomain extends extending(BaseQrDomain)<NetsDomain> {
  merchantId?: string;
  terminalId?: string;
}

class PayNowDomain extends extending(BaseQrDomain)<PayNowDomain> {
  proxyType?: TamvikPaymentProxyType;
  proxyValue?: string;
}

/** The payee, in the member named after the payment network. Without either member, the wallet can't pay. */
export class ValidateZkQzqrResponseDataApiDomain extends ApiRecord<ValidateZkQzqrResponseDataApiDomain> {
  nets?: NetsDomain | null;
  paynow?: PayNowDomain | null;
}

export class ValidateZkQzqrResponseApiDomain extends ServiceResponseBodyApiDomain<ValidateZkQzqrResponseApiDomain> {
  data!: ValidateZkQzqrResponseDataApiDomain;
}

/** The response has a header "x-request-id". The request for the payment must send it back. */
export const ValidateZkQzqr = {
  method: 'Post',
  route: 'benefits/api/v1/ZkValidateQzqr',
  Domain: { ValidateZkQzqrRequestApiDomain, ValidateZkQzqrResponseDataApiDomain, ValidateZkQzqrResponseApiDomain },
  Transformers: {
    transformValidateZkQzqrRequestApiDomainToDto: toDto(ValidateZkQzqrRequestApiDomain),
    transformValidateZkQzqrRequestApiDtoToDomain: toDomain(ValidateZkQzqrRequestApiDomain),
    transformValidateZkQzqrResponseDataApiDomainToDto: toDto(ValidateZkQzqrResponseDataApiDomain),
    transformValidateZkQzqrResponseApiDtoToDomain: toDomain(ValidateZkQzqrResponseApiDomain),
  },
} as const;
