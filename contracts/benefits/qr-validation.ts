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
  /** The text of the code, exactly as it was read. */
  @IsNotEmpty() @MustBeString() payload!: string;
}

class BaseQrDomain extends ApiRecord<BaseQrDomain> {
  merchantName?: string;
  reference?: string;
  /** In dollars. Without it the payer says how much. */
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

/** The payee, under the payment rail that leads to it. Neither: the wallet can't pay by this code. */
export class ValidateZkQzqrResponseDataApiDomain extends ApiRecord<ValidateZkQzqrResponseDataApiDomain> {
  nets?: NetsDomain | null;
  paynow?: PayNowDomain | null;
}

export class ValidateZkQzqrResponseApiDomain extends ServiceResponseBodyApiDomain<ValidateZkQzqrResponseApiDomain> {
  data!: ValidateZkQzqrResponseDataApiDomain;
}

/** The answer's header "x-request-id" goes with the payment that follows. */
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
