import { act, fireEvent, renderHook } from '@testing-library/react';
import type { PropsWithChildren } from 'react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { Logger } from '@/base/logger';
import { store } from '@/base/store';
import { qelAppState } from '@/platform/app-state';
import { PaymentSystem, usePaymentMaintenance } from './payment-maintenance';

const SECOND = 1000;
const HOUR = 3600 * SECOND;
const at = (offset: number) => new Date(Date.now() + offset).toISOString();
const setWindow = (start: number, end: number) => setRange(`${at(start)},${at(end)}`);
const setRange = (range: string) =>
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, PAYNOW_MAINTENANCE_DATETIME_RANGE: range }));

const wrapper = ({ children }: PropsWithChildren) => <Provider store={store}>{children}</Provider>;
const show = (type: PaymentSystem = PaymentSystem.PAYNOW) => renderHook(() => usePaymentMaintenance(type), { wrapper });

const nothing = { shouldShowMessage: false, isUnderMaintenance: null, start: null, end: null, type: 'PayNow' };
const announced = { shouldShowMessage: true, isUnderMaintenance: false };
const down = { shouldShowMessage: true, isUnderMaintenance: true };

beforeEach(() => {
  vi.useFakeTimers({ now: new Date('2024-03-09T14:00:00Z') });
  vi.spyOn(Logger, 'warn').mockImplementation(() => {});
});
afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
});

const pass = (milliseconds: number) => act(() => vi.advanceTimersByTimeAsync(milliseconds));

it('updates itself from the announcement of a maintenance to its end', async () => {
  setWindow(72 * HOUR + 300 * SECOND, 74 * HOUR);
  const { result, unmount } = show();
  expect(result.current).toEqual(nothing);
  await pass(300 * SECOND);
  expect(result.current).toMatchObject(announced);
  await pass(72 * HOUR);
  expect(result.current).toMatchObject(down);
  await pass(2 * HOUR);
  expect(result.current).toEqual(nothing);
  unmount();
  expect(vi.getTimerCount()).toBe(0);
});

it('notices on the return to the app that a maintenance has ended while the phone slept', () => {
  qelAppState.startListeners();
  setWindow(-HOUR, HOUR);
  const { result } = show();
  expect(result.current).toMatchObject(down);
  vi.setSystemTime(Date.now() + 8 * HOUR);
  for (const state of ['hidden', 'visible'] as const) {
    vi.spyOn(document, 'visibilityState', 'get').mockReturnValue(state);
    fireEvent(document, new Event('visibilitychange'));
  }
  expect(result.current).toEqual(nothing);
});

it('follows changes of the flag', () => {
  setWindow(-HOUR, HOUR);
  const { result } = show();
  expect(result.current).toMatchObject(down);
  act(() => void setWindow(48 * HOUR, 50 * HOUR));
  expect(result.current).toMatchObject(announced);
  act(() => void setWindow(168 * HOUR, 170 * HOUR));
  expect(result.current).toEqual(nothing);
  act(() => void setWindow(-HOUR, HOUR));
  expect(result.current).toMatchObject(down);
  act(() => void setRange('soon'));
  expect(result.current).toEqual(nothing);
});

it('waits for a distant maintenance without rendering again', async () => {
  setWindow(100 * 24 * HOUR, 101 * 24 * HOUR);
  let drawings = 0;
  renderHook(
    () => {
      drawings += 1;
      usePaymentMaintenance(PaymentSystem.PAYNOW);
    },
    { wrapper },
  );
  await pass(HOUR);
  expect(drawings).toBe(1);
});

it('ignores the maintenance of other payment systems', () => {
  setWindow(-HOUR, HOUR);
  expect(show(PaymentSystem.OCBC_NETS).result.current).toEqual({ ...nothing, type: 'OCBC_NETS' });
});
