/*
 * Defines the contracts for two POST endpoints: one submits a referral, the other uploads a file
 * for it. Each request is a class whose decorators hold the validation rules, and each endpoint
 * object bundles its paths, its classes and a pair of converters built from the request class. The
 * sender turns the class into a DTO, and the receiver turns the DTO back into the class. Uploads
 * come first, because a referral carries only the paths of its attachments, not their content.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  IsArray,
  IsDataURI,
  IsDateTime,
  IsEmail,
  IsEnum,
  IsInt,
  IsLatitude,
  IsLongitude,
  IsNotEmpty,
  IsOptional,
  IsOptionalIf,
  IsPlainText,
  IsQZPhoneNumber,
  IsString,
  Max,
  Min,
  MustBeBoolean,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  when,
  ZonedDateTimeClassTransformer,
} from '../core';
import { EAgeRanges, ECategories, EConsent, ERace, ESex } from './referral-enumerations';

// Residents report a person in their neighbourhood who may need help.

export const Referral = { baseRoute: '/api/v1/referral' } as const;
export const Attachment = { baseRoute: '/api/v1/attachment' } as const;

/**
 * Declared before the classes because decorator arguments are evaluated while a class is being
 * defined. `LOCAL_POSTAL_CODE` accepts any number of digits. `FLOOR_UNIT` accepts "12-345" and
 * "B1-01", but neither "#12-345" nor "b1-01".
 */
export const Regex = {
  LOCAL_POSTAL_CODE: /^\d+$/,
  FLOOR_UNIT: /^[0-9A-Z]{1,3}-[0-9A-Z]{1,5}$/,
} as const;

export class Location extends ApiRecord<Location> {
  @IsPlainText({ maxLength: 400 }) address!: string;
  @IsString({ isOptional: true, regExp: Regex.LOCAL_POSTAL_CODE }) postalCode?: string;
  @IsOptional() @IsLatitude() latitude?: number;
  @IsOptional() @IsLongitude() longitude?: number;
}

/** A file that was already uploaded. */
export class SubmitReferralAttachmentDomain extends ApiRecord<SubmitReferralAttachmentDomain> {
  @IsString() path!: string;
}

/**
 * The strict comparison means that only an explicit `false` makes the phone number optional. If
 * `requireUpdate` is missing, the number is still required.
 */
const wantsNoUpdate = when<SubmitReferralRequestApiDomain>(({ requireUpdate }) => requireUpdate === false);

export class SubmitReferralRequestApiDomain extends ServiceRequestBodyApiDomain<SubmitReferralRequestApiDomain> {
  // The person who may need help.
  @IsEnum(ECategories) category!: ECategories;
  @MustBeBoolean() ableToCommunicate!: boolean;
  /**
   * One to three files. The upper limit matches the slots 0 to 2 of
   * `UploadAttachmentRequestApiDomain`, so change both together.
   */
  @IsArray({ minLength: 1, maxLength: 3 })
  @ValidateNested()
  @Type(() => SubmitReferralAttachmentDomain)
  attachments!: SubmitReferralAttachmentDomain[];
  @IsPlainText({ isOptional: true, maxLength: 400 }) name?: string;
  @IsQZPhoneNumber({ isOptional: true }) contact?: string;
  @ValidateNested() @Type(() => Location) homeAddress?: Location;
  @IsString({ isOptional: true, maxLength: 20, regExp: Regex.FLOOR_UNIT }) floorUnit?: string;
  @IsOptional() @IsEnum(EConsent) willingToBeContacted?: EConsent;
  @IsPlainText({ isOptional: true, maxLength: 250 }) willingToBeContactedExtraInfo?: string;
  @IsEnum(EAgeRanges) age!: EAgeRanges;
  @IsEnum(ESex) sex!: ESex;
  @IsEnum(ERace) race!: ERace;
  @IsPlainText({ isOptional: true, maxLength: 150 }) raceOther?: string;
  @IsPlainText({ maxLength: 1000 }) descriptionOfAppearance!: string;
  // Where and when the person was seen.
  @ValidateNested() @Type(() => Location) locationSighted!: Location;
  @IsPlainText({ maxLength: 1000 }) additionalDetails!: string;
  /**
   * The domain holds a js-joda object, while the DTO holds text. The transformer converts between
   * them, as the type-only import leaves no class to use at run time.
   */
  @IsDateTime() @Transform(ZonedDateTimeClassTransformer) dateTimeOfSighting!: ZonedDateTime;
  // The resident who reports the person, and whether they want to receive updates.
  @MustBeBoolean() requireUpdate!: boolean;
  @IsPlainText({ maxLength: 66 }) referrerName!: string;
  @IsEmail({ maxLength: 100, ignoreMaxLength: true }) referrerEmail!: string;
  /**
   * With `requireUpdate: false` this may be left out. `referrerEmail` has no such condition and is
   * needed in either case.
   */
  @IsOptionalIf(wantsNoUpdate) @IsQZPhoneNumber() referrerContact?: string;
}

export class SubmitReferralResponseDataApiDomain extends ApiRecord<SubmitReferralResponseDataApiDomain> {
  @IsString() referralId!: string;
}

export class SubmitReferralResponseApiDomain extends ServiceResponseBodyApiDomain<SubmitReferralResponseApiDomain> {
  @Type(() => SubmitReferralResponseDataApiDomain) data!: SubmitReferralResponseDataApiDomain;
}

/**
 * `route` is `internalRoute` behind a prefix: "/help-neighbour/api/v1/referral" and
 * "/api/v1/referral". Both derive from `Referral.baseRoute`, so they can't drift apart.
 */
export const SubmitReferral = {
  method: 'POST',
  internalRoute: Referral.baseRoute,
  route: `/help-neighbour${Referral.baseRoute}`,
  Domain: { SubmitReferralRequestApiDomain, SubmitReferralResponseDataApiDomain, SubmitReferralResponseApiDomain },
  Transformers: {
    transformSubmitReferralRequestApiDomainToDto: toDto(SubmitReferralRequestApiDomain),
    transformSubmitReferralApiDtoToDomain: toDomain(SubmitReferralRequestApiDomain),
  },
} as const;

export class UploadAttachmentRequestApiDomain extends ServiceRequestBodyApiDomain<UploadAttachmentRequestApiDomain> {
  /** Content of the file. */
  @IsNotEmpty() @IsDataURI() dataURL!: string;
  @IsString() sessionId!: string;
  /** Index of the file. A referral can have up to three. */
  @IsInt() @Min(0) @Max(2) slot!: number;
}

export const UploadAttachment = {
  method: 'POST',
  internalRoute: `${Attachment.baseRoute}/upload`,
  route: `/help-neighbour${Attachment.baseRoute}/upload`,
  Domain: { UploadAttachmentRequestApiDomain },
  Transformers: {
    transformUploadAttachmentRequestApiDomainToDto: toDto(UploadAttachmentRequestApiDomain),
    transformUploadAttachmentApiDtoToDomain: toDomain(UploadAttachmentRequestApiDomain),
  },
} as const;
