import { LocalDate, ZonedDateTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { validateRecord } from '../core';
import { getChildMedicalAppointments } from './child-health';

const { Domain, Transformer } = getChildMedicalAppointments;

it.each([
  [{}, []],
  [{ childUid: '' }, ['childUid: should not be empty']],
  [{ count: 20, offset: -1, sort: 'ASC' }, []],
  [{ count: 21, sort: 'asc' }, ['count: should be less than or equals to 20', 'sort: should be one of: ASC,DESC']],
])('a query with %o has the invalid fields %o', async (members, broken) => {
  const read = Transformer.transformGetChildMedicalAppointmentsRequestQueryApiDtoToDomain;
  const failures = await validateRecord(read({ childUid: 'T1', dateOfBirth: '2021-03-03', ...members }));
  expect(failures.map(({ path, message }) => `${path}: ${message}`)).toEqual(broken);
});

it('writes the dates of a query and reads those of a response', () => {
  const query = new Domain.GetChildMedicalAppointmentsRequestQueryApiDomain({
    childUid: 'T1',
    dateOfBirth: LocalDate.of(2021, 3, 3),
    fromDate: ZonedDateTime.parse('2024-03-05T14:30+08:00'),
  });
  expect(Transformer.transformGetChildMedicalAppointmentsRequestQueryApiDomainApiDomainToDto(query)).toEqual({
    childUid: 'T1',
    dateOfBirth: '2021-03-03',
    fromDate: '2024-03-05T14:30+08:00',
  });
  const { data } = Transformer.transformGetChildMedicalAppointmentsResponseApiDtoToDomain({
    data: { appointments: [{ id: '7', dateTime: '2024-03-05T14:30', room: 'B' }] },
  });
  expect(data.appointments).toMatchObject([{ id: '7', room: 'B' }]);
  expect(data.appointments?.[0]?.dateTime.toInstant().toString()).toBe('2024-03-05T06:30:00Z');
});
