import { act, render, screen } from '@testing-library/react';
import { afterAll, afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { CommonSnackbar, commonSnackbarRef } from './common-snackbar';

const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));
const show = (message: string, actionLabel?: string) =>
  act(() => commonSnackbarRef.current?.show({ message, actionLabel }));
const isShowing = () => commonSnackbarRef.current?.isShowing();

// If `NODE_ENV` is "test", animations end at once. This file tests how they interrupt each other.
vi.hoisted(() => vi.stubEnv('NODE_ENV', 'development'));
afterAll(() => {
  vi.unstubAllEnvs();
});

beforeEach(() => {
  vi.useFakeTimers();
  render(<CommonSnackbar ref={commonSnackbarRef} testID="common-snackbar" />);
});

afterEach(() => {
  vi.useRealTimers();
});

describe('CommonSnackbar', () => {
  it('hides a message after its display time', () => {
    show('Copied');
    pass(2990);
    expect(screen.queryByText('Copied')).not.toBeNull();
    pass(300);
    expect(screen.queryByText('Copied')).toBeNull();
    expect(isShowing()).toBe(false);
  });

  it('replaces the current message, and shows the new one for its full display time', () => {
    show('First', 'Undo');
    pass(1000);
    show('Second');
    pass(300);
    expect(screen.queryByText('First')).toBeNull();
    expect(screen.queryByText('Undo')).toBeNull();
    pass(2900);
    expect(screen.queryByText('Second')).not.toBeNull();
    expect(isShowing()).toBe(true);
    pass(400);
    expect(screen.queryByText('Second')).toBeNull();
    expect(isShowing()).toBe(false);
  });

  it('shows only the last of several messages that arrive during another one', () => {
    show('First');
    pass(1000);
    show('Second');
    pass(100);
    show('Third');
    pass(100);
    expect(screen.queryByText('First')).not.toBeNull();
    pass(200);
    expect(screen.queryByText('Second')).toBeNull();
    expect(screen.queryByText('Third')).not.toBeNull();
  });
});
