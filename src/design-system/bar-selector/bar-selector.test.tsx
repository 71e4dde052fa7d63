import { fireEvent, render, screen } from '@testing-library/react';
import { expect, it, vi } from 'vitest';
import { BarSelector } from './bar-selector';
import { BarSelectorGroup } from './bar-selector-group';
import { ContentBarSelector } from './content-bar-selector';

const bordersOf = (testID: string) => {
  const { borderTopWidth, borderBottomWidth } = getComputedStyle(screen.getByTestId(testID));
  return [borderTopWidth, borderBottomWidth].map(Number.parseFloat);
};

it('has a top border only in the first row of a group, and no borders at all if they are off', () => {
  render(
    <>
      <BarSelectorGroup
        attributes={[{ testID: 'a' }, { testID: 'b' }, { testID: 'c', borders: false, isFirstElement: true }]}
      />
      <ContentBarSelector testID="content" />
    </>,
  );
  expect(['a', 'b', 'c', 'content'].map(bordersOf)).toEqual([
    [1, 1],
    [0, 1],
    [0, 0],
    [0, 1],
  ]);
});

it.each([
  [-1, null],
  [0, null],
  [1, '1'],
  [120, '120'],
])('shows a count of %d as %s', (badgeCount, shown) => {
  render(<BarSelector title="Messages" badgeCount={badgeCount} badgeName="count" />);
  expect(screen.queryByTestId('count')?.textContent ?? null).toBe(shown);
});

it('calls `onPress` on a tap, unless it is disabled', () => {
  const onPress = vi.fn();
  const row = (disabled: boolean) => (
    <BarSelector title="Account" warningMessage="" disabled={disabled} onPress={onPress} />
  );
  const { rerender } = render(row(true));
  expect(screen.queryByTestId('warningMessage')).toBeNull();
  fireEvent.click(screen.getByText('Account'));
  expect(onPress).not.toHaveBeenCalled();
  rerender(row(false));
  fireEvent.click(screen.getByText('Account'));
  expect(onPress).toHaveBeenCalledOnce();
});

it('opens a link on the enter key', () => {
  const onPress = vi.fn();
  render(<BarSelector title="Help" accessibilityRole="link" onPress={onPress} />);
  const link = screen.getByRole('link', { name: /Help/ });
  fireEvent.keyDown(link, { key: 'Enter' });
  fireEvent.keyUp(link, { key: 'Enter' });
  expect(onPress).toHaveBeenCalledOnce();
});
