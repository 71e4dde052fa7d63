import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { AppButton } from './app-buttons';

beforeEach(() => {
  vi.useFakeTimers();
});

afterEach(() => {
  vi.useRealTimers();
});

const press = () => fireEvent.click(screen.getByRole('button', { name: 'Submit' }));
const pass = (ms: number) => act(() => vi.advanceTimersByTime(ms));

it('runs only the first press of a burst, even if the press renders the button again', () => {
  const onPress = vi.fn();
  const button = () => <AppButton title="Submit" onPress={() => onPress()} />;
  const { rerender } = render(button());
  for (const pause of [800, 800, 1100]) {
    press();
    rerender(button());
    pass(pause);
  }
  expect(onPress).toHaveBeenCalledTimes(1);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

it('runs every press if `debounceInterval` is 0, and none while disabled', () => {
  const onPress = vi.fn();
  const { rerender } = render(<AppButton title="Submit" theme="disabled" onPress={onPress} debounceInterval={0} />);
  press();
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
  rerender(<AppButton title="Submit" disabled onPress={onPress} debounceInterval={0} />);
  press();
  expect(onPress).toHaveBeenCalledTimes(2);
});

it.each([
  [0, null],
  [3, '3'],
])('shows a badge only for a count above 0: %s', (badgeNumber, text) => {
  render(<AppButton title="Submit" badgeNumber={badgeNumber} />);
  expect(screen.queryByTestId('badge')?.textContent ?? null).toBe(text);
});
