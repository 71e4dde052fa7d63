/*
 * Defines the contract for moving wallet credits from one person to another: the error codes, the
 * transfer records and the operations to generate, look up, cancel and accept a transfer. Two
 * record families carry the data. CreditTransfer has just the amount, link and expiry, and the
 * responses for generating and for the lookup by user build on it; CreditTransferDetails adds an
 * id, a status and a campaign, and the lookup by transfer id builds on that. The operations are
 * plain constants that pair a method and a route with their classes and converters, where they
 * have any.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  type EnumValue,
  ErrorCodeV2,
  enumOf,
  extending,
  IsDateTime,
  IsEnum,
  IsIn,
  IsNotEmpty,
  IsUrl,
  MustBeNumber,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ZonedDateTimeClassTransformer,
} from '../core';
import { BenefitTransferStatus } from './benefit-enumerations';
import { TransferableCampaignValues } from './wallet-campaigns';

// Users transfer credits by sharing a link. The first person to accept the link before it expires gets the credits.

/** Error codes of the wallet service. */
export const PursavoErrorCodeName = enumOf({
  PAYNOW_UNLINKED: 'PAYNOW_UNLINKED',
  INVALID_QR: 'INVALID_QR',
  UNSUPPORTED_PAYMENT_TYPE: 'UNSUPPORTED_PAYMENT_TYPE',
  PAYNOW_MAINTENANCE: 'PAYNOW_MAINTENANCE',
  NETS_MAINTENANCE: 'NETS_MAINTENANCE',
  TRANSFER_CLAIMED: 'TRANSFER_CLAIMED',
  TRANSFER_EXPIRED: 'TRANSFER_EXPIRED',
  TRANSFER_PROCESSING: 'TRANSFER_PROCESSING',
  TRANSFER_CANCELLED: 'TRANSFER_CANCELLED',
  TRANSFER_INSUFFICIENT_BALANCE: 'TRANSFER_INSUFFICIENT_BALANCE',
  TRANSFER_INVALID_ID: 'TRANSFER_INVALID_ID',
});
/**
 * Has the same name as the constant above, so one import gives both the values and the type.
 */
export type PursavoErrorCodeName = EnumValue<typeof PursavoErrorCodeName>;

/**
 * Builds an error with status 400, whichever code is given. The result is frozen because one
 * instance per code is shared by everything that imports it; the freeze covers only its direct
 * members.
 */
const errorCode = (code: PursavoErrorCodeName, message: string) =>
  Object.freeze(new ErrorCodeV2({ code, httpStatusCode: 400, message }));

/**
 * `satisfies` makes the compiler compare the keys with the enumeration while each entry keeps its
 * own key. A new code therefore has to be added in both places.
 */
export const PursavoErrorCode = {
  PAYNOW_UNLINKED: errorCode('PAYNOW_UNLINKED', 'PayNow account unlinked'),
  INVALID_QR: errorCode('INVALID_QR', 'Malformed QZQR'),
  UNSUPPORTED_PAYMENT_TYPE: errorCode('UNSUPPORTED_PAYMENT_TYPE', 'Unsupported payment method for campaign'),
  PAYNOW_MAINTENANCE: errorCode('PAYNOW_MAINTENANCE', 'Paynow under maintenance'),
  NETS_MAINTENANCE: errorCode('NETS_MAINTENANCE', 'NETS under maintenance'),
  TRANSFER_CLAIMED: errorCode('TRANSFER_CLAIMED', 'Transfer has already been claimed'),
  TRANSFER_EXPIRED: errorCode('TRANSFER_EXPIRED', 'Transfer link is expired'),
  TRANSFER_PROCESSING: errorCode('TRANSFER_PROCESSING', 'Transfer is being processed'),
  TRANSFER_CANCELLED: errorCode('TRANSFER_CANCELLED', 'Transfer has been cancelled'),
  TRANSFER_INSUFFICIENT_BALANCE: errorCode('TRANSFER_INSUFFICIENT_BALANCE', 'Insufficient balance'),
  TRANSFER_INVALID_ID: errorCode('TRANSFER_INVALID_ID', 'Transfer id is invalid'),
} as const satisfies Record<PursavoErrorCodeName, ErrorCodeV2>;

/** An open transfer, whose link nobody has accepted yet. */
export class CreditTransfer extends ApiRecord<CreditTransfer> {
  /** In dollars. */
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) amount!: number;
  /**
   * Must be a URL, whereas dynamicLink in CreditTransferDetails only has to be filled in.
   */
  @IsNotEmpty() @IsUrl() url!: string;
  /**
   * Travels as text and becomes a ZonedDateTime through the converter. It keeps its zone, so
   * compare it with the current time as a moment, not by its local hour.
   */
  @IsNotEmpty() @IsDateTime() @Transform(ZonedDateTimeClassTransformer) expiredAt!: ZonedDateTime;
}

