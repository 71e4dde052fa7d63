import { createElement, type Ref, useContext } from 'react';
import type { TextProps, View } from 'react-native';
import { splitStyle } from './split-style';

// Replaces React Native's `Text` on phones, in the app and in its libraries. React has no `defaultProps` for function
// components any more.
const toolkit: typeof import('react-native') = require('react-native');
const { Text: PlatformText, TouchableOpacity, unstable_TextAncestorContext: InText } = toolkit;

/** Whether the text is only an icon of an icon font. Screen readers would stop there, but say nothing. */
const isIcon = (children: unknown) =>
  /^[\uE000-\uF8FF\u{F0000}-\u{FFFFD}]$/u.test([children].flat().filter(Boolean).join(''));

function PhoneText({ onPress, ...props }: TextProps & { ref?: Ref<View> }) {
  const isInText = useContext(InText);
  // The system's font size must never change a text.
  const unscaled = { allowFontScaling: false, ...props };
  if (!onPress || isInText) {
    const isSilent = !props.accessibilityLabel && isIcon(props.children);
    return createElement(PlatformText, { ...unscaled, onPress, ...(isSilent && { 'aria-hidden': true }) });
  }
  // Assistive technology presses touchables better than texts. VoiceOver would tap where the text was before the page
  // scrolled, and on Android, texts don't react to keyboards and switches.
  const { ref, testID, accessibilityRole = 'link', accessibilityLabel, style, ...text } = unscaled;
  const { box, letters } = splitStyle(style);
  return createElement(
    TouchableOpacity,
    { ref, testID, accessibilityRole, accessibilityLabel, onPress, style: box },
    createElement(PlatformText, { ...text, style: letters }),
  );
}

Object.defineProperty(toolkit, 'Text', { configurable: true, enumerable: true, get: () => PhoneText });
