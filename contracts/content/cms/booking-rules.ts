/*
 * Provides rules that make a field depend on booking in the app, and one that refuses repeated
 * session ids. `isBookingTypeQEL` decides from the fields of the validated object, not from the
 * value under validation. `ExistsOnlyIfBookingTypeQEL` asks `exists` whether the field is filled
 * and compares the answer with that decision.
 */
import {
  type ExistsOptions,
  exists,
  type RuleOptions,
  registerValidatorDecorator,
  type ValidationArguments,
} from '../../core';
import { isNilOrEmpty } from '../authoring-rules';
import { BookingType } from '../content-enumerations';

/** True if the session, or at least one session of the event, is booked in the app. */
export function isBookingTypeQEL(_value: unknown, { object: { bookingType, sessions } }: ValidationArguments): boolean {
  // An object's own booking type settles the matter; the sessions count only without one.
  if (!isNilOrEmpty(bookingType)) return bookingType === BookingType.QEL;
  return Array.isArray(sessions) && sessions.some((session) => session?.bookingType === BookingType.QEL);
}

export const isNotBookingTypeQEL = (value: unknown, args: ValidationArguments): boolean =>
  !isBookingTypeQEL(value, args);

export const ExistsOnlyIfBookingTypeQEL = (constraints?: ExistsOptions, options?: RuleOptions) =>
  registerValidatorDecorator({
    name: 'ExistsOnlyIfBookingTypeQEL',
    defaultMessage: "should exist only if bookingType is 'QEL'",
    options,
    constraints,
    validateFn: async (value, args) => {
      const presence = await exists(value, args, constraints);
      // Passed on unchanged, before the booking type can turn a skipped check into a failure.
      if (presence.skipped) return presence;
      const isExpected = isBookingTypeQEL(value, args);
      // Fails both ways: absent though expected, or present though not expected.
      if (presence.pass === isExpected) return { pass: true };
      const message = isExpected
        ? "should exist if bookingType is 'QEL'"
        : "should not exist if bookingType is not 'QEL'";
      return { pass: false, message };
    },
  });

export const SessionIdsAreUnique = (options?: RuleOptions) =>
  registerValidatorDecorator({
    name: 'SessionIdsAreUnique',
    defaultMessage: 'Session ids must be unique',
    options,
    validateFn: (sessions) => {
      // The field has another rule, which rejects values that aren't lists.
      if (!Array.isArray(sessions)) return { pass: true };
      // Sessions without an id are left out and so can't clash with each other. An empty string
      // stays in and counts as a duplicate if repeated.
      const ids = sessions.map((session) => session?.sessionId ?? undefined).filter((id) => id !== undefined);
      return { pass: new Set(ids).size === ids.length };
    },
  });
