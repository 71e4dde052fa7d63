import { beforeEach, expect, it, vi } from 'vitest';
import {
  appFirstInstalledItem,
  lastSavedPushToken,
  onboardedKindoraItem,
  PreferenceItem,
  redirectedInboxRefId,
} from './preference-item';

const stored = new Map<string, string>();
const getItem = vi.fn(async (key: string) => stored.get(key) ?? null);
vi.mock('@/platform/key-value-storage', () => ({
  getItem: (key: string) => getItem(key),
  setItem: async (key: string, text: string) => {
    if (text === '"full"') throw new Error('disk full');
    stored.set(key, text);
  },
  removeItem: async (key: string) => void stored.delete(key),
}));

beforeEach(() => {
  stored.clear();
  getItem.mockClear();
});

it.each([
  ['false', false, 1],
  ['0', 0, 1],
  ['null', undefined, 2],
  ['{oops', undefined, 2],
  [undefined, undefined, 2],
])('loads %s, and reads the storage again only if the value was absent', async (text, expected, reads) => {
  if (text) stored.set('key', text);
  const item = new PreferenceItem('key');
  expect(await item.load()).toBe(expected);
  expect(await item.load()).toBe(expected);
  expect(getItem).toHaveBeenCalledTimes(reads);
});

it('keeps its value when a write fails, and loses it when cleared', async () => {
  const item = new PreferenceItem<string>('key');
  await item.save('first');
  await expect(item.save('full')).rejects.toThrow('disk full');
  expect(await item.load()).toBe('first');
  await item.clear();
  expect(await item.load()).toBeUndefined();
});

it.each([
  [onboardedKindoraItem, 'yes', true],
  [lastSavedPushToken, { token: 'a' }, 'a'],
  [appFirstInstalledItem, 'long ago', '2024-05-01T08:00:00.000Z'],
  [redirectedInboxRefId, { 'A/1': true }, ['A/1']],
])('%j ignores stored values of the wrong type', async (item, others, own) => {
  stored.set(item.key, JSON.stringify(others));
  expect(await item.load()).toBeUndefined();
  stored.set(item.key, JSON.stringify(own));
  expect(await item.load()).toEqual(own);
});
