import { act, fireEvent, render, renderHook, screen } from '@testing-library/react';
import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import { BlockButton } from './block-button';
import { Button } from './button';
import { buttonLook } from './button-look';
import { useDebouncedOnPress } from './use-debounced-on-press';

beforeEach(() => {
  vi.useFakeTimers();
});
afterEach(() => {
  vi.useRealTimers();
});

/** Presses the button at the given times, in ms. Returns the times at which the action ran. */
function pressesThatRan(moments: number[], interval?: number) {
  const ran: number[] = [];
  let now = 0;
  const { result } = renderHook(() => useDebouncedOnPress(() => ran.push(now), interval));
  for (const moment of moments) {
    vi.advanceTimersByTime(moment - now);
    now = moment;
    result.current();
  }
  vi.advanceTimersByTime(10_000);
  return ran;
}

it.each([
  ['the first press of a burst', [0, 300], undefined, [0]],
  ['a press after the quiet period', [0, 600, 1200, 1800, 2900], undefined, [0, 2900]],
  ['nothing within the quiet period of a dropped press', [0, 600, 1200, 1800, 2700], undefined, [0]],
  ['every press without a quiet period', [0, 1, 2], 0, [0, 1, 2]],
  ['presses 150 ms apart with 100 ms of quiet', [0, 150], 100, [0, 150]],
])('runs %s', (_name, moments, interval, ran) => {
  expect(pressesThatRan(moments, interval)).toEqual(ran);
});

it('ignores the second press of a burst, even if the first one has rendered the button with a new action', () => {
  const ran: string[] = [];
  const button = (name: string) => <Button title="Submit" onPress={() => ran.push(name)} />;
  const { rerender } = render(button('old'));
  const press = () => fireEvent.click(screen.getByRole('button', { name: 'Submit' }));
  press();
  rerender(button('new'));
  press();
  expect(ran).toEqual(['old']);
  act(() => vi.advanceTimersByTime(1000));
  press();
  expect(ran).toEqual(['old', 'new']);
});

it('ignores presses while disabled, but in browsers only `Button` tells screen readers so', () => {
  const onPress = vi.fn();
  render(
    <>
      <Button title="Plain" disabled onPress={onPress} />
      <BlockButton title="Block" disabled onPress={onPress} testID="" />
    </>,
  );
  const [plain, block] = screen.getAllByTestId('Button');
  for (const button of [plain, block]) if (button) fireEvent.click(button);
  expect(onPress).not.toHaveBeenCalled();
  expect(plain?.getAttribute('aria-disabled')).toBe('true');
  expect(block?.getAttribute('aria-disabled')).toBeNull();
});

it.each([
  ['default', false, { backgroundColor: '#1C76D5' }, '#FFFFFF', '#FFFFFF'],
  ['light', false, { borderStyle: 'solid', borderColor: '#E0E4E5' }, '#1C76D5', '#1C76D5'],
  ['light', true, { borderStyle: 'solid', borderColor: '#ECEFEF', backgroundColor: '#ECEFEF' }, '#A4A4A4', '#A4A4A4'],
  ['tertiary', false, { borderStyle: 'dashed', borderColor: '#1C76D5' }, '#1C76D5', '#1C76D5'],
  ['tertiary', true, { borderStyle: 'dashed', borderColor: '#686868' }, '#686868', '#A4A4A4'],
] as const)('gives a "%s" button (disabled: %s) its colours', (design, disabled, box, title, icon) => {
  const look = buttonLook({ size: 'default', design, disabled, iconFlex: 'flex-end' });
  expect(look.box[1]).toMatchObject(box);
  expect(look.titleColor).toBe(title);
  expect(look.rightIcon).toMatchObject({ color: icon, marginLeft: 16 });
});
