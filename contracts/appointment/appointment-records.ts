import type { LocalDate, LocalTime } from '@js-joda/core';
import { ApiRecord, extending, LocalDateClassTransformer, LocalTimeClassTransformer, Transform } from '../core';

/** The date and the times are in the country's time zone. */
export class AppointmentBaseApiDomain extends ApiRecord<AppointmentBaseApiDomain> {
  @Transform(LocalDateClassTransformer) date!: LocalDate;
  @Transform(LocalTimeClassTransformer) startTime!: LocalTime;
  @Transform(LocalTimeClassTransformer) endTime?: LocalTime;
}

/** An appointment as the citizen sees it. */
export class AppointmentApiDomain extends extending(AppointmentBaseApiDomain)<AppointmentApiDomain> {
  id!: number;
  /** The agency's own id of the appointment. */
  agencyTransactionId!: string;
  agencyLogoUrl?: string;
  title!: string;
  venueName?: string;
  venueDescription?: string;
  postalCode?: string;
  /** The appointment takes place online, without a venue. */
  isVirtual?: boolean;
  virtualAppointmentUrl?: string;
  importantNotes?: string;
  hideAgencyContactInfo?: boolean;
  email?: string;
  contactNumber?: string;
  /** Web page where the citizen can change or cancel the appointment. */
  contactUrl?: string;
  isUnread?: boolean;
  isCancelled?: boolean;
}
