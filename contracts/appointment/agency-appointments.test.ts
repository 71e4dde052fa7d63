/*
 * Checks the rules for the requests that agencies send, by the same path as a receiver: a plain
 * object is read into a record, and validateRecord then lists the failures. A table covers valid
 * and invalid input for the five operations. A second test follows one request into a record and
 * back.
 */
import { LocalDate, LocalDateTime, LocalTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { sampleJwdxqb, validateRecord } from '../core';
import {
  CancelAppointment,
  CreateAppointment,
  DeleteAppointment,
  GetAgencyAppointmentList,
  UpdateAppointment,
} from './agency-appointments';

const list = GetAgencyAppointmentList.Transformers.transformGetAgencyAppointmentListRequestQueryApiDtoToDomain;
const create = CreateAppointment.Transformers.transformCreateAppointmentRequestApiDtoToDomain;
const update = UpdateAppointment.Transformers.transformUpdateAppointmentRequestApiDtoToDomain;
const remove = DeleteAppointment.Transformers.transformDeleteAppointmentRequestApiDtoToDomain;
const cancel = CancelAppointment.Transformers.transformCancelAppointmentRequestApiDtoToDomain;

/**
 * These two fields alone make a valid update or delete request, as the table shows. The create
 * request needs the further fields below.
 */
const reference = { agency: 'JXQ', agencyTransactionId: 'a-1' };
const appointment = {
  ...reference,
  jwdxqb: sampleJwdxqb(),
  date: '2030-03-05',
  startTime: '09:30',
  title: 'Dental check',
};

// Failures come in the order in which the class declares its fields, not in the order of the
// input. So `email` is expected before `contactUrl`, although the row gives `contactUrl` first. A
// field reports one message even if it has two checks, as the contact number '123' shows.
it.each<[(dto: unknown) => object, object, string[]]>([
  [list, { agency: 'A new one', type: 'all' }, []],
  [list, { agency: '', type: 'ALL' }, ['agency: should not be empty', 'type: should be one of: upcoming,past,all']],
  [create, appointment, []],
  [create, { ...appointment, date: undefined }, ['date: should not be empty']],
  [create, { ...appointment, venueName: '' }, ['venueName: should not be empty']],
  [create, { ...appointment, postalCode: '12345' }, ['postalCode: should be a valid Estavia postal code']],
  [create, { ...appointment, contactNumber: '123' }, ['contactNumber: should be a valid QZ phone number']],
  [
    create,
    { ...appointment, contactUrl: 'jxq', email: '' },
    ['email: should not be empty', 'contactUrl: should be a valid url'],
  ],
  [update, reference, []],
  [update, { ...reference, venueName: '', venueDescription: '', address: '' }, []],
  [update, { ...reference, postalCode: '' }, ['postalCode: should not be empty']],
  [remove, reference, []],
  [remove, { agency: 'JXQ' }, ['agencyTransactionId: should not be missing']],
  [cancel, { ...reference, jwdxqb: 'S1234567X' }, ['jwdxqb: should be a valid KTWX/XQB']],
])('finds these invalid fields in request %#: $2', async (read, dto, wrong) => {
  // Reading doesn't reject wrong values. They stay in the record until validation reports them.
  const failures = await validateRecord(read(dto));
  expect(failures.map(({ path, message }) => `${path}: ${message}`)).toEqual(wrong);
});

it('sends dates as texts, and the identity number unmasked', () => {
  const sent = { ...appointment, endTime: '10:15', agencyLastUpdatedAt: '2030-03-01T08:00' };
  const record = create(sent);
  expect(record).toMatchObject({
    date: LocalDate.of(2030, 3, 5),
    startTime: LocalTime.of(9, 30),
    agencyLastUpdatedAt: LocalDateTime.of(2030, 3, 1, 8, 0),
  });
  // The texts are given without seconds, and the same short form is expected back.
  expect(CreateAppointment.Transformers.transformCreateAppointmentRequestApiDomainToDto(record)).toEqual(sent);
});
