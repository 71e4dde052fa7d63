import { render, screen } from '@testing-library/react';
import { Animated, Text } from 'react-native';
import { afterEach, expect, it, vi } from 'vitest';
import { setOs } from '../device';
import { BottomSheet } from './bottom-sheet';

afterEach(() => {
  vi.restoreAllMocks();
  setOs('android');
});

it('ignores taps while it closes', () => {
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

const drawn = vi.fn();
const Drawn = () => drawn();

it('on iOS, never opens if it was closed while it waited for another sheet', async () => {
  setOs('ios');
  const onHide = vi.fn();
  const sheets = (isFirstVisible: boolean, isSecondVisible: boolean) => (
    <>
      <BottomSheet isVisible={isFirstVisible} animationDuration={0} onHide={onHide} />
      <BottomSheet isVisible={isSecondVisible} animationDuration={0}>
        <Drawn />
      </BottomSheet>
    </>
  );
  const { rerender } = render(sheets(true, false));
  rerender(sheets(true, true));
  rerender(sheets(true, false));
  rerender(sheets(false, false));
  await vi.waitFor(() => expect(onHide).toHaveBeenCalledOnce());
  expect(drawn).not.toHaveBeenCalled();
});
