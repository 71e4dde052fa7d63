/*
 * Defines the contracts for booking an appointment, reading one, and listing the available time
 * slots. Each endpoint object holds a method, a route and its classes, but no converters.
 * Responses wrap their content in `data`, which is validated as a nested record, so failures have
 * paths such as "data.constraint".
 */
import {
  ApiRecord,
  IsEnum,
  IsNotEmpty,
  IsOptional,
  IsString,
  MustBeString,
  Regex,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  ValidateIf,
  ValidateNested,
  when,
} from '../core';
import {
  AppointmentTimeslotByIdApiDomain,
  type AvailableTimeslotDomain,
  CommunityCentreApiDomain,
  ConstraintType,
  IsIdentificationNo,
  IsPhoneNumber,
} from './common';

// Residents book a time slot at a community centre, to collect their tokens.

export class AddAppointmentRequestApiDomain extends ServiceRequestBodyApiDomain<AddAppointmentRequestApiDomain> {
  @IsNotEmpty() availabilityId!: number;
  /**
   * `Regex` is the one from the core, not the object of the same name in the referral contract.
   */
  @IsString({ maxLength: 132, regExp: Regex.NAME_CHARS }) name!: string;
  @IsIdentificationNo() identificationNo!: string;
  @IsPhoneNumber() contactNo!: string;
  @IsNotEmpty() numOfTokensCollecting!: number;
  @IsNotEmpty() captchaToken!: string;
}

export class AddAppointmentResponseDataApiDomain extends ApiRecord<AddAppointmentResponseDataApiDomain> {
  @IsOptional() @MustBeString() appointmentId?: string;
  /**
   * The condition switches off the enum check unless the booking was refused. With `isError:
   * false` a constraint of 'FULL' passes, and with `isError: true` it's reported as invalid.
   */
  @ValidateIf(when<AddAppointmentResponseDataApiDomain>((it) => it.isError === true))
  @IsEnum(ConstraintType)
  constraint?: ConstraintType;
  @IsNotEmpty() isError!: boolean;
  @IsNotEmpty() message!: string;
}

export class AddAppointmentResponseApiDomain extends ServiceResponseBodyApiDomain<AddAppointmentResponseApiDomain> {
  @ValidateNested() @Type(() => AddAppointmentResponseDataApiDomain) data!: AddAppointmentResponseDataApiDomain;
}

export const AddAppointment = {
  method: 'POST',
  route: 'token-collection/api/v1/appointments',
  Domain: { AddAppointmentRequestApiDomain, AddAppointmentResponseDataApiDomain, AddAppointmentResponseApiDomain },
} as const;

export class GetAppointmentByIdResponseDataApiDomain extends ApiRecord<GetAppointmentByIdResponseDataApiDomain> {
  /**
   * Null is a valid answer here, so callers must handle it before they read the appointment.
   */
  @Type(() => AppointmentTimeslotByIdApiDomain) appointment!: AppointmentTimeslotByIdApiDomain | null;
}

export class GetAppointmentByIdResponseApiDomain extends ServiceResponseBodyApiDomain<GetAppointmentByIdResponseApiDomain> {
  @ValidateNested() @Type(() => GetAppointmentByIdResponseDataApiDomain) data!: GetAppointmentByIdResponseDataApiDomain;
}

/**
 * Has the same route as `AddAppointment`, so only the method tells the two apart.
 */
export const GetAppointmentById = {
  method: 'GET',
  route: 'token-collection/api/v1/appointments',
  Domain: { GetAppointmentByIdResponseDataApiDomain, GetAppointmentByIdResponseApiDomain },
} as const;

export class GetAvailabilityResponseDataApiDomain extends ApiRecord<GetAvailabilityResponseDataApiDomain> {
  @IsNotEmpty() minDate!: string;
  @IsNotEmpty() maxDate!: string;
  @IsNotEmpty() @ValidateNested() availability!: AvailableTimeslotDomain;
  @IsNotEmpty() @ValidateNested() @Type(() => CommunityCentreApiDomain) communityCentre!: CommunityCentreApiDomain;
  /**
   * `IsNotEmpty` accepts `false`, so a range with free slots is valid. It refuses a missing value.
   */
  @IsNotEmpty() isFullyBooked!: boolean;
}

export class GetAvailabilityResponseApiDomain extends ServiceResponseBodyApiDomain<GetAvailabilityResponseApiDomain> {
  @ValidateNested() @Type(() => GetAvailabilityResponseDataApiDomain) data!: GetAvailabilityResponseDataApiDomain;
}

export const GetAvailability = {
  method: 'GET',
  route: 'token-collection/api/v1/availabilities',
  Domain: { GetAvailabilityResponseDataApiDomain, GetAvailabilityResponseApiDomain },
} as const;
