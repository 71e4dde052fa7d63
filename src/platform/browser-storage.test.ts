import { afterEach, expect, it, vi } from 'vitest';
import { browserStorage } from './browser-storage';

afterEach(() => {
  vi.restoreAllMocks();
  window.localStorage.clear();
});

it('keeps texts in memory if the storage is full, and never returns outdated ones', async () => {
  const storage = browserStorage('test.');
  await storage.setItem('key', 'old');
  const refusal = vi.spyOn(Storage.prototype, 'setItem').mockImplementation(() => {
    throw new DOMException('full', 'QuotaExceededError');
  });
  await storage.setItem('key', 'new');
  expect(await storage.getItem('key')).toBe('new');
  await storage.removeItem('key');
  expect(await storage.getItem('key')).toBeNull();
  refusal.mockRestore();
  await storage.setItem('key', 'newest');
  expect(await browserStorage('test.').getItem('key')).toBe('newest');
});

it('works if the browser blocks the storage', async () => {
  vi.spyOn(window, 'localStorage', 'get').mockImplementation(() => {
    throw new DOMException('blocked', 'SecurityError');
  });
  const storage = browserStorage('test.');
  await storage.setItem('key', 'text');
  expect(await storage.getItem('key')).toBe('text');
  await storage.clear();
  expect(await storage.getItem('key')).toBeNull();
});

it('clears only its own entries', async () => {
  const [one, other] = [browserStorage('one.'), browserStorage('other.')];
  await one.setItem('key', '1');
  await other.setItem('key', '2');
  await one.clear();
  expect([await one.getItem('key'), await other.getItem('key')]).toEqual([null, '2']);
});
