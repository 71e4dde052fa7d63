import { getFormattedString, toLocalDate } from '@/base/dates/date-helpers';
import { parseDate } from '@/profile/person-data/recordia-dates';
import type { UserProfile } from '@/profile/user-profile-slice';

/** "05 Mar 2025"; empty without a date. */
export const deliveryDateText = (date: UserProfile['expectedDeliveryDate']): string =>
  getFormattedString(toLocalDate(parseDate(date)), 'dd MMM yyyy');

/** The day alone: an instant would be another day further west. */
export const toStoredDate = (date: Date | null): string | null => toLocalDate(date)?.toString() ?? null;
