/*
 * Defines the requests and responses by which an agency lists, creates, changes, deletes and
 * cancels appointments. Each operation is one constant that joins its HTTP method, route, record
 * classes and transformers. The sender turns a request record into a plain object, and the
 * receiver reads it back into a record, whose decorators hold the rules for validation. For a
 * response, the transformers write only the data record but read the whole body, so the data must
 * be wrapped in `data` in between.
 */
import type { LocalDate, LocalDateTime, LocalTime } from '@js-joda/core';
import {
  ApiRecord,
  extending,
  IsEmail,
  IsEnum,
  IsNotEmpty,
  IsOptional,
  IsQZJwdxqb,
  IsQZPhoneNumber,
  IsQZPostalCode,
  IsString,
  IsUrl,
  ListOf,
  LocalDateClassTransformer,
  LocalDateTimeClassTransformer,
  LocalTimeClassTransformer,
  MustBeBoolean,
  MustBeString,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
} from '../core';
import { AppointmentType } from './appointment-enumerations';
import { AppointmentBaseApiDomain } from './appointment-records';

// Agencies call these operations to manage their appointments. The agency's code isn't checked, because new agencies
// can join at any time.

export class AgencyAppointmentSummaryApiDomain extends extending(
  AppointmentBaseApiDomain,
)<AgencyAppointmentSummaryApiDomain> {
  /**
   * A LocalDateTime has no time zone, so the text, such as 2030-03-01T08:00, has none either. The
   * field may be missing.
   */
  @Transform(LocalDateTimeClassTransformer) agencyLastUpdatedAt?: LocalDateTime;
}

/**
 * Only `agency` and `type` are required. The other two fields are checked only if they are
 * present.
 */
export class GetAgencyAppointmentListRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetAgencyAppointmentListRequestQueryApiDomain> {
  @IsNotEmpty() agency!: string;
  @IsOptional() @MustBeString() agencyTransactionId?: string;
  @IsOptional() @IsQZJwdxqb() jwdxqb?: string;
  /**
   * The match is exact: 'all' passes, but 'ALL' is refused with a message that lists the values.
   */
  @IsNotEmpty() @IsEnum(AppointmentType) type!: AppointmentType;
}

export class GetAgencyAppointmentListResponseDataApiDomain extends ApiRecord<GetAgencyAppointmentListResponseDataApiDomain> {
  /**
   * Types don't exist at run time, so the decorator has to name the class of the rows. This is how
   * their dates and times become js-joda objects instead of staying texts.
   */
  @ListOf(() => AgencyAppointmentSummaryApiDomain) appointmentList!: AgencyAppointmentSummaryApiDomain[];
}

export class GetAgencyAppointmentListResponseApiDomain extends ServiceResponseBodyApiDomain<GetAgencyAppointmentListResponseApiDomain> {
  /**
   * Names the class for the same reason as the list above. A reader that skips it would leave
   * `data` a plain object.
   */
  @Type(() => GetAgencyAppointmentListResponseDataApiDomain) data!: GetAgencyAppointmentListResponseDataApiDomain;
}

/**
 * Create, update and delete use this same route, so only the HTTP method tells them apart. Being a
 * GET, this operation takes its input from the query and not from a body.
 */
export const GetAgencyAppointmentList = {
  method: 'GET',
  route: '/appointment/api/v1/agency',
  Domain: {
    GetAgencyAppointmentListRequestQueryApiDomain,
    GetAgencyAppointmentListResponseDataApiDomain,
    GetAgencyAppointmentListResponseApiDomain,
  },
  Transformers: {
    transformGetAgencyAppointmentListRequestQueryApiDomainToDto: toDto(GetAgencyAppointmentListRequestQueryApiDomain),
    transformGetAgencyAppointmentListRequestQueryApiDtoToDomain: toDomain(
      GetAgencyAppointmentListRequestQueryApiDomain,
    ),
    transformGetAgencyAppointmentListResponseDataApiDomainToDto: toDto(GetAgencyAppointmentListResponseDataApiDomain),
    transformGetAgencyAppointmentListResponseApiDtoToDomain: toDomain(GetAgencyAppointmentListResponseApiDomain),
  },
} as const;

