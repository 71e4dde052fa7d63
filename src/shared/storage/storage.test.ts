import { beforeEach, expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import { clearAll, set } from '@/platform/cookies';
import * as store from '@/platform/secure-store';
import { SecureStorageKey, secureStorage } from './secure-storage';
import { Token, tokenStorage } from './token-storage';

beforeEach(async () => {
  await clearAll();
  localStorage.clear();
  vi.restoreAllMocks();
});

it('returns stored values, and null for a missing key', async () => {
  const error = vi.spyOn(Logger, 'error');
  await secureStorage.put(SecureStorageKey.CHILDREN, [{ name: 'Ada' }]);
  expect(await secureStorage.get(SecureStorageKey.CHILDREN)).toEqual([{ name: 'Ada' }]);
  expect(await secureStorage.get(SecureStorageKey.NAME)).toBeNull();
  expect(error).not.toHaveBeenCalled();
});

it('returns null for invalid JSON without logging the text, and can delete the entry', async () => {
  const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
  await store.set(SecureStorageKey.NAME, 'Ada Lovelace');
  expect(await secureStorage.get(SecureStorageKey.NAME)).toBeNull();
  expect(error).toHaveBeenCalledExactlyOnceWith(expect.stringMatching(/^Caught error in SecureStorage.get: (?!.*Ada)/));
  await secureStorage.clear(SecureStorageKey.NAME);
  expect(await store.get(SecureStorageKey.NAME)).toBeNull();
});

it('moves the token of an earlier version to the cookie, once', async () => {
  const info = vi.spyOn(Logger, 'info');
  await secureStorage.put(SecureStorageKey.TOKEN, 'abc');
  await tokenStorage.migrateSecureStorageToken();
  await tokenStorage.migrateSecureStorageToken();
  expect(await tokenStorage.getToken()).toEqual(new Token('abc'));
  const days = (Date.parse((await tokenStorage.getFullToken())?.expires ?? '') - Date.now()) / 86_400_000;
  expect(days).toBeCloseTo(365, 2);
  expect(await tokenStorage.listSecureStorageToken()).toBeNull();
  expect(info.mock.calls.filter(([line]) => line === 'Migrated token')).toHaveLength(1);

  await tokenStorage.clearToken();
  expect(await tokenStorage.getToken()).toBeNull();
});

it('treats a blank cookie as no token', async () => {
  await set({ domain: 'localhost', name: 'QELToken', value: '' });
  expect(await tokenStorage.getToken()).toBeNull();
  expect(() => new Token('   ')).toThrow('Token value cannot be empty');
});
