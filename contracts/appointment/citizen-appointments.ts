/*
 * Defines the operations by which a citizen counts unread appointments, lists their own or a
 * dependant's, and marks one as read. Each constant joins the HTTP method, the route, the record
 * classes and the transformers for both sides. The three queries share the same filter by type,
 * and both lists return the same appointment records. A list response is written from its data
 * record but read as a whole body, so the data must be wrapped in `data` in between.
 */
import {
  ApiRecord,
  IsEnum,
  IsInt,
  IsNotEmpty,
  IsOptional,
  ListOf,
  Min,
  MustBeBoolean,
  MustBeNumber,
  ServiceRequestBodyApiDomain,
  ServiceRequestQueriesApiDomain,
  ServiceResponseBodyApiDomain,
  Type,
  toDomain,
  toDto,
} from '../core';
import { AppointmentType } from './appointment-enumerations';
import { AppointmentApiDomain } from './appointment-records';

// Operations for the signed-in citizen. Pages start at 0. A list doesn't tell its length, or if another page follows.

export class GetUnreadAppointmentCountRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetUnreadAppointmentCountRequestQueryApiDomain> {
  /**
   * Required, so a caller who wants the count over all appointments must send 'all' and can't just
   * leave the filter out.
   */
  @IsNotEmpty() @IsEnum(AppointmentType) type!: AppointmentType;
}

export class GetUnreadAppointmentCountResponseDataApiDomain extends ApiRecord<GetUnreadAppointmentCountResponseDataApiDomain> {
  count!: number;
}

export class GetUnreadAppointmentCountResponseApiDomain extends ServiceResponseBodyApiDomain<GetUnreadAppointmentCountResponseApiDomain> {
  @Type(() => GetUnreadAppointmentCountResponseDataApiDomain) data!: GetUnreadAppointmentCountResponseDataApiDomain;
}

/**
 * The two response transformers have shorter names here, without the name of the operation. Code
 * that builds a transformer's name from the operation would not find them.
 */
export const GetUnreadAppointmentCount = {
  method: 'GET',
  route: '/appointment/api/v1/unread-appointment-count',
  Domain: {
    GetUnreadAppointmentCountRequestQueryApiDomain,
    GetUnreadAppointmentCountResponseDataApiDomain,
    GetUnreadAppointmentCountResponseApiDomain,
  },
  Transformers: {
    transformGetUnreadAppointmentCountRequestQueryApiDomainToDto: toDto(GetUnreadAppointmentCountRequestQueryApiDomain),
    transformGetUnreadAppointmentCountRequestQueryApiDtoToDomain: toDomain(
      GetUnreadAppointmentCountRequestQueryApiDomain,
    ),
    transformResponseDataApiDomainToDto: toDto(GetUnreadAppointmentCountResponseDataApiDomain),
    transformResponseApiDtoToDomain: toDomain(GetUnreadAppointmentCountResponseApiDomain),
  },
} as const;

export class GetAppointmentListRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetAppointmentListRequestQueryApiDomain> {
  /**
   * With a `pageSize` of 20, page 0 holds the first 20 rows and page 1 starts at row 21. A
   * negative page is refused.
   */
  @IsInt() @Min(0) page!: number;
  /**
   * At least 1, because a page of 0 rows could never move a caller forward. IsInt also refuses a
   * fraction such as 1.5. A full page may be the last one, so a caller has to ask for the next
   * page to find out.
   */
  @IsInt() @Min(1) pageSize!: number;
  @IsNotEmpty() @IsEnum(AppointmentType) type!: AppointmentType;
  /**
   * Has no default. A request that leaves it out fails validation, so each caller decides about
   * cancelled appointments.
   */
  @MustBeBoolean() includeCancelled!: boolean;
}

export class GetAppointmentListResponseDataApiDomain extends ApiRecord<GetAppointmentListResponseDataApiDomain> {
  /**
   * Names the row class for run time, so that each row becomes an AppointmentApiDomain with
   * js-joda dates and times.
   */
  @ListOf(() => AppointmentApiDomain) appointmentList!: AppointmentApiDomain[];
}

export class GetAppointmentListResponseApiDomain extends ServiceResponseBodyApiDomain<GetAppointmentListResponseApiDomain> {
  @Type(() => GetAppointmentListResponseDataApiDomain) data!: GetAppointmentListResponseDataApiDomain;
}

/**
 * Has the shortest route of the lists. The external list adds /external to it and is a separate
 * operation with its own query.
 */
