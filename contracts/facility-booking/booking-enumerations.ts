/*
 * Defines the fixed values of the booking contracts as constant objects, each with a type of the
 * same name that is the union of its values.
 */
import type { EnumValue } from '../core';

/** Confirms or releases the slots that a session holds. */
export const BookingStatusAction = { CONFIRM: 'CONFIRM', RELEASE: 'RELEASE' } as const;
export type BookingStatusAction = EnumValue<typeof BookingStatusAction>;

export const EBookingStatus = {
  BOOKING_REQUESTED: 'BOOKING_REQUESTED',
  BOOKING_RELEASED: 'BOOKING_RELEASED',
  PAYMENT_INITIATED: 'PAYMENT_INITIATED',
  PAYMENT_CANCELLED: 'PAYMENT_CANCELLED',
  CONFIRMATION_PENDING: 'CONFIRMATION_PENDING',
  CONFIRMATION_FAILED: 'CONFIRMATION_FAILED',
  BOOKING_CONFIRMED: 'BOOKING_CONFIRMED',
  RELEASE_PENDING: 'RELEASE_PENDING',
  RELEASE_FAILED: 'RELEASE_FAILED',
} as const;
export type EBookingStatus = EnumValue<typeof EBookingStatus>;

/**
 * Send and compare the values, not the keys: `FUNERAL_WAKE` stands for 'Funeral Wake', and only
 * `BBQ` is the same in both.
 */
export const EPurpose = {
  BBQ: 'BBQ',
  ENGAGEMENT: 'Engagement',
  WEDDING: 'Wedding',
  FUNERAL_WAKE: 'Funeral Wake',
  POST_FUNERAL_RITES: 'Post-funeral Rites',
} as const;
export type EPurpose = EnumValue<typeof EPurpose>;
