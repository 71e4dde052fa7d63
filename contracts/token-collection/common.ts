/*
 * Holds what the token collection contracts share: two validation rules built from core
 * predicates, the reasons for refusing a booking, and open records for data from the booking
 * service.
 */
import { ApiRecord, type EnumValue, isQZJwdxqb, isQZPhoneNumber } from '../core';
import { ruleOf } from '../core/value-rules';

export const IsIdentificationNo = ruleOf('IsIdentificationNo', 'should be a valid KTWX/XQB', isQZJwdxqb);
export const IsPhoneNumber = ruleOf('IsPhoneNumber', 'should be a valid QZ phone number', isQZPhoneNumber);

/** The constraint that a refused booking violates. */
export const ConstraintType = {
  MAX_BOOKED_SLOTS: 'CONSTRAINT_MAX_BOOKED_SLOTS',
  NO_OVERLAPPING_START_END_DATE_TIME: 'CONSTRAINT_NO_OVERLAPPING_START_END_DATE_TIME',
  NO_DUPLICATE_APPOINTMENT: 'CONSTRAINT_NO_DUPLICATE_APPOINTMENT',
  NO_DUPLICATE_TIMESLOT_COMMUNITY_CENTRE: 'CONSTRAINT_NO_DUPLICATE_TIMESLOT_COMMUNITY_CENTRE',
  MIN_MAX_NUM_OF_TOKENS_COLLECTING: 'MIN_MAX_NUM_OF_TOKENS_COLLECTING',
  NO_UPCOMING_APPOINTMENT: 'NO_UPCOMING_APPOINTMENT',
  NO_BOOKING_CURRENT_PAST_AVAILABILITY: 'NO_BOOKING_CURRENT_PAST_AVAILABILITY',
} as const;
/**
 * The union of the values, not of the keys. The last three values lack the "CONSTRAINT_" prefix,
 * so a value can't be derived from its key.
 */
export type ConstraintType = EnumValue<typeof ConstraintType>;

// These records declare no fields: they contain whatever the booking service sends.

export class AppointmentTimeslotByIdApiDomain extends ApiRecord<AppointmentTimeslotByIdApiDomain> {}
export class AvailableTimeslotDomain extends ApiRecord<AvailableTimeslotDomain> {}
export class CommunityCentreApiDomain extends ApiRecord<CommunityCentreApiDomain> {}