/** All later requests identify the appointment by `agency` and `agencyTransactionId`. */
export class CreateAppointmentRequestApiDomain extends ServiceRequestBodyApiDomain<CreateAppointmentRequestApiDomain> {
  @IsNotEmpty() agency!: string;
  /**
   * IsString refuses an empty text as well as a missing one, so an appointment can't be stored
   * under an empty id.
   */
  @IsString() agencyTransactionId!: string;
  @IsQZJwdxqb() jwdxqb!: string;
  /**
   * A date that was left out is read as undefined without an error. IsNotEmpty is what turns that
   * into a failure, and `startTime` needs it for the same reason.
   */
  @IsNotEmpty() @Transform(LocalDateClassTransformer) date!: LocalDate;
  @IsNotEmpty() @Transform(LocalTimeClassTransformer) startTime!: LocalTime;
  /**
   * Without IsNotEmpty, the end may be left out, for an appointment whose length isn't known.
   */
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
  @IsString() title!: string;
  /**
   * May be left out, but not sent as an empty text: '' gives "should not be empty". A new
   * appointment has no old text to clear. The update request differs here.
   */
  @IsOptional() @IsString() venueName?: string;
  @IsOptional() @IsString() venueDescription?: string;
  @IsOptional() @IsString() address?: string;
  /**
   * A present value must have the form of a postal code. '12345' is refused, and so is an empty
   * text.
   */
  @IsOptional() @IsQZPostalCode() postalCode?: string;
  @IsOptional() @MustBeBoolean() isVirtual?: boolean;
  @IsOptional() @IsUrl() virtualAppointmentUrl?: string;
  /**
   * MustBeString checks only the type, so an empty text passes here, unlike in the fields with
   * IsString.
   */
  @IsOptional() @MustBeString() importantNotes?: string;
  /**
   * Has to be a text that is also a valid phone number. '123' is a text but fails the second
   * check.
   */
  @IsOptional() @MustBeString() @IsQZPhoneNumber() contactNumber?: string;
  /**
   * IsEmail refuses an empty text too. A sender without an address must leave the field out.
   */
  @IsOptional() @IsEmail() email?: string;
  @IsOptional() @IsUrl() contactUrl?: string;
  @IsOptional() @MustBeBoolean() hideAgencyContactInfo?: boolean;
  @IsOptional() @MustBeBoolean() isConfidential?: boolean;
  @Transform(LocalDateTimeClassTransformer) agencyLastUpdatedAt?: LocalDateTime;
}

/**
 * Declares no fields. The class still gives the operation a type for `data` and a pair of
 * transformers like those of the other operations.
 */
export class CreateAppointmentResponseDataApiDomain extends ApiRecord<CreateAppointmentResponseDataApiDomain> {}

export class CreateAppointmentResponseApiDomain extends ServiceResponseBodyApiDomain<CreateAppointmentResponseApiDomain> {
  @Type(() => CreateAppointmentResponseDataApiDomain) data!: CreateAppointmentResponseDataApiDomain;
}

/**
 * Uses the route of the list with POST. The request travels in the body.
 */
export const CreateAppointment = {
  method: 'POST',
  route: '/appointment/api/v1/agency',
  Domain: {
    CreateAppointmentRequestApiDomain,
    CreateAppointmentResponseDataApiDomain,
    CreateAppointmentResponseApiDomain,
  },
  Transformers: {
    transformCreateAppointmentRequestApiDomainToDto: toDto(CreateAppointmentRequestApiDomain),
    transformCreateAppointmentRequestApiDtoToDomain: toDomain(CreateAppointmentRequestApiDomain),
    transformCreateAppointmentResponseDataApiDomainToDto: toDto(CreateAppointmentResponseDataApiDomain),
    transformCreateAppointmentResponseApiDtoToDomain: toDomain(CreateAppointmentResponseApiDomain),
  },
} as const;

/** Contains only the fields that change. An empty string clears a text of the venue, but not the postal code. */
export class UpdateAppointmentRequestApiDomain extends ServiceRequestBodyApiDomain<UpdateAppointmentRequestApiDomain> {
  /**
   * This field and the next find the appointment, so they stay required although the rest is
   * optional.
   */
  @IsNotEmpty() agency!: string;
  @IsString() agencyTransactionId!: string;
  /**
   * Has no IsNotEmpty, unlike in the create request, because a missing date means that it doesn't
   * change. The same holds for `startTime`.
   */
  @Transform(LocalDateClassTransformer) date?: LocalDate;
  @Transform(LocalTimeClassTransformer) startTime?: LocalTime;
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
  @IsOptional() @MustBeString() title?: string;
  /**
   * MustBeString and not IsString, because '' must pass to clear the text. With IsString, a venue
   * could be replaced but not removed. The next two fields follow the same rule.
   */
  @IsOptional() @MustBeString() venueName?: string;
  @IsOptional() @MustBeString() venueDescription?: string;
  @IsOptional() @MustBeString() address?: string;
  /**
   * An empty text fails with "should not be empty", so a request can replace the postal code but
   * can't clear it this way.
   */
  @IsOptional() @IsQZPostalCode() postalCode?: string;
  @IsOptional() @MustBeBoolean() isVirtual?: boolean;
  @IsOptional() @IsUrl() virtualAppointmentUrl?: string;
  @IsOptional() @MustBeString() importantNotes?: string;
  @IsOptional() @MustBeString() @IsQZPhoneNumber() contactNumber?: string;
  /**
   * Uses the same check as the create request, so an empty text is refused here too.
   */
  @IsOptional() @IsEmail() email?: string;
  @IsOptional() @IsUrl() contactUrl?: string;
  @IsOptional() @MustBeBoolean() hideAgencyContactInfo?: boolean;
  @IsOptional() @MustBeBoolean() isConfidential?: boolean;
  @Transform(LocalDateTimeClassTransformer) agencyLastUpdatedAt?: LocalDateTime;
}

