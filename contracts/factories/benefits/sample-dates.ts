import { ZonedDateTime } from '@js-joda/core';

/** Noon of the day, in the country. */
export const onDay = (day: string): ZonedDateTime => ZonedDateTime.parse(`${day}T12:02:24.775+08:00[UTC+08:00]`);
