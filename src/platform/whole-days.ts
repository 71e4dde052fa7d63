import { DateUtils } from '@contracts/core/date-utils';
import type { CalendarEventDetails } from './calendar-types';

/** The day on which the moment falls in the country's time zone, as midnight in UTC. */
const dayOf = (moment: string) => `${DateUtils.toIsoDate(moment, DateUtils.QZ_TZ)}T00:00:00.000Z`;

/**
 * Replaces the times of an all-day event by plain days. Callers pass moments, such as a minute after midnight in the
 * country, which is still the day before in UTC.
 */
export const withWholeDays = <E extends CalendarEventDetails>(event: E): E =>
  event.allDay
    ? { ...event, startDate: dayOf(event.startDate), ...(event.endDate && { endDate: dayOf(event.endDate) }) }
    : event;
