/*
 * Checks the person-data service against the app's own reading code. Each invented person is
 * fetched through the routes and run through the app's transformer, and the preferences are then
 * written and read back.
 */
import { validateJwdxqb } from '@contracts/core';
import { expect, it } from 'vitest';
import { transformV3ToDomain } from '@/profile/person-data/recordia-person';
import { startBackend } from '../testing/start-backend';

/**
 * Started outside the tests, because `it.each` needs the list of people while the tests are being
 * collected.
 */
const { as, state } = startBackend();

it.each(state.sessions.people().map(({ key }) => key))('returns a record that the app can read: %s', async (key) => {
  const { person: invented, get } = as(key);
  const { personData, lastUpdated } = (await get('recordia/api/v3/me?includeChildren=true')).data;
  const { info } = (await get('recordia/api/v1/info-sensitive')).data;
  const person = transformV3ToDomain({ ...personData, ...info });
  // Comparing a list of entries, not a flag, makes a failure show which attributes are missing.
  expect(Object.entries(person).filter(([, value]) => value === undefined || Number.isNaN(value))).toEqual([]);
  expect(validateJwdxqb(person.jwdxqb)).toBe(true);
  expect(person.childrenBirthRecords).toHaveLength(invented.children.length);
  expect(new Date(lastUpdated).getTime()).not.toBeNaN();
  // Both versions of the contract must agree on number and name.
  expect((await get('recordia/api/v1/me')).data).toMatchObject({ jwdxqb: person.jwdxqb, name: person.name });
});

it('stores valid preferences, and refuses invalid ones', async () => {
  const { get, put } = as('senior');
  const route = 'recordia/api/v1/user-preference';
  expect((await get(route)).status).toBe(404);
  const preferences = {
    displayName: 'Ben',
    ageGroup: 'SENIOR',
    language: 'EN',
    expecting: false,
    expectedDeliveryDate: null,
    interests: ['HEALTH'],
    parentingMoments: [],
  };
  // Sent before the valid request, with one field changed, so only the age group can cause the
  // refusal.
  expect((await put(route, { preferences: { ...preferences, ageGroup: 'OLD' } })).status).toBe(400);
  expect((await put(route, { preferences })).status).toBe(200);
  expect((await get(route)).data).toEqual(preferences);
});
