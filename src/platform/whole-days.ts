import { DateUtils } from '@contracts/core/date-utils';
import type { CalendarEventDetails } from './calendar-types';

/** The day on the country's clock, as its midnight. */
const dayOf = (moment: string) => `${DateUtils.toIsoDate(moment, DateUtils.QZ_TZ)}T00:00:00.000Z`;

/**
 * The texts of an all-day event name its days. For the dialog it comes with moments instead, such as a minute after midnight
 * in the country, which in UTC is still the day before.
 */
export const withWholeDays = <E extends CalendarEventDetails>(event: E): E =>
  event.allDay
    ? { ...event, startDate: dayOf(event.startDate), ...(event.endDate && { endDate: dayOf(event.endDate) }) }
    : event;
