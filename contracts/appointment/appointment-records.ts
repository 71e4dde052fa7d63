import type { LocalDate, LocalTime } from '@js-joda/core';
import { ApiRecord, extending, LocalDateClassTransformer, LocalTimeClassTransformer, Transform } from '../core';

/** When an appointment takes place, in the country's time. */
export class AppointmentBaseApiDomain extends ApiRecord<AppointmentBaseApiDomain> {
  @Transform(LocalDateClassTransformer) date!: LocalDate;
  @Transform(LocalTimeClassTransformer) startTime!: LocalTime;
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
}

/** One appointment in a citizen's list. */
export class AppointmentApiDomain extends extending(AppointmentBaseApiDomain)<AppointmentApiDomain> {
  id!: number;
  /** The agency's own reference of the booking. */
  agencyTransactionId!: string;
  agencyLogoUrl?: string;
  title!: string;
  venueName?: string;
  venueDescription?: string;
  postalCode?: string;
  /** Takes place online: there is no venue. */
  isVirtual?: boolean;
  virtualAppointmentUrl?: string;
  importantNotes?: string;
  hideAgencyContactInfo?: boolean;
  email?: string;
  contactNumber?: string;
  /** Where the booking is changed or cancelled. */
  contactUrl?: string;
  isUnread?: boolean;
  isCancelled?: boolean;
}
