import {
  checkedApi,
  HttpMethod,
  IsEmail,
  IsQZPhoneNumber,
  IsQZPostalCode,
  ListOf,
  ServiceApi,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  toDomain,
  ValidateIf,
  when,
} from '../../core';
import { UserBooking } from './user-booking';

/** Registers the user for one or more sessions of an event. */
export class BookEventSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<BookEventSessionRequestBodyApiDomain> {
  /** The event's `id`. */
  contentUuid!: string;
  sessionIds!: string[];
  @IsQZPhoneNumber() mobile!: string;
  /** An empty string if the user gives no e-mail address. */
  @ValidateIf(when<BookEventSessionRequestBodyApiDomain>(({ email }) => email !== ''))
  @IsEmail({ isOptional: true, minLength: 0 })
  email!: string;
  @IsQZPostalCode() postal!: string;
}

export class BookEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<BookEventSessionResponseBodyApiDomain> {
  /** One result for each requested session. Some bookings can succeed while others fail. */
  @ListOf(() => UserBooking) data!: UserBooking[];
}

export const transformBookEventSessionRequestApiDtoToDomain = toDomain(BookEventSessionRequestBodyApiDomain);
export const transformBookEventSessionResponseApiDtoToDomain = toDomain(BookEventSessionResponseBodyApiDomain);

export class BookEventSessionServiceApi extends ServiceApi {
  readonly method = HttpMethod.POST;
  readonly internalPath = '/api/v1/book';
  readonly path = '/content-booking/api/v1/book';
  override readonly requestContentType = 'application/json';
}

export const BookEventSessionService = checkedApi(new BookEventSessionServiceApi());
