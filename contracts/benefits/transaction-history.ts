import {
  ApiRecord,
  type EnumValue,
  extending,
  IsEnum,
  IsIn,
  IsNotEmpty,
  IsOptional,
  ListOf,
  MustBeString,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { walletCampaigns } from './wallet-campaigns';
import { PursavoBaseTransactionApiDomainV2, TransferDetails } from './wallet-transactions';

export const PursavoTransactionType = {
  TRANSFER: 'TRANSFER',
  DISBURSE: 'DISBURSE',
  CLAWBACK: 'CLAWBACK',
  ATM_CREATE: 'ATM_CREATE',
  ATM_COMPLETE: 'ATM_COMPLETE',
  ATM_CANCEL: 'ATM_CANCEL',
  EXPIRE: 'EXPIRE',
  PAYNOW_CREATE: 'PAYNOW_CREATE',
  PAYNOW_COMPLETE: 'PAYNOW_COMPLETE',
  PAYNOW_CANCEL: 'PAYNOW_CANCEL',
  PAYNOW_REFUND_MANUAL: 'PAYNOW_REFUND_MANUAL',
  PAYNOW_REFUND_PARTIAL_MANUAL: 'PAYNOW_REFUND_PARTIAL_MANUAL',
  NETS_CREATE: 'NETS_CREATE',
  NETS_COMPLETE: 'NETS_COMPLETE',
  NETS_CANCEL: 'NETS_CANCEL',
  NETS_REFUND: 'NETS_REFUND',
} as const;
export type PursavoTransactionType = EnumValue<typeof PursavoTransactionType>;

export class GetPursavoTransactionHistoryRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetPursavoTransactionHistoryRequestQueryApiDomain> {
  @IsNotEmpty() @IsIn(walletCampaigns) campaign!: string;
}

export class PursavoTransactionHistoryApiDomain extends extending(
  PursavoBaseTransactionApiDomainV2,
)<PursavoTransactionHistoryApiDomain> {
  /** The account that received the money. */
  @IsOptional() @MustBeString() customerId?: string;
  @IsNotEmpty() @IsEnum(PursavoTransactionType) type!: PursavoTransactionType;
  @IsNotEmpty() campaign!: string;
  @MustBeString() creditedBy?: string;
  @MustBeString() otherAccountId?: string;
  /** Only set if `type` is `TRANSFER`. */
  @ValidateNested() @Type(() => TransferDetails) transferDetails?: TransferDetails;
}

export class GetPursavoTransactionHistoryResponseDataApiDomain extends ApiRecord<GetPursavoTransactionHistoryResponseDataApiDomain> {
  @ListOf(() => PursavoTransactionHistoryApiDomain) pastTransactions!: PursavoTransactionHistoryApiDomain[];
}

export class GetPursavoTransactionHistoryResponseApiDomain extends ServiceResponseBodyApiDomain<GetPursavoTransactionHistoryResponseApiDomain> {
  @Type(() => GetPursavoTransactionHistoryResponseDataApiDomain)
  data!: GetPursavoTransactionHistoryResponseDataApiDomain;
}

export const GetZkTransactionHistory = {
  method: 'GET',
  route: 'benefits/api/v1/ZkTransactionHistory',
  Domain: {
    GetPursavoTransactionHistoryRequestQueryApiDomain,
    PursavoTransactionHistoryApiDomain,
    GetPursavoTransactionHistoryResponseDataApiDomain,
    GetPursavoTransactionHistoryResponseApiDomain,
  },
  Transformers: {
    transformGetPursavoTransactionHistoryRequestQueryApiDomainToDto: toDto(
      GetPursavoTransactionHistoryRequestQueryApiDomain,
    ),
    transformGetPursavoTransactionHistoryRequestQueryApiDtoToDomain: toDomain(
      GetPursavoTransactionHistoryRequestQueryApiDomain,
    ),
    transformGetPursavoTransactionHistoryResponseDataApiDomainToDto: toDto(
      GetPursavoTransactionHistoryResponseDataApiDomain,
    ),
    transformGetPursavoTransactionHistoryResponseApiDtoToDomain: toDomain(
      GetPursavoTransactionHistoryResponseApiDomain,
    ),
  },
} as const;
