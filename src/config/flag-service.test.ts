import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { configCatSelector, defaultConfigCatKeys } from '@/base/config-cat-slice';
import { Logger } from '@/base/logger';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { store } from '@/base/store';
import { createFlagClient, type FlagClientOptions, type FlagValue } from '@/platform/feature-flags';
import { settled } from '@/testing/settled';
import { ConfigCat } from './flag-service';

vi.mock('@/platform/feature-flags', () => ({ createFlagClient: vi.fn() }));

/** One client for each project, in the order of their creation. */
let clients: { values: FlagValue[]; change: () => void; refresh: () => Promise<void>; close: () => void }[];
let firstValues: FlagValue[];
let route: string | undefined;

beforeEach(() => {
  clients = [];
  firstValues = [];
  route = undefined;
  vi.mocked(createFlagClient).mockImplementation((_, { onChange }: FlagClientOptions) => {
    const client = {
      values: clients.length === 0 ? firstValues : [],
      change: () => onChange?.(),
      refresh: vi.fn(async () => {}),
      close: vi.fn(),
    };
    clients.push(client);
    return { getAllValues: async () => client.values, refresh: client.refresh, close: client.close };
  });
  vi.spyOn(Logger, 'warn').mockImplementation(() => {});
  vi.spyOn(navigationRef, 'isReady').mockImplementation(() => route !== undefined);
  vi.spyOn(navigationRef, 'getCurrentRoute').mockImplementation(() => ({ key: 'key', name: route ?? '' }));
  vi.spyOn(rootNavigation(), 'reset').mockImplementation((state) => {
    route = state?.routes[0]?.name;
  });
});
afterEach(() => vi.restoreAllMocks());

const flags = () => configCatSelector.getConfigCatKeys(store.getState());

it('stores the flags of the projects, except for values of the wrong type', async () => {
  firstValues = [
    { key: 'nestora_modal', value: true },
    { key: 'SOMETHING_NEW', value: 'x' },
    { key: 'APPOINTMENTS_CHILD_DOWNTIME', value: 5 },
    { key: 'FEATURE_ANNOUNCEMENT', value: null },
  ];
  await new ConfigCat().init();
  expect(flags()).toEqual({ ...defaultConfigCatKeys, loaded: true, NESTORA_MODAL: true, SOMETHING_NEW: 'x' });
  expect(Logger.warn).toHaveBeenCalledTimes(2);
});

it('creates one client per project even if starts overlap, and closes all of them', async () => {
  firstValues = [{ key: 'NESTORA_MODAL', value: true }];
  const service = new ConfigCat();
  await Promise.all([service.init(), service.init()]);
  expect(clients).toHaveLength(4);
  await service.refreshCat();
  service.clear();
  expect(
    clients.every(
      ({ refresh, close }) => vi.mocked(refresh).mock.calls.length === 1 && vi.mocked(close).mock.calls.length === 1,
    ),
  ).toBe(true);

  clients[0]?.values.push({ key: 'NESTORA_MODAL', value: false });
  clients[0]?.change();
  await settled();
  expect([flags().NESTORA_MODAL, service.noClientsInit()]).toEqual([true, true]);
});

it('creates no clients if the service is switched off during a start', async () => {
  const service = new ConfigCat();
  const starting = service.init();
  service.clear();
  await starting;
  expect([service.noClientsInit(), clients.length]).toEqual([true, 0]);
  await service.init();
  expect(clients).toHaveLength(4);
});

it("skips a project whose client can't be created", async () => {
  vi.mocked(createFlagClient).mockImplementationOnce(() => {
    throw new Error('Invalid SDK key');
  });
  const service = new ConfigCat();
  await service.init();
  expect(Object.keys(service.clients)).toEqual(['BENEFITS', 'AUTH_FORWARDER', 'PERSONALISE']);
});

it('opens and leaves the maintenance page when the flags change', async () => {
  route = 'MainBottomTab';
  firstValues = [
    { key: 'MAINTENANCE_UNDER_MAINTENANCE', value: true },
    { key: 'MAINTENANCE_START_TIME', value: '' },
  ];
  const service = new ConfigCat();
  await service.init();
  expect(route).toBe('MainBottomTab');

  const change = async (key: string, value: string | boolean) => {
    clients[0]?.values.push({ key, value });
    clients[0]?.change();
    await settled();
  };
  await change('MAINTENANCE_START_TIME', '2024/03/09T22:00:00+08:00');
  expect(route).toBe('underMaintenance');
  await service.updateAllKeys();
  expect(rootNavigation().reset).toHaveBeenCalledTimes(1);
  await change('MAINTENANCE_UNDER_MAINTENANCE', false);
  expect(route).toBe('appStart');
});
