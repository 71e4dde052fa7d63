import type { ComponentRef } from 'react';
import { AccessibilityInfo, type View } from 'react-native';

export const isScreenReaderEnabled = (): Promise<boolean> => AccessibilityInfo.isScreenReaderEnabled();

export const announce = (text: string): void => AccessibilityInfo.announceForAccessibility(text);

/** Announces a text that has just appeared, without interrupting the screen reader. */
export const announceOnPhones = (text: string): void =>
  AccessibilityInfo.announceForAccessibilityWithOptions(text, { queue: true });

/** No-op: the screen readers of phones detect the language by themselves. */
export function setPageLanguage(_code: string): void {}

/** Moves the screen reader's focus to the view. Does nothing for null. */
export function setAccessibilityFocus(view: ComponentRef<typeof View> | null): void {
  if (view) AccessibilityInfo.sendAccessibilityEvent(view, 'focus');
}
