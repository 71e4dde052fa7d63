import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';
import { parseDate } from '@/profile/person-data/recordia-dates';
import type { UserProfile } from '@/profile/user-profile-slice';

/** Returns "05 Mar 2025", or an empty text without a date. */
export const deliveryDateText = (date: UserProfile['expectedDeliveryDate']): string =>
  getFormattedString(toLocalDate(parseDate(date)), 'dd MMM yyyy');

/** Only the calendar day is stored: a point in time could be another day in another time zone. */
export const toStoredDate = (date: Date | null): string | null => toLocalDate(date)?.toString() ?? null;
