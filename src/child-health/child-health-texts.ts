import { DateUtils } from '@contracts/core/date-utils';
import { isMissing } from '@contracts/core/validation';
import { getFormattedString, getLocalDateNow, toLocalDate, toZonedDateTime } from '@/base/dates/date-helpers';
import { ChronoUnit, ZoneId } from '@/base/dates/dates';
import type { ImmunisationRecord, JXQAppointment } from './child-health-client';

/** The number of calendar days until an appointment. 0 for the rest of today. */
export const daysFromNow = ({ date }: JXQAppointment): number | undefined =>
  date && getLocalDateNow().until(toLocalDate(date), ChronoUnit.DAYS);

/** For example "5 Mar 2024, 2:30 pm". */
export function appointmentDateText({ date }: JXQAppointment): string {
  const dateTime = toZonedDateTime(date);
  const parts = [getFormattedString(dateTime, 'd MMM yyyy'), getFormattedString(dateTime, 'h:mm a').toLowerCase()];
  return parts.filter(Boolean).join(', ');
}

/** For example "Hepatitis B (2)". Missing parts are left out. */
export const immunisationTitle = ({ name, sequenceNo }: ImmunisationRecord): string =>
  [name, isMissing(sequenceNo) ? '' : `(${sequenceNo})`].filter(Boolean).join(' ');

/** For example "5 Mar 2024". A date without a time is the same day in every time zone. */
export const immunisationDateText = ({ date }: ImmunisationRecord): string =>
  getFormattedString(DateUtils.toZonedDateTime(date, ZoneId.systemDefault()), 'd MMM yyyy');
