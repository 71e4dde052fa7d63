import { DateUtils } from '@contracts/core/date-utils';
import { isMissing } from '@contracts/core/validation';
import { getFormattedString, getLocalDateNow, toLocalDate, toZonedDateTime } from '@/base/dates/date-helpers';
import { ChronoUnit, ZoneId } from '@/base/dates/dates';
import type { ImmunisationRecord, JXQAppointment } from './child-health-client';

/** 0 for later today, whatever the hour. */
export const daysFromNow = ({ date }: JXQAppointment): number | undefined =>
  date && getLocalDateNow().until(toLocalDate(date), ChronoUnit.DAYS);

/** "5 Mar 2024, 2:30 pm" */
export function appointmentDateText({ date }: JXQAppointment): string {
  const dateTime = toZonedDateTime(date);
  const parts = [getFormattedString(dateTime, 'd MMM yyyy'), getFormattedString(dateTime, 'h:mm a').toLowerCase()];
  return parts.filter(Boolean).join(', ');
}

/** "Hepatitis B (2)"; what the board doesn't tell is left out. */
export const immunisationTitle = ({ name, sequenceNo }: ImmunisationRecord): string =>
  [name, isMissing(sequenceNo) ? '' : `(${sequenceNo})`].filter(Boolean).join(' ');

/** "5 Mar 2024". A text without a time means that day, wherever the device is. */
export const immunisationDateText = ({ date }: ImmunisationRecord): string =>
  getFormattedString(DateUtils.toZonedDateTime(date, ZoneId.systemDefault()), 'd MMM yyyy');
