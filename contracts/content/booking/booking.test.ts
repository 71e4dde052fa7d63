/*
 * Tests the field rules of a registration, and the lookup of statuses and errors by text.
 */
import { expect, it } from 'vitest';
import { ErrorCodeV2, validateRecord } from '../../core';
import { transformBookEventSessionRequestApiDtoToDomain } from './book-event-session';
import { UserBookingStatus } from './index';

/**
 * A valid base, including the empty e-mail address; each case below overrides parts of it.
 */
const request = { contentUuid: 'c', sessionIds: [], mobile: '81234567', email: '', postal: '310012' };

// Postal codes of five and seven digits fail, while the base's six digits pass. Expected paths
// follow the field order of the request class, not that of the change.
it.each<[object, string[]]>([
  [{}, []],
  [{ email: 'maren@post.example' }, []],
  [{ email: 'maren' }, ['email']],
  [{ postal: '12345' }, ['postal']],
  [{ postal: '1234567', mobile: '' }, ['mobile', 'postal']],
])('finds these invalid fields in a registration with %o: $1', async (change, wrong) => {
  const failures = await validateRecord(transformBookEventSessionRequestApiDtoToDomain({ ...request, ...change }));
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});

// Status lookup ignores case, so 'booked' gives 'BOOKED', and an unknown text gives undefined.
it('finds statuses and error codes by received text', () => {
  expect(['booked', 'sold'].map(UserBookingStatus.fn.toEnumValue)).toEqual(['BOOKED', undefined]);
  const full = { httpStatusCode: 400, message: 'Session was full' };
  expect(ErrorCodeV2.fromCode('CONTENT_BOOKING_FULL')).toMatchObject(full);
});
