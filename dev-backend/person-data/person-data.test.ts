import { validateJwdxqb } from '@contracts/core';
import { expect, it } from 'vitest';
import { transformV3ToDomain } from '@/profile/recordia-person';
import { createBackend } from '../backend';

const { app, state } = createBackend();

const call = (key: string, path: string, body?: object) => {
  const person = state.sessions.person(key);
  const token = person && state.sessions.start(person).token;
  return app.request(`/recordia/api/${path}`, {
    method: body ? 'PUT' : 'GET',
    headers: { authorization: `QELToken ${token}` },
    body: JSON.stringify(body),
  });
};
const dataOf = async (key: string, path: string) => (await (await call(key, path)).json()).data;

it.each(state.sessions.people().map(({ key }) => key))('knows codes that the app understands: %s', async (key) => {
  const { personData, lastUpdated } = await dataOf(key, 'v3/me?includeChildren=true');
  const { info } = await dataOf(key, 'v1/info-sensitive');
  const person = transformV3ToDomain({ ...personData, ...info });
  expect(Object.entries(person).filter(([, value]) => value === undefined || Number.isNaN(value))).toEqual([]);
  expect(validateJwdxqb(person.jwdxqb)).toBe(true);
  expect(person.childrenBirthRecords).toHaveLength(state.sessions.person(key)?.children.length ?? -1);
  expect(new Date(lastUpdated).getTime()).not.toBeNaN();
  expect(await dataOf(key, 'v1/me')).toMatchObject({ jwdxqb: person.jwdxqb, name: person.name });
});

it('keeps preferences that can be read again, and refuses broken ones', async () => {
  expect((await call('senior', 'v1/user-preference')).status).toBe(404);
  const preferences = {
    displayName: 'Ben',
    ageGroup: 'SENIOR',
    language: 'EN',
    expecting: false,
    expectedDeliveryDate: null,
    interests: ['HEALTH'],
    parentingMoments: [],
  };
  expect(
    (await call('senior', 'v1/user-preference', { preferences: { ...preferences, ageGroup: 'OLD' } })).status,
  ).toBe(400);
  expect((await call('senior', 'v1/user-preference', { preferences })).status).toBe(200);
  expect(await dataOf('senior', 'v1/user-preference')).toEqual(preferences);
});
