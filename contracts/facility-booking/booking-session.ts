/*
 * Describes how a booking session is created, read and extended with contact details. Creating one
 * returns a `sessionId`, which the later requests send as `seqId`. Stored data comes in two forms
 * that share user details and eligibility data: an initial one with loose booking information, and
 * an existing one whose start time becomes a `ZonedDateTime`. The response records for stored data
 * leave `data` untouched, so the caller has to convert it in a second step.
 */
import type { ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  extending,
  IsEmail,
  IsQZPhoneNumber,
  IsString,
  IsUrl,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ValidateNested,
  ZonedDateTimeClassTransformer,
} from '../core';
import { BaseBookingRequestDomain } from './booking-request';

// A session stores a user's booking while the user goes from page to page.

/** Pages that the user can return to from the booking. */
export class RedirectUrls extends ApiRecord<RedirectUrls> {
  /**
   * An empty URL fails, and in a session request the failure has the full path
   * `extraData.redirectUrls.listingResult`.
   */
  @IsUrl() listingResult!: string;
  @IsUrl() listingDetails!: string;
  @IsUrl() retrieveRecordia!: string;
}

/** Mind the spelling: the records of the facilities have `facilityID` and `purposeID` instead. */
export class SequentialBookingFacilityExtraData extends ApiRecord<SequentialBookingFacilityExtraData> {
  /**
   * A request with `facilityID` instead fails with 'extraData.facilityId: should not be missing'.
   * The misspelled field itself isn't reported.
   */
  @IsString() facilityId!: string;
  /**
   * Checked as non-empty text only. The date-only rule of the search request isn't applied here,
   * so the caller supplies the right form.
   */
  @IsString() selectedDate!: string;
  @IsString() purposeId!: string;
  @IsString() purpose!: string;
  @ValidateNested() @Type(() => RedirectUrls) redirectUrls!: RedirectUrls;
}

export class CreateSequentialSessionRequestApiDomain extends ServiceRequestBodyApiDomain<CreateSequentialSessionRequestApiDomain> {
  @ValidateNested() @Type(() => SequentialBookingFacilityExtraData) extraData!: SequentialBookingFacilityExtraData;
}

export class CreateSequentialSessionResponseDataApiDomain extends ApiRecord<CreateSequentialSessionResponseDataApiDomain> {
  /** The next page to open. */
  @IsUrl() redirectUrl!: string;
  /** The following requests send this id as `seqId`. */
  @MustBeString() sessionId!: string;
}

export class CreateSequentialSessionResponseApiDomain extends ServiceResponseBodyApiDomain<CreateSequentialSessionResponseApiDomain> {
  /**
   * Validating the whole response also checks `data`, so a missing `sessionId` is found from here.
   */
  @ValidateNested()
  @Type(() => CreateSequentialSessionResponseDataApiDomain)
  data!: CreateSequentialSessionResponseDataApiDomain;
}

/**
 * These converters take the whole body in both directions, so the new id is at `data.sessionId` of
 * the converted response.
 */
export const CreateSequentialSession = {
  method: 'POST',
  route: 'book-facilities/api/v1/sequential/create-session',
  Domain: {
    RedirectUrls,
    SequentialBookingFacilityExtraData,
    CreateSequentialSessionRequestApiDomain,
    CreateSequentialSessionResponseDataApiDomain,
    CreateSequentialSessionResponseApiDomain,
  },
  Transformers: {
    transformCreateSequentialSessionRequestApiDomainToDto: toDto(CreateSequentialSessionRequestApiDomain),
    transformCreateSequentialSessionRequestApiDtoToDomain: toDomain(CreateSequentialSessionRequestApiDomain),
    transformCreateSequentialSessionResponseApiDomainToDto: toDto(CreateSequentialSessionResponseApiDomain),
    transformCreateSequentialSessionResponseApiDtoToDomain: toDomain(CreateSequentialSessionResponseApiDomain),
  },
} as const;

/**
 * Declares `seqId` itself instead of extending `BaseBookingRequestDomain`, so an `instanceof`
 * check against that base doesn't match this record.
 */
export class GetRedirectUrlRequestQueryApiDomain extends ApiRecord<GetRedirectUrlRequestQueryApiDomain> {
  @IsString() seqId!: string;
}

export class GetRedirectUrlResponseDataApiDomain extends ApiRecord<GetRedirectUrlResponseDataApiDomain> {
  @MustBeString() url!: string;
}

export class GetRedirectUrlResponseApiDomain extends ServiceResponseBodyApiDomain<GetRedirectUrlResponseApiDomain> {
  @Type(() => GetRedirectUrlResponseDataApiDomain) data!: GetRedirectUrlResponseDataApiDomain;
}

/**
 * The two response converters aren't inverses. The one to a DTO takes the inner `data` record, but
 * the one to a domain object expects the whole body, so a round trip has to wrap the result as `{
 * data: ... }`.
 */
