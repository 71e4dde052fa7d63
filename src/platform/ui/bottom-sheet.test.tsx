import { render, screen } from '@testing-library/react';
import { Animated, Text } from 'react-native';
import { expect, it, vi } from 'vitest';
import { BottomSheet } from './bottom-sheet';

it('takes no second answer while it slides away', () => {
  const slide = { start: () => {}, stop: () => {}, reset: () => {} };
  vi.spyOn(Animated, 'timing').mockReturnValue(slide);
  const sheet = (isVisible: boolean) => (
    <BottomSheet isVisible={isVisible}>
      <Text>Choice</Text>
    </BottomSheet>
  );
  const takesTaps = () => {
    let element: Element | null = screen.getByText('Choice');
    while (element && getComputedStyle(element).pointerEvents !== 'none') element = element.parentElement;
    return element === null;
  };
  const { rerender } = render(sheet(true));
  expect(takesTaps()).toBe(true);
  rerender(sheet(false));
  expect(takesTaps()).toBe(false);
});
