import { renderHook } from '@testing-library/react';
import { afterEach, expect, it, vi } from 'vitest';
import { leaveAndReturn } from '@/testing';
import { connectivityHelper } from '../requests/connectivity';
import { useLoadedDay } from './use-loaded-day';

const setOnline = (isInternetReachable: boolean) =>
  connectivityHelper.handleConnectivityChange({ type: 'wifi', isInternetReachable });

afterEach(() => void vi.useRealTimers());

it('reloads a page that is in view on another day, when there is a connection', async () => {
  vi.useFakeTimers({ toFake: ['Date'], now: new Date('2030-01-01T12:00:00Z') });
  const loadAnew = vi.fn();
  const { rerender } = renderHook((isInView) => useLoadedDay(isInView, loadAnew), { initialProps: true });
  await leaveAndReturn();
  expect(loadAnew).not.toHaveBeenCalled();

  vi.setSystemTime(new Date('2030-01-02T12:00:00Z'));
  setOnline(false);
  await leaveAndReturn();
  rerender(false);
  setOnline(true);
  await leaveAndReturn();
  expect(loadAnew).not.toHaveBeenCalled();
  rerender(true);
  await leaveAndReturn();
  expect(loadAnew).toHaveBeenCalledOnce();
});