export class UpdateAppointmentResponseDataApiDomain extends ApiRecord<UpdateAppointmentResponseDataApiDomain> {}

export class UpdateAppointmentResponseApiDomain extends ServiceResponseBodyApiDomain<UpdateAppointmentResponseApiDomain> {
  @Type(() => UpdateAppointmentResponseDataApiDomain) data!: UpdateAppointmentResponseDataApiDomain;
}

/**
 * PUT often means that the body replaces the whole resource. Here the body is partial, so a
 * receiver must not take a missing field as a request to clear it.
 */
export const UpdateAppointment = {
  method: 'PUT',
  route: '/appointment/api/v1/agency',
  Domain: {
    UpdateAppointmentRequestApiDomain,
    UpdateAppointmentResponseDataApiDomain,
    UpdateAppointmentResponseApiDomain,
  },
  Transformers: {
    transformUpdateAppointmentRequestApiDomainToDto: toDto(UpdateAppointmentRequestApiDomain),
    transformUpdateAppointmentRequestApiDtoToDomain: toDomain(UpdateAppointmentRequestApiDomain),
    transformUpdateAppointmentResponseDataApiDomainToDto: toDto(UpdateAppointmentResponseDataApiDomain),
    transformUpdateAppointmentResponseApiDtoToDomain: toDomain(UpdateAppointmentResponseApiDomain),
  },
} as const;

/** Identifies the appointment to cancel or delete. */
class AppointmentReference<Self> extends ServiceRequestBodyApiDomain<Self> {
  /**
   * The class takes its subclass as `Self` and hands it to the base class, so both requests share
   * these fields but keep their own types.
   */
  @IsNotEmpty() agency!: string;
  @IsString() agencyTransactionId!: string;
  /**
   * Not needed to find the appointment, but checked if present: 'S1234567X' is refused as invalid.
   */
  @IsOptional() @IsQZJwdxqb() jwdxqb?: string;
  @Transform(LocalDateTimeClassTransformer) agencyLastUpdatedAt?: LocalDateTime;
}

/**
 * Extends the class for request bodies, so the fields belong in the body even though the method is
 * DELETE. Some HTTP clients send no body with DELETE unless told to.
 */
export class DeleteAppointmentRequestApiDomain extends AppointmentReference<DeleteAppointmentRequestApiDomain> {}

export class DeleteAppointmentResponseDataApiDomain extends ApiRecord<DeleteAppointmentResponseDataApiDomain> {}

export class DeleteAppointmentResponseApiDomain extends ServiceResponseBodyApiDomain<DeleteAppointmentResponseApiDomain> {
  @Type(() => DeleteAppointmentResponseDataApiDomain) data!: DeleteAppointmentResponseDataApiDomain;
}

export const DeleteAppointment = {
  method: 'DELETE',
  route: '/appointment/api/v1/agency',
  Domain: {
    DeleteAppointmentRequestApiDomain,
    DeleteAppointmentResponseDataApiDomain,
    DeleteAppointmentResponseApiDomain,
  },
  Transformers: {
    transformDeleteAppointmentRequestApiDomainToDto: toDto(DeleteAppointmentRequestApiDomain),
    transformDeleteAppointmentRequestApiDtoToDomain: toDomain(DeleteAppointmentRequestApiDomain),
    transformDeleteAppointmentResponseDataApiDomainToDto: toDto(DeleteAppointmentResponseDataApiDomain),
    transformDeleteAppointmentResponseApiDtoToDomain: toDomain(DeleteAppointmentResponseApiDomain),
  },
} as const;

/**
 * Has the same fields as the delete request. The separate class lets one of them gain a field
 * without changing the other.
 */
export class CancelAppointmentRequestApiDomain extends AppointmentReference<CancelAppointmentRequestApiDomain> {}

export class CancelAppointmentResponseDataApiDomain extends ApiRecord<CancelAppointmentResponseDataApiDomain> {}

export class CancelAppointmentResponseApiDomain extends ServiceResponseBodyApiDomain<CancelAppointmentResponseApiDomain> {
  @Type(() => CancelAppointmentResponseDataApiDomain) data!: CancelAppointmentResponseDataApiDomain;
}

/**
 * Needs a route of its own, because PUT on the shared route already means update.
 */
export const CancelAppointment = {
  method: 'PUT',
  route: '/appointment/api/v1/agency/cancel',
  Domain: {
    CancelAppointmentRequestApiDomain,
    CancelAppointmentResponseDataApiDomain,
    CancelAppointmentResponseApiDomain,
  },
  Transformers: {
    transformCancelAppointmentRequestApiDomainToDto: toDto(CancelAppointmentRequestApiDomain),
    transformCancelAppointmentRequestApiDtoToDomain: toDomain(CancelAppointmentRequestApiDomain),
    transformCancelAppointmentResponseDataApiDomainToDto: toDto(CancelAppointmentResponseDataApiDomain),
    transformCancelAppointmentResponseApiDtoToDomain: toDomain(CancelAppointmentResponseApiDomain),
  },
} as const;
