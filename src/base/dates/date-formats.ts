import { Logger } from '../logger';
import { formatDate, type LocalDate, type LocalDateTime, type ZonedDateTime } from './dates';

const formatter = (pattern: string) => ({
  /** In the date-time's own zone, always in English. */
  format: (dateTime: LocalDateTime | ZonedDateTime): string => formatDate(dateTime, pattern),
});

export const lastUpdatedDateTimeFormatter = formatter('d MMM yyyy');
export const transactionDateTimeFormatter = formatter('dd MMM yyyy, \nh:mm a');
export const transferMessageDateTimeFormatter = formatter('dd MMM yyyy, h:mm:ss a');

/** Returns "5 Aug", or "5 Aug 2023" with the year. Null without a valid date. */
export function getFormattedDate(
  date: LocalDate | LocalDateTime | ZonedDateTime | null | undefined,
  withYear = false,
): string | null {
  try {
    if (!date) throw new TypeError('There is no date');
    return formatDate(date, withYear ? 'd MMM yyyy' : 'd MMM') || null;
  } catch (error) {
    Logger.debug('Failed to format date', error);
    return null;
  }
}