/**
 * The fuller view of a transfer. It doesn't extend CreditTransfer, so a change to the amount or
 * expiry there has no effect here.
 */
export class CreditTransferDetails extends ApiRecord<CreditTransferDetails> {
  @IsNotEmpty() id!: string;
  /**
   * Sets no limit on the decimal places here, unlike the amount of CreditTransfer.
   */
  @MustBeNumber() amount!: number;
  @IsEnum(BenefitTransferStatus) status!: BenefitTransferStatus;
  @IsNotEmpty() @IsDateTime() @Transform(ZonedDateTimeClassTransformer) expiredAt!: ZonedDateTime;
  @IsNotEmpty() dynamicLink!: string;
  /**
   * Only campaigns whose credits can be shared pass, a narrower choice than all wallet campaigns.
   */
  @IsNotEmpty() @IsIn(TransferableCampaignValues) campaign!: string;
}

/**
 * `extending` keeps the fields and checks of the parent while the new class is typed by its own
 * members. The sender's name has no check, so a record without it is still valid.
 */
export class CreditTransferDetailsWithName extends extending(CreditTransferDetails)<CreditTransferDetailsWithName> {
  senderName?: string;
}

export class GeneratePursavoCreditTransferRequestApiDomain extends ServiceRequestBodyApiDomain<GeneratePursavoCreditTransferRequestApiDomain> {
  /**
   * Validation refuses a campaign outside the list: kjq_rp passes, while qorval_ea is reported as
   * not being one of the allowed values.
   */
  @IsNotEmpty() @IsIn(TransferableCampaignValues) campaign!: string;
  /**
   * Allows up to two decimals, so 25.5 passes and a fraction of a cent such as 10.005 doesn't.
   */
  @IsNotEmpty() @MustBeNumber({ maxDecimalPlaces: 2 }) amount!: number;
}

/**
 * Adds nothing to CreditTransfer, but gives this response a class of its own, so that fields can
 * be added without changing the lookup by user.
 */
export class GeneratePursavoCreditTransferResponseDataApiDomain extends extending(
  CreditTransfer,
)<GeneratePursavoCreditTransferResponseDataApiDomain> {}

export class GeneratePursavoCreditTransferResponseApiDomain extends ServiceResponseBodyApiDomain<GeneratePursavoCreditTransferResponseApiDomain> {
  /**
   * Names the class for the nested object, since the declared TypeScript type no longer exists at
   * run time.
   */
  @Type(() => GeneratePursavoCreditTransferResponseDataApiDomain)
  data!: GeneratePursavoCreditTransferResponseDataApiDomain;
}

/**
 * The request converts in both directions. For the response, the writing converter handles only
 * the data record, while the reading converter expects the whole body with its `data` member.
 */
export const GeneratePursavoCreditTransfer = {
  method: 'POST',
  route: 'benefits/api/v1/transfer/generate',
  Domain: {
    GeneratePursavoCreditTransferRequestApiDomain,
    GeneratePursavoCreditTransferResponseDataApiDomain,
    GeneratePursavoCreditTransferResponseApiDomain,
  },
  Transformers: {
    transformGeneratePursavoCreditTransferRequestApiDomainToDto: toDto(GeneratePursavoCreditTransferRequestApiDomain),
    transformGeneratePursavoCreditTransferRequestApiDtoToDomain: toDomain(
      GeneratePursavoCreditTransferRequestApiDomain,
    ),
    transformGeneratePursavoCreditTransferResponseDataApiDomainToDto: toDto(
      GeneratePursavoCreditTransferResponseDataApiDomain,
    ),
    transformGeneratePursavoCreditTransferResponseApiDtoToDomain: toDomain(
      GeneratePursavoCreditTransferResponseApiDomain,
    ),
  },
} as const;

export class CancelPursavoCreditTransferRequestApiDomain extends ServiceRequestBodyApiDomain<CancelPursavoCreditTransferRequestApiDomain> {
  /**
   * The id of a transfer, a field that CreditTransferDetails has and CreditTransfer lacks.
   */
  @IsNotEmpty() id!: string;
}

/**
 * Declares no response class, so there is no converter for an answer.
 */
export const CancelPursavoCreditTransfer = {
  method: 'POST',
  route: 'benefits/api/v1/transfer/cancel',
  Domain: { CancelPursavoCreditTransferRequestApiDomain },
  Transformers: {
    transformCancelPursavoCreditTransferRequestApiDomainToDto: toDto(CancelPursavoCreditTransferRequestApiDomain),
    transformCancelPursavoCreditTransferRequestApiDtoToDomain: toDomain(CancelPursavoCreditTransferRequestApiDomain),
  },
} as const;

/**
 * Has no fields because the transfer's id travels in the route.
 */
