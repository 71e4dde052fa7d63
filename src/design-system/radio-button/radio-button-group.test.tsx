import { fireEvent, render, screen } from '@testing-library/react';
import { Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { RadioButtonGroup, type RadioButtonGroupProps } from './radio-button-group';

const options = [
  { key: 'first', label: 'Any date' },
  { key: 'second', label: 'இன்று', subLabel: 'Until midnight', subComponent: <Text>10 km</Text> },
];
const group = (props: Partial<RadioButtonGroupProps>) => (
  <RadioButtonGroup testID="dates" options={options} onSelect={vi.fn()} {...props} />
);

it.each([
  ['selects an option on a tap on its row', () => screen.getByText('Any date'), [['first']]],
  [
    'selects an option on a tap on its button',
    () => screen.getByRole('radio', { name: 'Any date' }),
    [['first', true]],
  ],
  [
    'reports a tap on the button of the selected option, too',
    () => screen.getByRole('radio', { checked: true }),
    [['second', false]],
  ],
  ['ignores a tap on the component below an option', () => screen.getByText('10 km'), []],
])('%s', (_name, find, calls) => {
  const onSelect = vi.fn();
  render(group({ selectedKey: 'second', onSelect }));
  fireEvent.click(find());
  expect(onSelect.mock.calls).toEqual(calls);
});

it('ignores taps on the rows if only the buttons are the tap area', () => {
  const onSelect = vi.fn();
  render(group({ tapArea: 'element', onSelect }));
  fireEvent.click(screen.getByText('Any date'));
  expect(onSelect).not.toHaveBeenCalled();
  fireEvent.click(screen.getByRole('radio', { name: 'இன்றுUntil midnight' }));
  expect(onSelect.mock.calls).toEqual([['second', true]]);
});

it('gives rows and buttons test ids with key and state', () => {
  render(group({ selectedKey: 'first' }));
  for (const name of [
    'dates',
    'dates-first-selected',
    'dates-second-unselected',
    'first-touchable-area-selected',
    'second-touchable-area-unselected',
  ]) {
    expect(screen.getAllByTestId(name)).toHaveLength(1);
  }
});
