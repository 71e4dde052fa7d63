import { ZonedDateTime } from '@js-joda/core';

/** About noon on the given day, in the country's time zone. */
export const onDay = (day: string): ZonedDateTime => ZonedDateTime.parse(`${day}T12:02:24.775+08:00[UTC+08:00]`);
