import { type ComponentRef, type RefObject, useEffect, useRef } from 'react';
import type { View } from 'react-native';
import { isScreenReaderEnabled, setAccessibilityFocus } from '@/platform/accessibility';

type FocusTarget = ComponentRef<typeof View> | null;

/** Moves the focus of a screen reader to a view. The delay lets a modal above the view close first. */
export function useDelayedFocus() {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  return (target: RefObject<FocusTarget>, delay: number): void => {
    clearTimeout(timer.current);
    timer.current = setTimeout(async () => {
      if (await isScreenReaderEnabled()) setAccessibilityFocus(target.current);
    }, delay);
  };
}
