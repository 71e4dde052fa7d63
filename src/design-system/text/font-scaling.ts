import { createElement, useContext } from 'react';
import type { TextProps } from 'react-native';
import { splitStyle } from './split-style';

// Every text of the app and its libraries, as phones draw it. React has no `defaultProps` for function components any
// more, so this file replaces React Native's `Text`.
const toolkit: typeof import('react-native') = require('react-native');
const { Text: PlatformText, View, Platform, unstable_TextAncestorContext: InText } = toolkit;

/** Whether it is a letter of an icon font alone. Screen readers would stop at it without a word. */
function isSign(children: unknown): boolean {
  const [first, ...more] = [children].flat();
  return typeof first === 'string' && /^[\uE000-\uF8FF\uDB80-\uDBFF]/.test(first) && !more.some(Boolean);
}

function PhoneText(props: TextProps) {
  const isInText = useContext(InText);
  // The system's font size must never change a text.
  const unscaled = { allowFontScaling: false, ...props };
  if (!props.onPress) {
    const isSilent = !props.accessibilityLabel && isSign(props.children);
    return createElement(PlatformText, isSilent ? { ...unscaled, 'aria-hidden': true } : unscaled);
  }
  if (isInText || Platform.OS !== 'ios' || props.accessible === false) return createElement(PlatformText, unscaled);
  // VoiceOver presses a text where it stood when it was first read, and misses it once the page has scrolled. A view it
  // presses where it is.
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