export const GetRedirectUrl = {
  method: 'GET',
  route: 'book-facilities/api/v1/book/get-redirect-url',
  Domain: { GetRedirectUrlRequestQueryApiDomain, GetRedirectUrlResponseDataApiDomain, GetRedirectUrlResponseApiDomain },
  Transformers: {
    transformGetRedirectUrlRequestQueryApiDomainToDto: toDto(GetRedirectUrlRequestQueryApiDomain),
    transformGetRedirectUrlRequestQueryApiDtoToDomain: toDomain(GetRedirectUrlRequestQueryApiDomain),
    transformGetRedirectUrlResponseDataApiDomainToDto: toDto(GetRedirectUrlResponseDataApiDomain),
    transformGetRedirectUrlResponseApiDtoToDomain: toDomain(GetRedirectUrlResponseApiDomain),
  },
} as const;

export class RetrieveSessionDataRequestQueryApiDomain extends BaseBookingRequestDomain<RetrieveSessionDataRequestQueryApiDomain> {}

// These records declare no fields: they contain whatever the session has collected.
export class UserDetailsDomain extends ApiRecord<UserDetailsDomain> {}
export class EligibilityCheckDataDomain extends ApiRecord<EligibilityCheckDataDomain> {}
export class FacilityDetailsDomain extends ApiRecord<FacilityDetailsDomain> {}
export class BookingInformationDomain extends ApiRecord<BookingInformationDomain> {}

/**
 * `extending` lets the subclass supply its own type, because `BookingInformationDomain` has
 * already fixed the type argument of `ApiRecord`. Undeclared fields still pass through: `room:
 * 'B'` survives conversion both ways.
 */
export class FullBookingInformationDomain extends extending(BookingInformationDomain)<FullBookingInformationDomain> {
  /**
   * The text '2030-03-01T09:00+08:00[Etc/GMT-8]' becomes a `ZonedDateTime` and is written back as
   * the same text, zone included.
   */
  @Transform(ZonedDateTimeClassTransformer) bookingStartTime!: ZonedDateTime;
}

/**
 * Generic so that each form of the session data can pass its own type. `bookingInformation` is
 * left to the subclasses because its class differs between them.
 */
export class RetrieveSessionDataBase<Self> extends ApiRecord<Self> {
  @Type(() => UserDetailsDomain) userDetails!: UserDetailsDomain;
  @Type(() => EligibilityCheckDataDomain) eligibilityCheckData!: EligibilityCheckDataDomain;
}

export class RetrieveInitialSessionDataResponseDataApiDomain extends RetrieveSessionDataBase<RetrieveInitialSessionDataResponseDataApiDomain> {
  /**
   * This class declares no start time, so one that arrives here isn't turned into a
   * `ZonedDateTime`.
   */
  @Type(() => BookingInformationDomain) bookingInformation!: BookingInformationDomain;
}

export class RetrieveExistingSessionDataResponseDataApiDomain extends RetrieveSessionDataBase<RetrieveExistingSessionDataResponseDataApiDomain> {
  @Type(() => FullBookingInformationDomain) bookingInformation!: FullBookingInformationDomain;
}

// `data` isn't converted here. The data of an existing session has a separate converter.

export class RetrieveInitialSessionDataResponseApiDomain extends ServiceResponseBodyApiDomain<RetrieveInitialSessionDataResponseApiDomain> {
  /**
   * With `unknown`, the compiler refuses to read a field of `data` until the caller narrows or
   * converts it.
   */
  data?: unknown;
}

export class RetrieveExistingSessionDataResponseApiDomain extends ServiceResponseBodyApiDomain<RetrieveExistingSessionDataResponseApiDomain> {
  /**
   * Pass this value to `transformRetrieveExistingSessionDataResponseDataApiDtoToDomain`. Until
   * then `bookingStartTime` is still text.
   */
  data?: unknown;
}

export const RetrieveSessionData = {
  method: 'GET',
  route: 'book-facilities/api/v1/book/retrieve-session-data',
  Domain: {
    RetrieveSessionDataRequestQueryApiDomain,
    UserDetailsDomain,
    EligibilityCheckDataDomain,
    FacilityDetailsDomain,
    BookingInformationDomain,
    FullBookingInformationDomain,
    RetrieveInitialSessionDataResponseDataApiDomain,
    RetrieveExistingSessionDataResponseDataApiDomain,
    RetrieveInitialSessionDataResponseApiDomain,
    RetrieveExistingSessionDataResponseApiDomain,
  },
  Transformers: {
    transformRetrieveExistingSessionDataResponseDataApiDomainToDto: toDto(
      RetrieveExistingSessionDataResponseDataApiDomain,
    ),
    transformRetrieveExistingSessionDataResponseDataApiDtoToDomain: toDomain(
      RetrieveExistingSessionDataResponseDataApiDomain,
    ),
  },
} as const;

/**
 * No field is optional, so a request without a secondary contact fails validation.
 */
export class SaveContactInformationRequestBodyApiDomain extends BaseBookingRequestDomain<SaveContactInformationRequestBodyApiDomain> {
  /**
   * Input may hold the number 81234567 or text such as '91234567', and both pass. The number 123
   * fails as an invalid phone number.
   */
  @IsQZPhoneNumber() mainContactNumber!: string;
  @IsEmail() mainContactEmail!: string;
  @IsString() secondaryContactName!: string;
  @IsQZPhoneNumber() secondaryContactNumber!: string;
  @IsEmail() secondaryContactEmail!: string;
}

export const SaveContactInformation = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/save-contact-information',
  Domain: { SaveContactInformationRequestBodyApiDomain },
} as const;
