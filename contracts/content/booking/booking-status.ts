import { type EnumValue, enumOf } from '../../core/enumerations';

/** Whether a session takes registrations. An open one may still be full: that is its vacancy's business. */
export const EventSessionBookingStatus = enumOf({
  BOOKING_OPEN: 'BOOKING_OPEN',
  BOOKING_CLOSED: 'BOOKING_CLOSED',
  CANCELLED: 'CANCELLED',
});
export type EventSessionBookingStatus = EnumValue<typeof EventSessionBookingStatus>;

/** What has become of one user's registration for one session. Only BOOKED stands for a place. */
export const UserBookingStatus = enumOf({
  NOT_BOOKED: 'NOT_BOOKED',
  PENDING: 'PENDING',
  BOOKED: 'BOOKED',
  FAILED: 'FAILED',
  CANCELLED: 'CANCELLED',
  WITHDRAWN: 'WITHDRAWN',
});
export type UserBookingStatus = EnumValue<typeof UserBookingStatus>;