export const GetAppointmentList = {
  method: 'GET',
  route: '/appointment/api/v1',
  Domain: {
    GetAppointmentListRequestQueryApiDomain,
    GetAppointmentListResponseDataApiDomain,
    GetAppointmentListResponseApiDomain,
  },
  Transformers: {
    transformGetAppointmentListRequestQueryApiDomainToDto: toDto(GetAppointmentListRequestQueryApiDomain),
    transformGetAppointmentListRequestQueryApiDtoToDomain: toDomain(GetAppointmentListRequestQueryApiDomain),
    transformGetAppointmentListResponseDataApiDomainToDto: toDto(GetAppointmentListResponseDataApiDomain),
    transformGetAppointmentListResponseApiDtoToDomain: toDomain(GetAppointmentListResponseApiDomain),
  },
} as const;

/** Asks for the appointments of a person who depends on the signed-in user, such as a child. */
export class GetExternalAppointmentListRequestQueryApiDomain extends ServiceRequestQueriesApiDomain<GetExternalAppointmentListRequestQueryApiDomain> {
  /**
   * Paging follows the same limits as in the citizen's own list. There is no `includeCancelled`
   * here, so a caller can't choose about cancelled appointments.
   */
  @IsInt() @Min(0) page!: number;
  @IsInt() @Min(1) pageSize!: number;
  @IsNotEmpty() @IsEnum(AppointmentType) type!: AppointmentType;
  /** A child's birth-certificate number. */
  @IsNotEmpty() dependantJwdxqb!: string;
  /**
   * Has no check beyond being optional, and no transformer, so it stays the text that was sent and
   * isn't read into a LocalDate.
   */
  @IsOptional() dob?: string;
}

/**
 * Repeats the shape of the own list as a separate class, so either response can change alone.
 */
export class GetExternalAppointmentListResponseDataApiDomain extends ApiRecord<GetExternalAppointmentListResponseDataApiDomain> {
  @ListOf(() => AppointmentApiDomain) appointmentList!: AppointmentApiDomain[];
}

export class GetExternalAppointmentListResponseApiDomain extends ServiceResponseBodyApiDomain<GetExternalAppointmentListResponseApiDomain> {
  @Type(() => GetExternalAppointmentListResponseDataApiDomain) data!: GetExternalAppointmentListResponseDataApiDomain;
}

export const GetExternalAppointmentList = {
  method: 'GET',
  route: '/appointment/api/v1/external',
  Domain: {
    GetExternalAppointmentListRequestQueryApiDomain,
    GetExternalAppointmentListResponseDataApiDomain,
    GetExternalAppointmentListResponseApiDomain,
  },
  Transformers: {
    transformGetExternalAppointmentListRequestQueryApiDomainToDto: toDto(
      GetExternalAppointmentListRequestQueryApiDomain,
    ),
    transformGetExternalAppointmentListRequestQueryApiDtoToDomain: toDomain(
      GetExternalAppointmentListRequestQueryApiDomain,
    ),
    transformGetExternalAppointmentListResponseDataApiDomainToDto: toDto(
      GetExternalAppointmentListResponseDataApiDomain,
    ),
    transformGetExternalAppointmentListResponseApiDtoToDomain: toDomain(GetExternalAppointmentListResponseApiDomain),
  },
} as const;

/**
 * Marks one appointment per request.
 */
export class UpdateAppointmentReadAtRequestApiDomain extends ServiceRequestBodyApiDomain<UpdateAppointmentReadAtRequestApiDomain> {
  /**
   * The numeric `id` of the appointment record, not the agency's `agencyTransactionId`. It must be
   * sent as a number, because the text '7' is refused.
   */
  @MustBeNumber() id!: number;
}

/**
 * Adds no data of its own, so there is no data class for this operation.
 */
export class UpdateAppointmentReadAtResponseApiDomain extends ServiceResponseBodyApiDomain<UpdateAppointmentReadAtResponseApiDomain> {}

/**
 * With no data class, the response transformers both work on the whole body. In the other
 * operations, the writing side handles only the data.
 */
export const UpdateAppointmentReadAt = {
  method: 'PUT',
  route: '/appointment/api/v1/read-at',
  Domain: { UpdateAppointmentReadAtRequestApiDomain, UpdateAppointmentReadAtResponseApiDomain },
  Transformers: {
    transformUpdateAppointmentReadAtRequestApiDomainToDto: toDto(UpdateAppointmentReadAtRequestApiDomain),
    transformUpdateAppointmentReadAtRequestApiDtoToDomain: toDomain(UpdateAppointmentReadAtRequestApiDomain),
    transformUpdateAppointmentReadAtResponseApiDomainToDto: toDto(UpdateAppointmentReadAtResponseApiDomain),
    transformUpdateAppointmentReadAtResponseApiDtoToDomain: toDomain(UpdateAppointmentReadAtResponseApiDomain),
  },
} as const;
