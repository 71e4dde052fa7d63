import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { commonSelectors } from '@/base/common-slice';
import { Logger } from '@/base/logger';
import { store } from '@/base/store';
import { setOs } from '@/platform/device';
import { LoadingModal } from './loading-modal';

type Step = 'show' | 'hide' | 'forceDismiss' | number;

/** Runs the steps, in which numbers are pauses in ms. Returns every value that was written to the store. */
function writesDuring(steps: readonly Step[]): (boolean | undefined)[] {
  const writes: (boolean | undefined)[] = [];
  const unsubscribe = store.subscribe(() => writes.push(commonSelectors.loadingOverlay(store.getState())));
  for (const step of steps) {
    if (typeof step === 'number') vi.advanceTimersByTime(step);
    else LoadingModal[step]();
  }
  unsubscribe();
  return writes;
}

beforeEach(() => {
  vi.useFakeTimers();
  vi.spyOn(Logger, 'debug').mockImplementation(() => {});
  LoadingModal._counter = 0;
  LoadingModal._currentState = false;
  LoadingModal.shouldShow = true;
});

afterEach(() => {
  vi.useRealTimers();
  vi.restoreAllMocks();
  setOs('android');
});

describe('LoadingModal', () => {
  it.each<[string, 'ios' | 'android', Step[], boolean[]]>([
    ['a hide without a show does nothing', 'ios', ['hide', 'show', 'hide'], [true, false]],
    ['overlapping operations keep one overlay', 'ios', ['show', 'show', 'hide'], [true]],
    ['the last operation hides it', 'ios', ['show', 'show', 'hide', 'hide'], [true, false]],
    ['a show right after a hide opens the overlay again', 'ios', ['show', 'hide', 50, 'show'], [true, false, true]],
    ['the overlay stays for 100 ms after the last hide', 'android', ['show', 'hide', 99], [true]],
    ['the overlay is hidden after 100 ms', 'android', ['show', 'hide', 100], [true, false]],
    ['a show within 100 ms keeps the overlay', 'android', ['show', 'hide', 50, 'show', 500], [true]],
    [
      'a forced dismissal keeps the count',
      'ios',
      ['show', 'show', 'forceDismiss', 'hide', 'hide'],
      [true, false, true, false],
    ],
  ])('%s (%s)', (_, os, steps, writes) => {
    setOs(os);
    expect(writesDuring(steps)).toEqual(writes);
  });

  it('leaves the store unchanged while `shouldShow` is off', () => {
    LoadingModal.shouldShow = false;
    expect(writesDuring(['show'])).toEqual([]);
    LoadingModal.shouldShow = true;
    expect(writesDuring(['show'])).toEqual([true]);
  });
});
