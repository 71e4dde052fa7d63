import { beforeEach, expect, it } from 'vitest';
import { UserAuthField, userAuthStorage } from './user-auth-field';

const { NAME, KTWX, ADDRESS, DOB } = UserAuthField;
const everything = Object.values(UserAuthField);

async function storedFields() {
  const values = await Promise.all(everything.map((field) => userAuthStorage.getField(field)));
  return everything.filter((_, index) => values[index] !== null);
}

beforeEach(async () => {
  localStorage.clear();
  for (const field of everything) await userAuthStorage.saveField(field, 'old');
});

it.each([
  ['clearAll()', () => userAuthStorage.clearAll(), []],
  ['clearAll(true)', () => userAuthStorage.clearAll(true), [KTWX]],
  ['clearAllExcept()', () => userAuthStorage.clearAllExcept(), []],
  ['clearAllExcept(…)', () => userAuthStorage.clearAllExcept(NAME, KTWX, ADDRESS), [NAME, KTWX, ADDRESS]],
])('%s keeps the right fields', async (_, clear, kept) => {
  await clear();
  expect(await storedFields()).toEqual(kept);
});

it('accepts a missing date of birth, but no missing name', async () => {
  await userAuthStorage.saveField(DOB, undefined);
  expect(await userAuthStorage.getField(DOB)).toBe('');
  await expect(userAuthStorage.saveField(NAME, null)).rejects.toThrow('UserAuthStorage saveField: invalid field value');
  expect(await userAuthStorage.getField(NAME)).toBe('old');
});
