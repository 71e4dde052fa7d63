import { createElement } from 'react';
import type { TextProps } from 'react-native';

// Turns font scaling off for all texts, even for those of libraries: the system's font size must never change them.
// React has no `defaultProps` for function components any more, so this file replaces React Native's `Text`.
const toolkit: typeof import('react-native') = require('react-native');
const PlatformText = toolkit.Text;

function UnscaledText(props: TextProps) {
  return createElement(PlatformText, { allowFontScaling: false, ...props });
}

Object.defineProperty(toolkit, 'Text', { configurable: true, enumerable: true, get: () => UnscaledText });
