import '@js-joda/timezone';

export { formatDate, parseDate } from '@contracts/core/date-format';
export * from '@js-joda/core';
