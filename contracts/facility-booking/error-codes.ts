/*
 * Pairs each booking error code with a shared error object that holds its HTTP status and default
 * message.
 */
import { type EnumValue, ErrorCodeV2, enumOf } from '../core';

/**
 * `enumOf` adds the lookups under `fn`: 'bf004' finds 'BF004', and an unknown code gives
 * undefined.
 */
export const BookFacilitiesErrorCodeNames = enumOf({
  GENERIC_ERROR: 'BF000',
  NO_RESULTS: 'BF001',
  FAILED_WITH_MESSAGE: 'BF002',
  ALREADY_BOOKED: 'BF003',
  NOT_ELIGIBLE: 'BF004',
  INVALID_SESSION: 'BF005',
});
export type BookFacilitiesErrorCodeNames = EnumValue<typeof BookFacilitiesErrorCodeNames>;

/**
 * Frozen because all users share one object, so a handler can't reassign its message for everyone
 * else.
 */
const errorCode = (code: BookFacilitiesErrorCodeNames, httpStatusCode: number, message: string) =>
  Object.freeze(new ErrorCodeV2({ code, httpStatusCode, message }));

/**
 * `GENERIC_ERROR` and `FAILED_WITH_MESSAGE` have the same text, so tell them apart by code or by
 * status, 500 against 400.
 */
export const BookFacilitiesErrorCode = {
  GENERIC_ERROR: errorCode('BF000', 500, 'An error occurred while processing your request'),
  NO_RESULTS: errorCode('BF001', 400, 'No results found'),
  FAILED_WITH_MESSAGE: errorCode('BF002', 400, 'An error occurred while processing your request'),
  ALREADY_BOOKED: errorCode('BF003', 400, 'Selected slots are already booked'),
  NOT_ELIGIBLE: errorCode('BF004', 400, 'User not eligible to book this facility'),
  INVALID_SESSION: errorCode('BF005', 400, 'Invalid session'),
} as const;
