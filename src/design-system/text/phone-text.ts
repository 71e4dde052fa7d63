import { createElement, useContext } from 'react';
import type { TextProps } from 'react-native';
import { splitStyle } from './split-style';

// Replaces React Native's `Text` on phones, in the app and in its libraries. React has no `defaultProps` for function
// components any more.
const toolkit: typeof import('react-native') = require('react-native');
const { Text: PlatformText, View, Platform, unstable_TextAncestorContext: InText } = toolkit;

/** Whether the text is only an icon of an icon font. Screen readers would stop there, but say nothing. */
function isIcon(children: unknown): boolean {
  const [first, ...more] = [children].flat();
  return typeof first === 'string' && /^[\uE000-\uF8FF\uDB80-\uDBFF]/.test(first) && !more.some(Boolean);
}

function PhoneText(props: TextProps) {
  const isInText = useContext(InText);
  // The system's font size must never change a text.
  const unscaled = { allowFontScaling: false, ...props };
  if (!props.onPress) {
    const isSilent = !props.accessibilityLabel && isIcon(props.children);
    return createElement(PlatformText, isSilent ? { ...unscaled, 'aria-hidden': true } : unscaled);
  }
  if (isInText || Platform.OS !== 'ios' || props.accessible === false) return createElement(PlatformText, unscaled);
  // VoiceOver remembers the position of a text from its first reading. After a scroll, its taps would miss the text. A view
  // around the text is tapped at its current position.
  const { ref, style, accessibilityRole = 'link', ...others } = unscaled as typeof unscaled & { ref?: never };
  const { accessibilityLabel, accessibilityHint, accessibilityState, testID, ...text } = others;
  const { box, letters } = splitStyle(style);
  const spoken = { accessible: true, accessibilityRole, accessibilityLabel, accessibilityHint, accessibilityState };
  return createElement(
    View,
    { ...spoken, ref, testID, style: box },
    createElement(PlatformText, { ...text, accessibilityRole, style: letters }),
  );
}

Object.defineProperty(toolkit, 'Text', { configurable: true, enumerable: true, get: () => PhoneText });
