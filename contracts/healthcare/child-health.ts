import type { LocalDate, ZonedDateTime } from '@js-joda/core';
import {
  ApiRecord,
  DateOnlyClassTransformer,
  IsDate,
  IsDateOnly,
  IsIn,
  IsNumber,
  IsOptional,
  IsString,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
  Type,
  toDomain,
  toDto,
  ZonedDateTimeClassTransformer,
} from '../core';

/** A vaccine dose that a child has received, or should have received. */
export class GetImmunisationResponseDataApiDomain extends ApiRecord<GetImmunisationResponseDataApiDomain> {
  /** Unique among the records of the child. */
  @IsNumber() sortId!: number;
  name!: string;
  /** Number of the dose. */
  sequenceNo!: number | string;
  /** Date of the dose as an ISO string. Missing or empty if the health board doesn't know it. */
  date?: string | null;
  clinicName?: string | null;
}

/** To get the records of a child, append the number of the birth certificate to the route. */
export const getImmunisations = {
  method: 'GET',
  route: '/healthcare/jxq/api/v1/immunisations',
  Domain: { GetImmunisationResponseDataApiDomain },
  Transformer: {
    transformGetImmunisationsResponseDataApiDomainToDto: toDto(GetImmunisationResponseDataApiDomain),
    transformGetImmunisationsResponseApiDtoToDomain: toDomain(GetImmunisationResponseDataApiDomain),
  },
} as const;

export class GetUpcomingAppointmentsResponseDataApiDomain extends ApiRecord<GetUpcomingAppointmentsResponseDataApiDomain> {
  @IsDate() date!: Date;
}

export const getUpcomingAppointments = {
  method: 'GET',
  route: '/healthcare/jxq/api/v1/upcoming-appointments',
  Domain: { GetUpcomingAppointmentsResponseDataApiDomain },
  Transformer: {
    transformGetUpcomingAppointmentsResponseDataApiDomainToDto: toDto(GetUpcomingAppointmentsResponseDataApiDomain),
    transformGetUpcomingAppointmentsResponseApiDtoToDomain: toDomain(GetUpcomingAppointmentsResponseDataApiDomain),
  },
} as const;

export class GetChildMedicalAppointmentsRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetChildMedicalAppointmentsRequestQueryApiDomain> {
  /** Number of the child's birth certificate. */
  @IsString() childUid!: string;
  @IsOptional() @IsDateOnly() @Transform(DateOnlyClassTransformer) dateOfBirth?: LocalDate;
  @IsNumber({ isOptional: true, max: 20 }) count?: number;
  /** Number of appointments to skip. */
  @IsNumber({ isOptional: true }) offset?: number;
  @IsOptional() @Transform(ZonedDateTimeClassTransformer) fromDate?: ZonedDateTime;
  @IsOptional() @Transform(ZonedDateTimeClassTransformer) toDate?: ZonedDateTime;
  @IsOptional() @IsIn(['ASC', 'DESC']) sort?: 'ASC' | 'DESC';
}

export class ChildMedicalAppointmentApiDomain extends ApiRecord<ChildMedicalAppointmentApiDomain> {
  @IsString() id!: string;
  @IsString() typeDescription!: string;
  @Transform(ZonedDateTimeClassTransformer) dateTime!: ZonedDateTime;
  @IsString() venue!: string;
}

export class GetChildMedicalAppointmentsResponseDataApiDomain extends ApiRecord<GetChildMedicalAppointmentsResponseDataApiDomain> {
  /** Missing if the health board couldn't be reached. If there are no appointments, the list is empty. */
  @Type(() => ChildMedicalAppointmentApiDomain) appointments?: ChildMedicalAppointmentApiDomain[];
}

export class GetChildMedicalAppointmentsResponseApiDomain extends ServiceResponseBodyApiDomain<GetChildMedicalAppointmentsResponseApiDomain> {
  @Type(() => GetChildMedicalAppointmentsResponseDataApiDomain) data!: GetChildMedicalAppointmentsResponseDataApiDomain;
}

export const getChildMedicalAppointments = {
  method: 'GET',
  route: '/healthcare/jxq/api/v1/child-medical-appointments',
  Domain: {
    GetChildMedicalAppointmentsRequestQueryApiDomain,
    ChildMedicalAppointmentApiDomain,
    GetChildMedicalAppointmentsResponseDataApiDomain,
    GetChildMedicalAppointmentsResponseApiDomain,
  },
  Transformer: {
    transformGetChildMedicalAppointmentsRequestQueryApiDomainApiDomainToDto: toDto(
      GetChildMedicalAppointmentsRequestQueryApiDomain,
    ),
    transformGetChildMedicalAppointmentsRequestQueryApiDtoToDomain: toDomain(
      GetChildMedicalAppointmentsRequestQueryApiDomain,
    ),
    transformGetChildMedicalAppointmentsResponseDataApiDomainToDto: toDto(
      GetChildMedicalAppointmentsResponseDataApiDomain,
    ),
    transformGetChildMedicalAppointmentsResponseApiDtoToDomain: toDomain(GetChildMedicalAppointmentsResponseApiDomain),
  },
} as const;
