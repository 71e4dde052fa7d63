export { formatDate, parseDate } from '@contracts/core/date-format';
export * from '@contracts/core/time-zones';
