import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it } from 'vitest';
import { DropdownBlockSelector } from '../block-selector';
import { Dropdown, type DropdownProps } from './dropdown';
import { DropdownSelector } from './dropdown-selector';

type Level = { id: number; name: string };
const levels: Level[] = [
  { id: 1, name: 'Infant care' },
  { id: 2, name: 'Playgroup' },
  { id: 3, name: 'Nursery' },
];

function draw(props: Partial<DropdownProps<Level>> = {}) {
  const calls: [string, Level | null | undefined][] = [];
  const dropdown = (more: Partial<DropdownProps<Level>>) => (
    <Dropdown
      data={levels}
      keyExtractor={({ id }) => id}
      valueExtractor={({ name }) => name}
      updateValue={(item) => calls.push(['update', item])}
      validate={(item) => calls.push(['validate', item])}
      testID="level"
      {...more}
    />
  );
  const view = render(dropdown(props));
  return { calls, redraw: (more: Partial<DropdownProps<Level>>) => view.rerender(dropdown(more)) };
}
const selector = () => screen.getByTestId('levelSelector');

it('validates and reports the selected option, and shows it once the caller passes it back', () => {
  const { calls, redraw } = draw({ selected: null });
  expect(screen.getByTestId('placeholderLabel').textContent).toBe('SELECT');
  fireEvent.click(selector());
  expect(selector().getAttribute('aria-expanded')).toBe('true');
  fireEvent.click(screen.getByLabelText('Playgroup, item 2 of 3'));
  expect(calls).toEqual([
    ['validate', levels[1]],
    ['update', levels[1]],
  ]);
  expect(selector().getAttribute('aria-expanded')).toBe('false');
  expect(screen.getByTestId('placeholderLabel')).toBeTruthy();
  redraw({ selected: levels[1] });
  expect(screen.getByTestId('textLabel').textContent).toBe('PLAYGROUP');
  redraw({ selected: levels[1], optionCase: 'capitalize' });
  expect(screen.getByTestId('textLabel').textContent).toBe('Playgroup');
});

it('validates the current option if it is closed without a new one', () => {
  const { calls } = draw({ selected: levels[0] });
  fireEvent.click(selector());
  fireEvent.click(screen.getByLabelText('3 items'));
  expect(calls).toEqual([['validate', levels[0]]]);
});

it.each([
  ['the standard field', {}],
  ['a field in the style of a block', { selectorUI: <DropdownBlockSelector /> }],
])('opens on the space bar with %s', (_, props) => {
  draw(props);
  fireEvent.keyDown(screen.getByRole('combobox'), { key: ' ' });
  expect(screen.getByLabelText('3 items')).toBeTruthy();
});

it('ignores a tap while it is disabled, and stays closed when it is enabled', () => {
  const { redraw } = draw({ disabled: true });
  fireEvent.click(selector());
  redraw({ disabled: false });
  expect(screen.queryByLabelText('3 items')).toBeNull();
  expect(selector().getAttribute('aria-expanded')).toBe('false');
});

const Row = ({ value, onPress }: { value?: Level; onPress?: () => void }) => (
  <button type="button" onClick={onPress}>{`${value?.id}: ${value?.name}`}</button>
);

it("renders the caller's own field and rows", () => {
  const { calls } = draw({
    selected: levels[2],
    selectorUI: <DropdownSelector label="Own" onPress={() => {}} />,
    selectionListUI: <Row />,
  });
  expect(screen.getByText('Own')).toBeTruthy();
  fireEvent.click(selector());
  fireEvent.click(screen.getByText('1: Infant care'));
  expect(calls.at(-1)).toEqual(['update', levels[0]]);
});
