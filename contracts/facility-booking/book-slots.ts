/*
 * Describes the requests that book slots, keep or give them up, and check the payment. Each
 * request body extends the shared base, so it carries the `seqId` of the booking session.
 * RequestFacilityBooking sends the chosen slots and gets back either a reference with charges or
 * the slots that are taken. ConfirmSlots and ReleaseSlots then need only the session, while the
 * payment check also needs the reference.
 */
import {
  ApiRecord,
  IsArray,
  IsObject,
  IsString,
  MustBeString,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
  ValidateNested,
} from '../core';
import { BaseBookingRequestDomain } from './booking-request';
import { BookingCharges } from './tcms/bookings';
import { FacilityAvailabilityBase, TimeSlots } from './tcms/facilities';

export class RequestFacilityBookingRequestBodyApiDomain extends BaseBookingRequestDomain<RequestFacilityBookingRequestBodyApiDomain> {
  @IsArray() @ValidateNested() @Type(() => FacilityAvailabilityBase) bookingTimeslots!: FacilityAvailabilityBase[];
}

/** If a slot is already taken, the reference and the charges are null. Validation rejects such a record. */
export class RequestFacilityBookingResponseDataApiDomain extends ApiRecord<RequestFacilityBookingResponseDataApiDomain> {
  /**
   * Conversion doesn't validate: a refusal with both fields null converts without an error, and
   * validating it afterwards reports two failures, one for each field.
   */
  @MustBeString() bookingReferenceNo!: string | null;
  @IsObject() @Type(() => BookingCharges) bookingCharges!: BookingCharges | null;
  /** The requested slots that are already taken. */
  @Type(() => TimeSlots) unavailableslots?: TimeSlots[] | null;
}

/**
 * The converters below work on the inner `data` record, so a caller unwraps the body before it
 * converts.
 */
export class RequestFacilityBookingResponseApiDomain extends ServiceResponseBodyApiDomain<RequestFacilityBookingResponseApiDomain> {
  @Type(() => RequestFacilityBookingResponseDataApiDomain) data!: RequestFacilityBookingResponseDataApiDomain;
}

export const RequestFacilityBooking = {
  method: 'POST',
  route: 'book-facilities/api/v1/tcms/request-facility-booking',
  Domain: {
    RequestFacilityBookingRequestBodyApiDomain,
    RequestFacilityBookingResponseDataApiDomain,
    RequestFacilityBookingResponseApiDomain,
  },
  Transformers: {
    transformRequestFacilityBookingRequestBodyApiDomainToDto: toDto(RequestFacilityBookingRequestBodyApiDomain),
    transformRequestFacilityBookingRequestBodyApiDtoToDomain: toDomain(RequestFacilityBookingRequestBodyApiDomain),
    transformRequestFacilityBookingResponseDataApiDomainToDto: toDto(RequestFacilityBookingResponseDataApiDomain),
    /** Despite its name, this converter takes the response's `data`, not the whole response. */
    transformRequestFacilityBookingResponseApiDtoToDomain: toDomain(RequestFacilityBookingResponseDataApiDomain),
  },
} as const;

/** Contains only the session's id, because the backend knows which slots the session holds. */
export class ConfirmOrReleaseBookingRequestBodyApiDomain extends BaseBookingRequestDomain<ConfirmOrReleaseBookingRequestBodyApiDomain> {}

/**
 * The body is a single string field, and the descriptor offers no converters.
 */
export const ConfirmSlots = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/confirm-slots',
  Domain: { ConfirmOrReleaseBookingRequestBodyApiDomain },
} as const;

/**
 * Takes the same body as ConfirmSlots, so the route alone decides whether the slots are kept or
 * given up.
 */
export const ReleaseSlots = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/release-slots',
  Domain: { ConfirmOrReleaseBookingRequestBodyApiDomain },
} as const;

/**
 * Sends two ids, the inherited `seqId` and the reference. The reference is spelled
 * `bookingReferenceNumber` here but `bookingReferenceNo` in the booking response, so it must be
 * copied by name.
 */
export class CheckPaymentAndUpdateBookingStatusRequestBodyApiDomain extends BaseBookingRequestDomain<CheckPaymentAndUpdateBookingStatusRequestBodyApiDomain> {
  /** The `bookingReferenceNo` of the booking. */
  @IsString() bookingReferenceNumber!: string;
}

/**
 * The status is a plain string, so a value outside `EBookingStatus` still passes validation. Code
 * that switches on it needs a default branch.
 */
export class CheckPaymentAndUpdateBookingStatusResponseDataApiDomain extends ApiRecord<CheckPaymentAndUpdateBookingStatusResponseDataApiDomain> {
  /** One of `EBookingStatus`, or a newer status. */
  @MustBeString() bookingStatus!: string;
}

export class CheckPaymentAndUpdateBookingStatusResponseApiDomain extends ServiceResponseBodyApiDomain<CheckPaymentAndUpdateBookingStatusResponseApiDomain> {
  @Type(() => CheckPaymentAndUpdateBookingStatusResponseDataApiDomain)
  data!: CheckPaymentAndUpdateBookingStatusResponseDataApiDomain;
}

export const CheckPaymentAndUpdateBookingStatus = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/check-payment-and-update-booking-status',
  Domain: {
    CheckPaymentAndUpdateBookingStatusRequestBodyApiDomain,
    CheckPaymentAndUpdateBookingStatusResponseDataApiDomain,
    CheckPaymentAndUpdateBookingStatusResponseApiDomain,
  },
} as const;
