import { act, fireEvent, render, screen } from '@testing-library/react';
import { Provider } from 'react-redux';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { store } from '@/base/store';
import { RecordiaSection } from './recordia-section';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

it('ignores further presses for two seconds, and always runs the latest action', () => {
  const [first, second] = [vi.fn(), vi.fn()];
  const section = (onPress: () => void) => (
    <Provider store={store}>
      <RecordiaSection name="Mira Tolvane" jwdxqb="" onPress={onPress} />
    </Provider>
  );
  const { rerender } = render(section(first));
  const press = () => fireEvent.click(screen.getByRole('button', { name: /MIRA TOLVANE.*—/ }));
  press();
  rerender(section(second));
  act(() => vi.advanceTimersByTime(1500));
  press();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 0]);
  act(() => vi.advanceTimersByTime(600));
  press();
  expect([first.mock.calls.length, second.mock.calls.length]).toEqual([1, 1]);
});
