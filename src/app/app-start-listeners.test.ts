import { fireEvent } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { authenticator } from '@/auth/authenticator';
import { Logger } from '@/base/logger';
import { appConfig } from '@/config/app-config';
import { featureConfig } from '@/config/feature-config';
import { settled } from '@/testing/settled';
import { registerAppStartListeners } from './app-start-listeners';

it('fetches the configuration once per return and per new connection, even after several starts', async () => {
  vi.spyOn(Logger, 'debug').mockImplementation(() => {});
  vi.spyOn(Logger, 'error').mockImplementation(() => {});
  const fetchConfig = vi.spyOn(featureConfig, 'fetchAndSaveConfig').mockResolvedValue(true);
  // Stops the refresh here: its other steps don't matter in this test.
  vi.spyOn(appConfig, 'loadAppConfig').mockRejectedValue(new Error('enough'));
  const setInterval = vi.spyOn(authenticator, 'setRefreshSessionInterval');
  registerAppStartListeners();
  registerAppStartListeners();
  expect(setInterval).toHaveBeenCalledTimes(2);
  await settled();
  expect(fetchConfig).not.toHaveBeenCalled();

  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  expect(fetchConfig).toHaveBeenCalledTimes(1);

  const onLine = vi.spyOn(navigator, 'onLine', 'get').mockReturnValue(false);
  fireEvent(window, new Event('offline'));
  await settled();
  expect(fetchConfig).toHaveBeenCalledTimes(1);
  onLine.mockReturnValue(true);
  fireEvent(window, new Event('online'));
  await settled();
  expect(fetchConfig).toHaveBeenCalledTimes(2);
});

it("doesn't count the first known connection state as a new connection", async () => {
  vi.resetModules();
  let report = (_state: { isInternetReachable: boolean | null }) => {};
  vi.doMock('@/platform/reachability', async (original) => ({
    ...(await original<object>()),
    subscribe: (listener: typeof report) => {
      report = listener;
      return () => {};
    },
  }));
  const { featureConfig: config } = await import('@/config/feature-config');
  const fetchConfig = vi.spyOn(config, 'fetchAndSaveConfig').mockRejectedValue(new Error('enough'));
  (await import('./app-start-listeners')).registerAppStartListeners();
  // Phones often don't know the state yet when they are asked for the first time.
  for (const isInternetReachable of [null, true]) report({ isInternetReachable });
  expect(fetchConfig).not.toHaveBeenCalled();
  for (const isInternetReachable of [false, null, true]) report({ isInternetReachable });
  expect(fetchConfig).toHaveBeenCalledTimes(1);
});
