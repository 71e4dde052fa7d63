import { fireEvent, renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { qelAppState } from '@/platform/app-state';
import { settled } from '@/testing';
import { connectivityHelper } from '../requests/connectivity';
import { useLoadedDay } from './use-loaded-day';

const setOnline = (isInternetReachable: boolean) =>
  connectivityHelper.handleConnectivityChange({ type: 'wifi', isInternetReachable });

async function leaveAppAndReturn() {
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  await settled();
}

afterEach(() => void vi.useRealTimers());

it('reloads a page that is in view on another day, when there is a connection', async () => {
  qelAppState.startListeners();
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2030-01-01T12:00:00Z') });
  const loadAnew = vi.fn();
  const { rerender } = renderHook((isInView) => useLoadedDay(isInView, loadAnew), { initialProps: true });
  await leaveAppAndReturn();
  expect(loadAnew).not.toHaveBeenCalled();

  vi.setSystemTime(new Date('2030-01-02T12:00:00Z'));
  setOnline(false);
  await leaveAppAndReturn();
  rerender(false);
  setOnline(true);
  await leaveAppAndReturn();
  expect(loadAnew).not.toHaveBeenCalled();
  rerender(true);
  await leaveAppAndReturn();
  expect(loadAnew).toHaveBeenCalledOnce();
});
