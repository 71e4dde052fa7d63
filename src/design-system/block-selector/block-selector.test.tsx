import { fireEvent, render, screen } from '@testing-library/react';
import { createRef } from 'react';
import type { View } from 'react-native';
import { expect, it, vi } from 'vitest';
import { fittingSize } from '../text/whole-words';
import { ThemeSelector } from '../theme';
import { BlockSelector } from './block-selector';
import { BlockSelectorDisabledType, colorsOfState } from './block-selector-state';
import { DropdownBlockSelector } from './dropdown-block-selector';
import { IconBlockSelector } from './icon-block-selector';
import { SelectableIconBlockSelector } from './selectable-icon-block-selector';
import { YesNoSelector } from './yes-no-selector';

const { ComponentColors } = ThemeSelector.getThemeStyle();
const { Primary, Active, Disabled } = ComponentColors.Selector;

it.each([
  [{ selected: false }, Primary, [true]],
  [{ selected: true, disabled: null }, Active, [false]],
  [{ selected: true, disabled: BlockSelectorDisabledType.clickable }, Disabled, [false]],
  [{ selected: false, disabled: BlockSelectorDisabledType.notClickable }, Disabled, undefined],
])('a block with %o has the right colours, tick and reaction to a tap', (state, colors, reported) => {
  const onPress = vi.fn();
  render(<BlockSelector title="Married" onPress={onPress} {...state} />);
  expect(colorsOfState(state, ComponentColors)).toBe(colors);
  fireEvent.click(screen.getByText('Married'));
  expect(onPress.mock.calls[0]).toEqual(reported);
  expect(screen.queryAllByTestId('selectionIcon')).toHaveLength(state.selected ? 1 : 0);
});

it('shows no second line for an empty text, and no tick without `showIcon`', () => {
  render(<BlockSelector title="தமிழ்" secondaryTitle="" selected showIcon={false} onPress={vi.fn()} />);
  expect(screen.queryByTestId('secondaryTitle')).toBeNull();
  expect(screen.queryByTestId('selectionIcon')).toBeNull();
});

it('shows another picture if a block is selected, or none if that is missing', () => {
  const block = (selected: boolean) => (
    <SelectableIconBlockSelector
      title="Arts"
      unselectedImageSource={{ uri: 'arts.png' }}
      {...{ selected }}
      onPress={vi.fn()}
    />
  );
  const { rerender } = render(block(false));
  expect(screen.getByTestId('BlockSelector-unselected').contains(screen.getByTestId('iconImage'))).toBe(true);
  rerender(block(true));
  expect(screen.getByRole('button', { name: 'Arts' })).toBe(screen.getByTestId('BlockSelector-selected'));
  expect(screen.queryByTestId('iconImage') ?? screen.queryByTestId('selectedIconImage')).toBeNull();
});

it('ignores a tap on a disabled tile', () => {
  const onPress = vi.fn();
  render(<IconBlockSelector title="Newborn" disabled onPress={onPress} />);
  fireEvent.click(screen.getByText('Newborn'));
  expect(onPress).not.toHaveBeenCalled();
});

it("shows a dropdown's selected option or its placeholder, and passes its touchable to `ref`", () => {
  const ref = createRef<View>();
  const { rerender } = render(<DropdownBlockSelector ref={ref} testID="order" value="" />);
  const title = () => screen.getByTestId('selectorTitle');
  expect(title().textContent).toBe('Select');
  expect(ref.current).toBe(screen.getByTestId('order'));
  rerender(<DropdownBlockSelector value={null} placeholder="Birth order" />);
  expect(title().textContent).toBe('Birth order');
  rerender(<DropdownBlockSelector value="2nd" placeholder="Birth order" />);
  expect([title().textContent, title().getAttribute('aria-label')]).toEqual(['2nd', '2nd selected']);
});

it('reports "yes" or "no", together with the id if there is one', () => {
  const onPress = vi.fn();
  const { rerender } = render(<YesNoSelector testID="working" value="yes" onPress={onPress} />);
  fireEvent.click(screen.getByTestId('workingYesSelected'));
  expect(onPress.mock.lastCall).toEqual(['yes']);
  rerender(<YesNoSelector testID="working" value="maybe" id="q1" onPress={onPress} />);
  fireEvent.click(screen.getByTestId('workingNo'));
  expect(onPress.mock.lastCall).toEqual(['no', 'q1']);
  expect(screen.getByTestId('workingYes')).toBeTruthy();
});

it.each([
  ['Immunisation records', 200, 16],
  ['Immunisation records', 96, 13],
  ['Immunisation records', 20, 11],
  ['疫苗接种记录和预约', 60, 16],
  ['', 60, 16],
])('fits "%s" into a width of %d with the font size %d', (text, width, size) => {
  expect(Math.round(fittingSize(text, 16, width))).toBe(size);
});
