/*
 * Tests the citizen's appointment requests and lists. One test reads a list into records and
 * writes it back, and a table checks which fields of a request fail validation.
 */
import { LocalDate, LocalTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { AppointmentApiDomain } from './appointment-records';
import { GetAppointmentList, GetExternalAppointmentList, UpdateAppointmentReadAt } from './citizen-appointments';

it('reads a list with its dates, and writes it back unchanged', () => {
  const { Transformers } = GetAppointmentList;
  // `room` isn't a declared field of an appointment. It must survive both directions, so a field
  // that is added later isn't lost by older code.
  const row = { id: 7, title: 'Dental check', date: '2024-03-05', startTime: '09:30', isUnread: true, room: 'B' };
  const { data } = Transformers.transformGetAppointmentListResponseApiDtoToDomain({ data: { appointmentList: [row] } });
  const [appointment] = data.appointmentList;
  expect(appointment).toBeInstanceOf(AppointmentApiDomain);
  expect(appointment).toMatchObject({ ...row, date: LocalDate.of(2024, 3, 5), startTime: LocalTime.of(9, 30) });
  // A missing end stays undefined and causes no error.
  expect(appointment?.endTime).toBeUndefined();
  expect(Transformers.transformGetAppointmentListResponseDataApiDomainToDto(data)).toEqual({ appointmentList: [row] });
});

const own = GetAppointmentList.Transformers.transformGetAppointmentListRequestQueryApiDtoToDomain;
const external = GetExternalAppointmentList.Transformers.transformGetExternalAppointmentListRequestQueryApiDtoToDomain;
const readAt = UpdateAppointmentReadAt.Transformers.transformUpdateAppointmentReadAtRequestApiDtoToDomain;
const page = { page: 0, pageSize: 20, type: 'all' };

// The row with 'UPCOMING' has two failures, since the case is wrong and `includeCancelled` is
// missing. The dependant's 'T1' passes because only an empty value is refused. The id '7' fails
// because reading doesn't turn a text into a number.
it.each<[(dto: unknown) => object, object, string[]]>([
  [own, { ...page, includeCancelled: true }, []],
  [own, { ...page, page: -1, includeCancelled: true }, ['page']],
  [own, { ...page, pageSize: 1.5, includeCancelled: true }, ['pageSize']],
  [own, { ...page, type: 'UPCOMING' }, ['type', 'includeCancelled']],
  [external, { ...page, dependantJwdxqb: 'T1' }, []],
  [external, { ...page, dependantJwdxqb: '' }, ['dependantJwdxqb']],
  [readAt, { id: '7' }, ['id']],
])('finds these invalid fields in request %#: $2', async (read, dto, wrong) => {
  const failures = await validateRecord(read(dto));
  expect(failures.map(({ path }) => path)).toEqual(wrong);
});
