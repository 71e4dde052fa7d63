import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

export const isScreenReaderEnabled = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

/** Phones' screen readers find out by themselves. */
export function setPageLanguage(_code: string): void {}

/** Moves the screen reader to the view; nothing happens while there is none. */
export function setAccessibilityFocus(view: ComponentRef<typeof View> | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
