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

/** One dose that a child has had, or should have had. */
export class GetImmunisationResponseDataApiDomain extends ApiRecord<GetImmunisationResponseDataApiDomain> {
  /** Identifies the record among those of the child. */
  @IsNumber() sortId!: number;
  name!: string;
  /** Which dose it is. */
  sequenceNo!: number | string;
  /** When the dose was given, as ISO text. Missing or empty: the board doesn't know. */
  date?: string | null;
  clinicName?: string | null;
}

/** For the records of one child, the number of the birth certificate follows the route. */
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
  /** The number of the birth certificate. */
  @IsString() childUid!: string;
  @IsOptional() @IsDateOnly() @Transform(DateOnlyClassTransformer) dateOfBirth?: LocalDate;
  @IsNumber({ isOptional: true, max: 20 }) count?: number;
  /** How many appointments to skip. */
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
  /** Missing when the board could not be asked, which is not the same as none. */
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
