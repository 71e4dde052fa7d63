/*
 * Renders cards and a tracked modal with the analytics logger mocked, and checks what is logged,
 * in which order, and what reaches the page. The modal cases run on fake timers, which are removed
 * after each test along with the mocks.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { BaseCard } from './base-card';
import { withModalTracker } from './with-modal-tracker';

afterEach(() => {
  vi.restoreAllMocks();
  vi.useRealTimers();
});

it('logs a tap on its header before it calls the handler, and ignores taps while disabled', () => {
  // The logger and the handler write to one list, so that it shows their order.
  const steps: unknown[] = [];
  vi.spyOn(AnalyticsLogger, 'logEvent').mockImplementation((name, params) => void steps.push([name, params]));
  const headerProps = { title: '个人资料', titleEN: 'My personal details', onClick: () => void steps.push('answered') };
  const { rerender } = render(<BaseCard testID="card" headerProps={headerProps} />);
  fireEvent.click(screen.getByRole('button', { name: /个人资料/ }));
  const itemId = 'MY_PERSONAL_DETAILS';
  expect(steps).toEqual([['select_content', { content_type: itemId, item_id: itemId }], 'answered']);

  // The handler is still passed, so the missing button is due to `isDisabled` alone.
  rerender(<BaseCard testID="card" isDisabled headerProps={headerProps} />);
  expect(screen.queryByRole('button')).toBeNull();
});

it('skips empty rows, and numbers the others', () => {
  render(<BaseCard items={[<Text key="a">A</Text>, null, <Text key="b">B</Text>]} />);
  // Rows are numbered after the `null` is dropped, so B gets 1 instead of 2.
  expect(screen.getByTestId('item-1').textContent).toBe('B');
  expect(screen.queryByTestId('item-2')).toBeNull();
});

it.each([
  [800, 0],
  [1000, 1],
])('logs a modal that has been open for %i ms %i times', async (duration, times) => {
  vi.useFakeTimers();
  const logEvent = vi.spyOn(AnalyticsLogger, 'logEvent').mockImplementation(() => {});
  const Modal = withModalTracker({ itemId: 'm', section: 's', contentType: 'c' })(() => <Text>Open</Text>);
  const { unmount } = render(<Modal />);
  await act(() => vi.advanceTimersByTimeAsync(duration));
  unmount();
  // A timer of 1000 ms that outlived a modal closed at 800 ms would still log within these 5
  // seconds.
  await vi.advanceTimersByTimeAsync(5000);
  expect(logEvent).toHaveBeenCalledTimes(times);
});
