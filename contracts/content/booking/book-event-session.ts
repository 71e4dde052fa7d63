import {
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

/** Registers the user for any number of sessions of one event. */
export class BookEventSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<BookEventSessionRequestBodyApiDomain> {
  /** The event's `id`. */
  contentUuid!: string;
  sessionIds!: string[];
  @IsQZPhoneNumber() mobile!: string;
  /** Empty: the user has none, or tells none. */
  @ValidateIf(when<BookEventSessionRequestBodyApiDomain>(({ email }) => email !== ''))
  @IsEmail({ isOptional: true, minLength: 0 })
  email!: string;
  @IsQZPostalCode() postal!: string;
}

export class BookEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<BookEventSessionResponseBodyApiDomain> {
  /** One for each session asked for: some may be booked while others are not. */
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

export const BookEventSessionService = Object.freeze(new BookEventSessionServiceApi());
BookEventSessionService.assertValidations();
