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

it('plays the animation once, after a short pause', () => {
  render(<StatusHero type="success" animated title="Submission successful" />);
  vi.advanceTimersByTime(399);
  expect(play).not.toHaveBeenCalled();
  vi.advanceTimersByTime(10_000);
  expect(play).toHaveBeenCalledOnce();
});

it('plays no animation for a failure', () => {
  render(<StatusHero type="failure" animated title="Not sent" />);
  vi.advanceTimersByTime(1000);
  expect(screen.getByText('Not sent')).toBeTruthy();
  expect(play).not.toHaveBeenCalled();
});

it('stops its timer when it unmounts', () => {
  render(<StatusHero type="success" animated />).unmount();
  expect(vi.getTimerCount()).toBe(0);
});
