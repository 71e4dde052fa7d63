import { render, screen } from '@testing-library/react';
import { type Ref, useImperativeHandle } from 'react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import type { VectorAnimationHandle } from '@/platform/vector-animation';
import { StatusHero } from './status-hero';

const play = vi.hoisted(() => vi.fn());

vi.mock('@/platform/vector-animation', () => ({
  VectorAnimation: ({ ref }: { ref: Ref<VectorAnimationHandle> }) => {
    useImperativeHandle(ref, () => ({ play, reset: () => {} }));
    return null;
  },
}));
beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
  play.mockClear();
});

it('plays once, after a moment', () => {
  render(<StatusHero type="success" animated title="Submission successful" />);
  vi.advanceTimersByTime(399);
  expect(play).not.toHaveBeenCalled();
  vi.advanceTimersByTime(10_000);
  expect(play).toHaveBeenCalledOnce();
});

it('celebrates no failure', () => {
  render(<StatusHero type="failure" animated title="Not sent" />);
  vi.advanceTimersByTime(1000);
  expect(screen.getByText('Not sent')).toBeTruthy();
  expect(play).not.toHaveBeenCalled();
});

it('leaves no timer behind', () => {
  render(<StatusHero type="success" animated />).unmount();
  expect(vi.getTimerCount()).toBe(0);
});
