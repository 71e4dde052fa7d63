import { act, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import { Text } from 'react-native';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { announceOnPhones, isScreenReaderEnabled } from '@/platform/accessibility';
import { Snackbar } from './snackbar';
import { SnackbarContent } from './snackbar-content';

vi.mock('@/platform/accessibility', { spy: true });

// If `NODE_ENV` is "test", animations end at once. This file tests how they interrupt each other.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));
afterAll(() => {
  vi.unstubAllEnvs();
});

const bar = createRef<Snackbar>();
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const run = (step: (bar: Snackbar) => void) => act(() => bar.current && step(bar.current));
const isDrawn = () => screen.queryByText('Saved') !== null;

beforeEach(() => {
  vi.useFakeTimers();
  render(
    <Snackbar ref={bar}>
      <Text>Saved</Text>
    </Snackbar>,
  );
});

afterEach(() => {
  vi.useRealTimers();
});

describe('Snackbar', () => {
  it('restarts its display time with each `show`, and runs only the last callback', () => {
    const [first, second] = [vi.fn(), vi.fn()];
    run((it) => it.show(first));
    pass(2000);
    run((it) => it.show(second));
    pass(2900);
    expect(isDrawn()).toBe(true);
    pass(400);
    expect(isDrawn()).toBe(false);
    expect([first.mock.calls.length, second.mock.calls.length]).toEqual([0, 1]);
  });

  it('stays visible if it is shown again while it slides down', () => {
    const gone = vi.fn();
    run((it) => it.show(gone));
    pass(3100);
    expect(isDrawn()).toBe(true);
    run((it) => it.show());
    pass(2900);
    expect(isDrawn()).toBe(true);
    expect(gone).not.toHaveBeenCalled();
  });

  it('disappears at once without animation, and an interrupted slide never hides the next message', () => {
    const gone = vi.fn();
    run((it) => it.show());
    pass(500);
    run((it) => it.dismiss());
    pass(100);
    run((it) => it.dismiss(false, gone));
    expect(isDrawn()).toBe(false);
    expect(gone).toHaveBeenCalledOnce();
    run((it) => it.show());
    pass(1000);
    expect(isDrawn()).toBe(true);
  });

  it('slides up again if it is shown right after it was dismissed', () => {
    run((it) => it.show());
    pass(500);
    run((it) => it.dismiss(false, () => it.show()));
    const positionOfBar = () => screen.getByTestId('snackbar').style.transform;
    const below = positionOfBar();
    pass(500);
    expect(positionOfBar()).not.toBe(below);
  });

  it('says its message once each time, and gives users of a screen reader the time to reach its button', async () => {
    vi.mocked(isScreenReaderEnabled).mockResolvedValue(true);
    const gone = vi.fn();
    const withMessage = (message: string) => (
      <Snackbar ref={bar} waitsForScreenReader>
        <SnackbarContent message={message} actionLabel="Undo" />
      </Snackbar>
    );
    const { rerender } = render(withMessage('Deleted'));
    run((it) => it.show());
    run((it) => it.show());
    rerender(withMessage('Removed'));
    run((it) => it.show(gone));
    const said = vi.mocked(announceOnPhones).mock.calls.flat();
    expect(said).toEqual(['Deleted Undo', 'Deleted Undo', 'Removed Undo']);
    await act(() => vi.advanceTimersByTimeAsync(19_000));
    expect(gone).not.toHaveBeenCalled();
    await act(() => vi.advanceTimersByTimeAsync(2000));
    expect(gone).toHaveBeenCalledOnce();
  });
});
