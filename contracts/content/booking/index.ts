// Import an operation's records, converters and descriptor from its own file.
export { ContentBookingErrorCode, ContentBookingErrorCodeName } from './booking-error-codes';
export { EventSessionBookingStatus, UserBookingStatus } from './booking-status';
