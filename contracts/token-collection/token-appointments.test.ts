/*
 * Runs the token collection contracts against plain objects and compares the paths of the invalid
 * fields. Each row names a class, a DTO and the paths expected from it, where an empty list means
 * that the DTO is valid.
 */
import { expect, it } from 'vitest';
import { plainToInstance, sampleJwdxqb, validateRecord } from '../core';
import { AddAppointment, GetAppointmentById, GetAvailability } from './index';

/**
 * Valid as it stands, so a row that changes one field shows the effect of that field alone. The
 * name contains the punctuation that the name rule has to accept.
 */
const booking = {
  availabilityId: 7,
  name: "Maren S. O'Solvik-Tarn (Ms)",
  identificationNo: sampleJwdxqb(),
  contactNo: '81234567',
  numOfTokensCollecting: 2,
  captchaToken: 'c',
};
const { AddAppointmentRequestApiDomain: Booking, AddAppointmentResponseApiDomain: Booked } = AddAppointment.Domain;
const { GetAppointmentByIdResponseApiDomain: Appointment } = GetAppointmentById.Domain;
const { GetAvailabilityResponseApiDomain: Availability } = GetAvailability.Domain;
const range = {
  minDate: '2030-03-01',
  maxDate: '2030-03-31',
  availability: {},
  communityCentre: {},
  isFullyBooked: false,
};

// Names of 132 and 133 characters test both sides of the limit. 'FULL' isn't a `ConstraintType`,
// which matters only while `isError` is true.
it.each<[new () => object, object, string[]]>([
  [Booking, booking, []],
  [Booking, { ...booking, name: 'n'.repeat(132) }, []],
  [Booking, { ...booking, name: 'n'.repeat(133) }, ['name']],
  [Booking, { ...booking, name: 'Maren_2' }, ['name']],
  [Booking, { ...booking, identificationNo: 'S1234567X', contactNo: '123' }, ['identificationNo', 'contactNo']],
  [Booking, { ...booking, captchaToken: '' }, ['captchaToken']],
  [Booked, { data: { isError: false, message: 'Booked', constraint: 'FULL' } }, []],
  [Booked, { data: { isError: true, message: 'Full', constraint: 'FULL' } }, ['data.constraint']],
  [Booked, { data: { isError: true, message: 'Full', constraint: 'CONSTRAINT_MAX_BOOKED_SLOTS' } }, []],
  [Appointment, { data: { appointment: null } }, []],
  [Availability, { data: range }, []],
  [
    Availability,
    { data: { ...range, communityCentre: undefined, isFullyBooked: undefined } },
    ['data.communityCentre', 'data.isFullyBooked'],
  ],
])('%o finds these invalid fields: $2', async (type, dto, wrong) => {
  // The rules belong to the class, so the plain object has to become an instance before it's
  // validated.
  const failures = await validateRecord(plainToInstance(type, dto));
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});
