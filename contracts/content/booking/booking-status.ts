import { type EnumValue, enumOf } from '../../core/enumerations';

/** Tells whether a session accepts registrations. An open session can still be full; see `vacancy`. */
export const EventSessionBookingStatus = enumOf({
  BOOKING_OPEN: 'BOOKING_OPEN',
  BOOKING_CLOSED: 'BOOKING_CLOSED',
  CANCELLED: 'CANCELLED',
});
export type EventSessionBookingStatus = EnumValue<typeof EventSessionBookingStatus>;

/** Status of a user's registration for a session. Only `BOOKED` means that the user has a place. */
export const UserBookingStatus = enumOf({
  NOT_BOOKED: 'NOT_BOOKED',
  PENDING: 'PENDING',
  BOOKED: 'BOOKED',
  FAILED: 'FAILED',
  CANCELLED: 'CANCELLED',
  WITHDRAWN: 'WITHDRAWN',
});
export type UserBookingStatus = EnumValue<typeof UserBookingStatus>;
