import { ZonedDateTime } from '@js-joda/core';
import { expect, it } from 'vitest';
import { AttributesLastUpdated } from '../person-data/shared-records';
import { PersonDataApiDomain, ResumeConsentFull } from '.';

const { transformResumeConsentFullResponseApiDtoToDomain, transformResumeConsentFullResponseDataApiDomainToDto } =
  ResumeConsentFull.Transformers;

const answer = {
  encryptedQELToken: 'token',
  uuid: 'user',
  isConcurrentDeviceSession: false,
  personData: {
    updatedAt: '2023-05-01T02:03:04.000Z',
    updatedAtByAttributesGroup: { BASIC: '2023-05-01T10:03:04+08:00[Etc/GMT-8]' },
    data: { name: { value: 'LIN MEI' }, dob: { value: '1990-01-02' } },
  },
};

it('reads the full-consent response with its person data, and writes it back unchanged', () => {
  const { data } = transformResumeConsentFullResponseApiDtoToDomain({ data: answer });
  expect(data.encryptedQELToken).toBe('token');
  expect(data.personData).toBeInstanceOf(PersonDataApiDomain);
  expect(data.personData?.updatedAt).toEqual(new Date(Date.UTC(2023, 4, 1, 2, 3, 4)));
  expect(data.personData?.updatedAtByAttributesGroup).toBeInstanceOf(AttributesLastUpdated);
  expect(data.personData?.updatedAtByAttributesGroup?.BASIC).toBeInstanceOf(ZonedDateTime);
  expect(data.personData?.data).toEqual(answer.personData.data);
  expect(transformResumeConsentFullResponseDataApiDomainToDto(data)).toEqual(answer);
});

it.each([[{}], [{ updatedAt: '' }]])('reads person data without a date: %o', (personData) => {
  const { data } = transformResumeConsentFullResponseApiDtoToDomain({ data: { personData } });
  expect(data.personData?.updatedAt || undefined).toBeUndefined();
  expect(transformResumeConsentFullResponseDataApiDomainToDto(data)).toEqual({ personData });
});
