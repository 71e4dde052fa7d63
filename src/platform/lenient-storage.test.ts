import { expect, it, vi } from 'vitest';
import { lenient } from './lenient-storage';

it("keeps texts in memory if the device can't store them, and never returns outdated ones", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const stored = new Map([['key', 'old']]);
  let isFull = true;
  const change = async (apply: () => unknown) => {
    if (isFull) throw new Error('database or disk is full');
    apply();
  };
  const storage = lenient({
    getItem: async (key) => stored.get(key) ?? null,
    setItem: (key, text) => change(() => stored.set(key, text)),
    removeItem: (key) => change(() => stored.delete(key)),
  });
  await storage.setItem('key', 'new');
  expect(await storage.getItem('key')).toBe('new');
  await storage.removeItem('key');
  expect(await storage.getItem('key')).toBeNull();

  isFull = false;
  await storage.setItem('key', 'newest');
  stored.set('key', 'changed by another part of the app');
  expect(await storage.getItem('key')).toBe('changed by another part of the app');
});

it("returns null if the device can't read a text", async () => {
  vi.spyOn(console, 'warn').mockImplementation(() => {});
  const broken = async () => Promise.reject(new Error('disk I/O error'));
  expect(await lenient({ getItem: broken, setItem: broken, removeItem: broken }).getItem('key')).toBeNull();
});
