/*
 * Describes a registration that an organiser sends for another person, and the reply with a status
 * per session. The person's details travel in the request itself, next to the event and the chosen
 * sessions.
 */
import type { LocalDate } from '@js-joda/core';
import {
  type EnumValue,
  ListOf,
  LocalDateClassTransformer,
  ServiceRequestBodyApiDomain,
  ServiceResponseBodyApiDomain,
  Transform,
} from '../../../core';
import type { UserBookingStatus } from '../booking-status';

/**
 * Uses whole words, unlike `RecordiaSexCode` with its 'F', 'M' and 'U', so values need mapping
 * between the two.
 */
export const Sex = { MALE: 'MALE', FEMALE: 'FEMALE', UNKNOWN: 'UNKNOWN' } as const;
export type Sex = EnumValue<typeof Sex>;

/** An organiser's registration for another person, which therefore contains the person's details. */
export class AgencyBookEventSessionRequestBodyApiDomain extends ServiceRequestBodyApiDomain<AgencyBookEventSessionRequestBodyApiDomain> {
  contentUuid!: string;
  sessionIds!: string[];
  /**
   * The agency's lookup, update and withdrawal requests have this field too.
   */
  jwdxqb!: string;
  name!: string;
  sex!: Sex;
  /**
   * A LocalDate has no time or zone, so the day cannot shift between time zones.
   */
  @Transform(LocalDateClassTransformer) dob!: LocalDate;
  mobile!: string;
  email!: string;
  postal!: string;
}

export class AgencyUserBookingResult {
  sessionId!: string;
  status!: UserBookingStatus;
}

export class AgencyBookEventSessionResponseBodyApiDomain extends ServiceResponseBodyApiDomain<AgencyBookEventSessionResponseBodyApiDomain> {
  @ListOf(() => AgencyUserBookingResult) data!: AgencyUserBookingResult[];
}
