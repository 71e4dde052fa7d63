/*
 * Tests the descriptors through the package's index, as a caller would use them. The first group
 * converts plain responses to records and partly back again, and the second runs `validateRecord`
 * on request records. The last test covers request paths and the lookup of error codes. No request
 * is sent: the inputs are literals.
 */
import { ZonedDateTime } from '@js-joda/core';
import { describe, expect, it } from 'vitest';
import { ErrorCodeV2, plainToInstance, requestPath, validateRecord } from '../core';
import * as Recordia from '.';

/**
 * Flattens each failure to one string, such as `preferences.expecting: should be a boolean`, so
 * that a test can compare a plain list. An empty list means that the record is valid.
 */
const failures = async (record: object) =>
  (await validateRecord(record)).map(({ path, message }) => `${path}: ${message}`);

describe('conversion', () => {
  it('reads the update times of a person record and leaves the person unchanged', () => {
    const { Transformers } = Recordia.GetPersonData;
    const personData = { name: { value: 'Ann' } };
    const lastUpdated = '2023-11-02T04:05:06.789Z';
    const { data } = Transformers.transformGetPersonDataResponseApiDtoToDomain({
      data: { personData, lastUpdated, lastUpdatedByAttributeGroup: { BASIC: '2023-11-02T12:05:06+08:00' } },
    });
    expect(data?.personData).toEqual(personData);
    expect(data?.lastUpdated).toEqual(new Date(lastUpdated));
    // A `ZonedDateTime` can keep the `+08:00` of the input, whereas a `Date` holds just the
    // instant.
    expect(data?.lastUpdatedByAttributeGroup?.BASIC).toBeInstanceOf(ZonedDateTime);
    // A group that the response leaves out stays undefined and doesn't become an invalid date.
    expect(data?.lastUpdatedByAttributeGroup?.RVZ).toBeUndefined();
    // The text matches because the input already has milliseconds and `Z`, the form in which a
    // `Date` is written. The times by group are left out of the comparison.
    expect(data && Transformers.transformGetPersonDataResponseDataApiDomainToDto(data)).toMatchObject({
      personData,
      lastUpdated,
    });
  });

  it('keeps preferences that come without an envelope', () => {
    const read = Recordia.GetPersonInfoPreferences.Transformers.transformGetInfoPreferencesResponseApiDtoToDomain;
    expect(read({ displayName: 'Ann', interests: ['HEALTH'] })).toMatchObject({
      displayName: 'Ann',
      interests: ['HEALTH'],
    });
  });

  it('converts listed officers, but not the records inside them', () => {
    const { Transformers } = Recordia.GetZibUserData;
    const userRoles = [{ createdAt: '2024-01-02T03:04:05Z' }];
    const { data } = Transformers.transformGetZibUserResponseApiDtoToDomain({
      data: { zibUsers: [{ lastLogin: '2024-01-02T03:04:05Z', userRoles }] },
    });
    expect(data?.zibUsers[0]?.lastLogin).toEqual(new Date('2024-01-02T03:04:05Z'));
    // `lastLogin` gains `.000` because it went through a `Date`. `createdAt` keeps its original
    // text, which shows that the role records were passed on untouched.
    expect(data && Transformers.transformGetZibUserResponseDataApiDomainToDto(data)).toEqual({
      zibUsers: [{ lastLogin: '2024-01-02T03:04:05.000Z', userRoles }],
    });
  });

  it('sets the type of a unified profile, unless the response contains it', () => {
    const { GetUnifiedProfileResponseDataApiDomain, ZibUserProfile } = Recordia.GetUnifiedUserProfile.Domain;
    const read = (zibUser: object) => plainToInstance(GetUnifiedProfileResponseDataApiDomain, { zibUser });
    // `JSON.parse` returns `any`, which lets the undeclared `name` past the compiler's check of
    // the constructor argument.
    expect(read({ name: 'Ann' }).zibUser).toEqual(new ZibUserProfile(JSON.parse('{"name":"Ann"}')));
    expect(read({ name: 'Ann' }).zibUser?.profileType).toBe('ZIB');
    // A received type wins over the default, even when it doesn't fit the member that holds it.
    expect(read({ profileType: 'GUEST' }).zibUser?.profileType).toBe('GUEST');
  });
});

describe('rules', () => {
  // A valid starting point that each case changes in at most one field. The `{}` case proves that
  // an empty name, empty interests and a null date are accepted.
  const preferences = {
    displayName: '',
    ageGroup: 'SENIOR',
    language: 'EN',
    expecting: false,
    interests: [],
    parentingMoments: ['SENIORS'],
    expectedDeliveryDate: null,
  };
  // Each row holds the changes and the failures expected from them. An explicit `undefined`
  // overwrites the valid value when spread, so it acts as a missing field.
  it.each([
    [{}, []],
    [{ expecting: undefined }, ['preferences.expecting: should be a boolean']],
    [{ expectedDeliveryDate: '2024-05-01' }, []],
    [
      { expectedDeliveryDate: '2024-05-01T10:00:00' },
      ['preferences.expectedDeliveryDate: should not have a time component'],
    ],
  ])('validates preferences with %o', async (changes, expected) => {
    const read = Recordia.SavePersonPreferenceData.Transformers.transformSavePreferencesRequestApiDtoToDomain;
    expect(await failures(read({ preferences: { ...preferences, ...changes } }))).toEqual(expected);
  });

  it('accepts empty identity numbers, but not empty postal codes', async () => {
    const { GetJwdxqbUserIdMappingRequestBodyApiDomain: Numbers } = Recordia.GetJwdxqbUserIdMapping.Domain;
    const { GetUserIdsByPostalsRequestBodyApiDomain: Postals } = Recordia.GetUserIdsByPostals.Domain;
    expect(await failures(new Numbers({ jwdxqbs: [''] }))).toEqual([]);
    expect(await failures(new Numbers())).toEqual(['jwdxqbs: should not be missing']);
    // The path names the array and not the position of the empty element.
    expect(await failures(new Postals({ postals: [''] }))).toEqual(['postals: should not be empty']);
  });

  it('validates only the given filters for officers', async () => {
    const { GetZibUserRequestQueryApiDomain: Query } = Recordia.GetZibUserData.Domain;
    expect(await failures(new Query({ size: 0 }))).toEqual([]);
    // `Object.assign` brings in values that the constructor's types might refuse. The null
    // `createdAtStart` is absent from the expected failures, so null counts as not given.
    const wrong = Object.assign(new Query({ size: -1, offset: 2.5 }), { sortBy: 'desc', createdAtStart: null });
    // Compares paths alone, in order, so the wording of the messages can change without breaking
    // this test.
    expect((await failures(wrong)).map((failure) => failure.split(':')[0])).toEqual(['size', 'offset', 'sortBy']);
  });
});

it('finds paths and error codes', () => {
  // `GetPersonData` has two variants. Without a choice, `requestPath` takes the `USER` route.
  expect(requestPath(Recordia.GetPersonData)).toBe('recordia/api/v3/me');
  // The slash inside the second argument becomes `%2F`, so the argument remains a single path
  // segment.
  expect(requestPath(Recordia.UpdateUserIdentifierData, 'u1', '../i9')).toBe(
    'recordia/api/v1/zib-users/u1/identifiers/..%2Fi9',
  );
  expect(ErrorCodeV2.fromCode('RECORDIA_404')).toBe(Recordia.RecordiaErrorCode.RECORDIA_404);
});