export class GetPursavoCreditTransferByTidRequestApiDomain extends ServiceRequestBodyApiDomain<GetPursavoCreditTransferByTidRequestApiDomain> {}

/**
 * Includes the sender's name if the service gives one, so the receiver can see who shared the
 * link.
 */
export class GetPursavoCreditTransferByTidResponseDataApiDomain extends extending(
  CreditTransferDetailsWithName,
)<GetPursavoCreditTransferByTidResponseDataApiDomain> {}

export class GetPursavoCreditTransferByTidResponseApiDomain extends ServiceResponseBodyApiDomain<GetPursavoCreditTransferByTidResponseApiDomain> {
  @Type(() => GetPursavoCreditTransferByTidResponseDataApiDomain)
  data!: GetPursavoCreditTransferByTidResponseDataApiDomain;
}

/** Returns the transfer that a shared link belongs to. */
export const GetPursavoCreditTransferByTid = {
  method: 'GET',
  // Encoding keeps the id within one path segment: "a/b" becomes "a%2Fb" and can't lead to another
  // route.
  route: (transferId: string) => `benefits/api/v1/transfer/tid/${encodeURIComponent(transferId)}`,
  Domain: {
    GetPursavoCreditTransferByTidRequestApiDomain,
    GetPursavoCreditTransferByTidResponseDataApiDomain,
    GetPursavoCreditTransferByTidResponseApiDomain,
  },
  Transformers: {
    transformGetPursavoCreditTransferByTidRequestApiDomainToDto: toDto(GetPursavoCreditTransferByTidRequestApiDomain),
    transformGetPursavoCreditTransferByTidRequestApiDtoToDomain: toDomain(
      GetPursavoCreditTransferByTidRequestApiDomain,
    ),
    transformGetPursavoCreditTransferByTidResponseDataApiDomainToDto: toDto(
      GetPursavoCreditTransferByTidResponseDataApiDomain,
    ),
    transformGetPursavoCreditTransferByTidResponseApiDtoToDomain: toDomain(
      GetPursavoCreditTransferByTidResponseApiDomain,
    ),
  },
} as const;

export class GetPursavoCreditTransferByUidRequestQueryApiDomain extends ServiceRequestBodyApiDomain<GetPursavoCreditTransferByUidRequestQueryApiDomain> {
  /**
   * The request names no user and no transfer; the campaign is its only field.
   */
  @IsNotEmpty() @IsIn(TransferableCampaignValues) campaign!: string;
}

/**
 * Carries the amount, link and expiry, but neither the id nor the status of the transfer.
 */
export class GetPursavoCreditTransferByUidResponseDataApiDomain extends extending(
  CreditTransfer,
)<GetPursavoCreditTransferByUidResponseDataApiDomain> {}

export class GetPursavoCreditTransferByUidResponseApiDomain extends ServiceResponseBodyApiDomain<GetPursavoCreditTransferByUidResponseApiDomain> {
  /**
   * Callers must handle undefined and null alike before they read the transfer.
   */
  @Type(() => GetPursavoCreditTransferByUidResponseDataApiDomain)
  data?: GetPursavoCreditTransferByUidResponseDataApiDomain | null;
}

/** Returns the signed-in user's open transfer for a campaign. If there is none, `data` is missing or null. */
export const GetPursavoCreditTransferByUid = {
  method: 'GET',
  route: 'benefits/api/v1/transfer/uid',
  Domain: {
    GetPursavoCreditTransferByUidRequestQueryApiDomain,
    GetPursavoCreditTransferByUidResponseDataApiDomain,
    GetPursavoCreditTransferByUidResponseApiDomain,
  },
  Transformers: {
    transformGetPursavoCreditTransferByUidRequestQueryApiDomainToDto: toDto(
      GetPursavoCreditTransferByUidRequestQueryApiDomain,
    ),
    transformGetPursavoCreditTransferByUidRequestQueryApiDtoToDomain: toDomain(
      GetPursavoCreditTransferByUidRequestQueryApiDomain,
    ),
    transformGetPursavoCreditTransferByUidResponseDataApiDomainToDto: toDto(
      GetPursavoCreditTransferByUidResponseDataApiDomain,
    ),
    transformGetPursavoCreditTransferByUidResponseApiDtoToDomain: toDomain(
      GetPursavoCreditTransferByUidResponseApiDomain,
    ),
  },
} as const;

/**
 * Needs only the id in its route, so it declares no request or response classes.
 */
export const AcceptPursavoCreditTransfer = {
  method: 'POST',
  // Encodes the id in the same way as the lookup by transfer id.
  route: (transferId: string) => `benefits/api/v1/transfer/accept/${encodeURIComponent(transferId)}`,
} as const;

/**
 * A fixed route without parameters, and without classes or converters for the answer.
 */
export const GetDynamicLink = { method: 'GET', route: '/benefits/api/v1/transfer/qj55' } as const;
