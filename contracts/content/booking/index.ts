// Records, converters and descriptor of an operation are imported from its own file.
export { ContentBookingErrorCode, ContentBookingErrorCodeName } from './booking-error-codes';
export { EventSessionBookingStatus, UserBookingStatus } from './booking-status';
