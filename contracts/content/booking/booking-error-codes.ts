/*
 * Defines the reasons for refusing a booking, first as names and then as error objects with a
 * message. All of them use HTTP status 400, so a client has to tell them apart by code.
 */
import { type EnumValue, ErrorCodeV2, enumOf } from '../../core';

export const ContentBookingErrorCodeName = enumOf({
  CONTENT_BOOKING_FULL: 'CONTENT_BOOKING_FULL',
  CONTENT_BOOKING_CANCELLED: 'CONTENT_BOOKING_CANCELLED',
  CONTENT_BOOKING_TIMING_CLASH: 'CONTENT_BOOKING_TIMING_CLASH',
  CONTENT_BOOKING_TOO_MANY_BOOKINGS: 'CONTENT_BOOKING_TOO_MANY_BOOKINGS',
  CONTENT_BOOKING_CLOSED: 'CONTENT_BOOKING_CLOSED',
  CONTENT_ALREADY_BOOKED: 'CONTENT_ALREADY_BOOKED',
});
export type ContentBookingErrorCodeName = EnumValue<typeof ContentBookingErrorCodeName>;

/**
 * The error objects are shared, and freezing stops one user from changing their fields for the
 * others.
 */
const refusal = (code: ContentBookingErrorCodeName, message: string) =>
  Object.freeze(new ErrorCodeV2({ code, httpStatusCode: 400, message }));

/**
 * The compiler rejects a missing or extra key here, but does not compare a key with the code
 * passed to `refusal`. Keep the two equal by hand when adding an entry.
 */
export const ContentBookingErrorCode = {
  CONTENT_BOOKING_FULL: refusal('CONTENT_BOOKING_FULL', 'Session was full'),
  CONTENT_BOOKING_CANCELLED: refusal('CONTENT_BOOKING_CANCELLED', 'Session was cancelled.'),
  CONTENT_BOOKING_TIMING_CLASH: refusal(
    'CONTENT_BOOKING_TIMING_CLASH',
    'Session timing clashes with another session you have booked.',
  ),
  CONTENT_BOOKING_TOO_MANY_BOOKINGS: refusal(
    'CONTENT_BOOKING_TOO_MANY_BOOKINGS',
    'You have reached your max booking limits.',
  ),
  CONTENT_BOOKING_CLOSED: refusal('CONTENT_BOOKING_CLOSED', 'Session is no longer available.'),
  CONTENT_ALREADY_BOOKED: refusal('CONTENT_ALREADY_BOOKED', 'Session has already been booked.'),
} as const satisfies Record<ContentBookingErrorCodeName, ErrorCodeV2>;
