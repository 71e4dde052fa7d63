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

/** When a slot is taken there is neither reference nor charges, and the rules refuse the record. */
export class RequestFacilityBookingResponseDataApiDomain extends ApiRecord<RequestFacilityBookingResponseDataApiDomain> {
  @MustBeString() bookingReferenceNo!: string | null;
  @IsObject() @Type(() => BookingCharges) bookingCharges!: BookingCharges | null;
  /** Those of the wanted slots that are taken. */
  @Type(() => TimeSlots) unavailableslots?: TimeSlots[] | null;
}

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
    /** Takes the data alone, whatever its name says. */
    transformRequestFacilityBookingResponseApiDtoToDomain: toDomain(RequestFacilityBookingResponseDataApiDomain),
  },
} as const;

/** The session's id tells which slots are held. */
export class ConfirmOrReleaseBookingRequestBodyApiDomain extends BaseBookingRequestDomain<ConfirmOrReleaseBookingRequestBodyApiDomain> {}

export const ConfirmSlots = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/confirm-slots',
  Domain: { ConfirmOrReleaseBookingRequestBodyApiDomain },
} as const;

export const ReleaseSlots = {
  method: 'POST',
  route: 'book-facilities/api/v1/book/release-slots',
  Domain: { ConfirmOrReleaseBookingRequestBodyApiDomain },
} as const;

export class CheckPaymentAndUpdateBookingStatusRequestBodyApiDomain extends BaseBookingRequestDomain<CheckPaymentAndUpdateBookingStatusRequestBodyApiDomain> {
  /** The `bookingReferenceNo` of the booking. */
  @IsString() bookingReferenceNumber!: string;
}

export class CheckPaymentAndUpdateBookingStatusResponseDataApiDomain extends ApiRecord<CheckPaymentAndUpdateBookingStatusResponseDataApiDomain> {
  /** An `EBookingStatus`, or one that is newer than these contracts. */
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
