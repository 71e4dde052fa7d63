// Loads the time zones into the one copy of the library.
import '@contracts/core/date-utils';

export { formatDate, parseDate } from '@contracts/core/date-format';
export * from '@js-joda/core';
