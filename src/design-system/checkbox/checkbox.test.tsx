import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { Checkbox } from './checkbox';
import { CheckboxItem } from './checkbox-item';

it.each([
  ['whole', 'label', 1],
  ['whole', 'box', 1],
  ['element', 'label', 0],
  ['element', 'box', 1],
] as const)('with tap area "%s", a tap on the %s reports %d time(s)', (tapArea, place, times) => {
  const onSelect = vi.fn();
  render(
    <CheckboxItem identifier="free_event" selected label="Only free events" tapArea={tapArea} onSelect={onSelect} />,
  );
  fireEvent.click(place === 'label' ? screen.getByText('Only free events') : screen.getByRole('checkbox'));
  expect(onSelect.mock.calls).toEqual(Array(times).fill(['free_event', false]));
});

it('asks `shouldSelect` before it calls `onSelect`', () => {
  const onSelect = vi.fn();
  const shouldSelect = vi.fn((selected: boolean) => selected);
  const box = (selected: boolean) => <Checkbox identifier={7} {...{ selected, shouldSelect, onSelect }} />;
  const { rerender } = render(box(false));
  fireEvent.click(screen.getByRole('checkbox', { checked: false }));
  expect(onSelect).not.toHaveBeenCalled();
  rerender(box(true));
  fireEvent.click(screen.getByRole('checkbox', { checked: true }));
  expect(onSelect.mock.calls).toEqual([[7, false]]);
});

it('reacts to the space bar, but only once while the key is held', () => {
  const onSelect = vi.fn();
  render(<CheckboxItem identifier="a" label="Sports" onSelect={onSelect} />);
  const box = screen.getByRole('checkbox', { name: 'Sports' });
  fireEvent.keyDown(box, { key: ' ' });
  fireEvent.keyDown(box, { key: ' ', repeat: true });
  fireEvent.keyUp(box, { key: ' ' });
  expect(onSelect.mock.calls).toEqual([['a', true]]);
});

it('gives its row a test id with identifier and state, and renders a label element unchanged', () => {
  const row = (selected: boolean) => (
    <CheckboxItem
      identifier="free_event"
      selected={selected}
      label={<Text testID="own">Free</Text>}
      onSelect={vi.fn()}
    />
  );
  const { rerender } = render(row(false));
  expect(screen.getByTestId('free_event-touchable-area-unselected').contains(screen.getByTestId('own'))).toBe(true);
  rerender(row(true));
  expect(screen.getByTestId('free_event-touchable-area-selected')).toBeTruthy();
});
