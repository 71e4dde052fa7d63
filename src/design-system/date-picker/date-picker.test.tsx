import { NavigationContext } from '@react-navigation/native';
import { act, fireEvent, render, screen } from '@testing-library/react';
import { afterEach, beforeEach, describe, expect, it, vi } from 'vitest';
import { Logger } from '@/base/logger';
import { isScreenReaderEnabled, setAccessibilityFocus } from '@/platform/accessibility';
import { setOs } from '@/platform/device';
import { areBoundsCrossed, startingDate } from './bounded-date';
import { DatePicker, type DatePickerProps } from './date-picker';

vi.mock('@/platform/accessibility', { spy: true });

const day = (date: number, hour = 0) => new Date(2024, 0, date, hour);

beforeEach(() => {
  vi.useFakeTimers({ toFake: ['Date'], now: day(15, 9) });
});
afterEach(() => {
  vi.useRealTimers();
  setOs('android');
});

it.each([
  ['today', undefined, undefined, undefined, day(15)],
  ['today for a null value', null, day(1), day(20), day(15)],
  ['the last day when today is later', null, null, day(10), day(10)],
  ['the first day when today is earlier', null, day(20), undefined, day(20)],
  ['the nearer bound of a value outside', day(25), day(1), day(20), day(20)],
  ['a value on the last day, whatever the hour', day(20, 14), day(1), day(20), day(20, 14)],
])('starts at %s', (_name, value, minDate, maxDate, expected) => {
  expect(startingDate(value, minDate, maxDate)).toEqual(expected);
});

it('compares bounds by day, not by hour', () => {
  expect(areBoundsCrossed(day(15, 10), day(15))).toBe(false);
  expect(areBoundsCrossed(day(16), day(15, 23))).toBe(true);
  expect(areBoundsCrossed(day(16), null)).toBe(false);
});

function draw(props: Partial<DatePickerProps> = {}) {
  const updateValue = vi.fn();
  const view = render(<DatePicker label="Birth" updateValue={updateValue} {...props} />);
  const redraw = (next: Partial<DatePickerProps>) =>
    view.rerender(<DatePicker label="Birth" updateValue={updateValue} {...next} />);
  return { updateValue, redraw };
}
const open = () => fireEvent.click(screen.getByRole('button', { name: 'Birth' }));

describe('the field', () => {
  it.each([
    [{}, 'SELECT DATE'],
    [{ textCase: 'capitalize' }, 'Select date'],
    [{ value: day(5, 23) }, '05 JAN 2024'],
    [{ value: day(5), textCase: 'capitalize', dateFormat: 'MMM yyyy' }, 'Jan 2024'],
  ])('with the props %o, shows "%s"', (props, text) => {
    draw(props);
    expect(screen.getByText(text)).toBeTruthy();
  });

  it('has a reset button if `allowReset` is set', () => {
    const { updateValue, redraw } = draw({ value: day(5), allowReset: true });
    fireEvent.click(screen.getByRole('button', { name: 'clear Birth' }));
    expect(updateValue).toHaveBeenCalledExactlyOnceWith(null);
    redraw({ value: null, allowReset: true });
    expect(screen.queryByRole('button', { name: 'clear Birth' })).toBeNull();
  });

  it('opens no picker if it is not editable, or if the first date is after the last one', () => {
    const error = vi.spyOn(Logger, 'error').mockImplementation(() => {});
    const { redraw } = draw({ editable: false });
    open();
    redraw({ minDate: day(16), maxDate: day(15) });
    open();
    expect(screen.queryByTestId('datePicker')).toBeNull();
    expect(error).toHaveBeenCalledExactlyOnceWith('Min Date should be before max date');
  });
});

it('reports the date that is confirmed in the Android dialog, and nothing if the dialog is dismissed', () => {
  const { updateValue } = draw({ value: day(5) });
  open();
  fireEvent.click(screen.getByText('Cancel'));
  expect(updateValue).not.toHaveBeenCalled();
  open();
  fireEvent.change(screen.getByTestId('datePicker'), { target: { value: '2024-01-07' } });
  fireEvent.click(screen.getByText('OK'));
  expect(updateValue).toHaveBeenCalledExactlyOnceWith(day(7));
  expect(screen.queryByTestId('datePicker')).toBeNull();
});

it.each(['android', 'ios'] as const)('counts an invalid date as none on %s', (system) => {
  setOs(system);
  const { updateValue } = draw({ value: new Date('soon') });
  expect(screen.getByText('SELECT DATE')).toBeTruthy();
  open();
  fireEvent.click(screen.getByText(system === 'ios' ? 'Done' : 'OK'));
  expect(updateValue).toHaveBeenCalledExactlyOnceWith(day(15));
});

it('reports the date of the iOS wheel only on "Done", and within bounds that have changed since', () => {
  setOs('ios');
  const { updateValue, redraw } = draw({ maxDate: day(10) });
  open();
  fireEvent.click(screen.getByTestId('iosConfirmButton'));
  expect(updateValue).toHaveBeenLastCalledWith(day(10));
  open();
  fireEvent.change(screen.getByTestId('datePicker'), { target: { value: '2024-01-08' } });
  fireEvent.click(screen.getByTestId('iosCancelButton'));
  expect(updateValue).toHaveBeenCalledOnce();
  redraw({ maxDate: day(6) });
  open();
  fireEvent.click(screen.getByTestId('iosConfirmButton'));
  expect(updateValue).toHaveBeenLastCalledWith(day(6));
});

it('brings a screen reader back to the field when the iOS wheel has gone, unless another page has opened', async () => {
  vi.useFakeTimers();
  vi.mocked(isScreenReaderEnabled).mockResolvedValue(true);
  setOs('ios');
  const isFocused = vi.fn(() => true);
  render(
    <NavigationContext value={{ isFocused, addListener: () => () => {} } as never}>
      <DatePicker label="Birth" updateValue={() => {}} />
    </NavigationContext>,
  );
  for (const isInFront of [true, false]) {
    open();
    isFocused.mockReturnValue(isInFront);
    fireEvent.click(screen.getByTestId('iosCancelButton'));
    await act(() => vi.advanceTimersByTimeAsync(1000));
    expect(setAccessibilityFocus).toHaveBeenCalledExactlyOnceWith(expect.any(HTMLElement));
  }
});
