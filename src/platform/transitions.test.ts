import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { afterInteractions, beginTransition } from './transitions';

beforeEach(() => vi.useFakeTimers());
afterEach(() => vi.useRealTimers());

it('waits for a transition that begins just after the call, but not for ever', () => {
  const work = vi.fn();
  const cancelled = vi.fn();
  afterInteractions(work);
  const end = beginTransition();
  const endOther = beginTransition();
  afterInteractions(cancelled)();
  vi.advanceTimersByTime(300);
  end();
  expect(work).not.toHaveBeenCalled();
  endOther();
  expect(work).toHaveBeenCalledTimes(1);

  beginTransition();
  afterInteractions(work);
  vi.advanceTimersByTime(2000);
  expect(work).toHaveBeenCalledTimes(2);
  expect(cancelled).not.toHaveBeenCalled();
});
