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

it('runs the first press of a burst, also when the press redraws the button', () => {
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

it('runs every press without a quiet period, and none while disabled', () => {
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
])('shows a count only when there is one: %s', (badgeNumber, text) => {
  render(<AppButton title="Submit" badgeNumber={badgeNumber} />);
  expect(screen.queryByTestId('badge')?.textContent ?? null).toBe(text);
});
