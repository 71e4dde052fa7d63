import { createElement } from 'react';
import type { TextProps } from 'react-native';

// The system's font size never changes the app's type, not even in texts that a library draws. React has no default
// properties for function components any more, so the toolkit hands out a text that brings the setting along.
const toolkit: typeof import('react-native') = require('react-native');
const PlatformText = toolkit.Text;

function UnscaledText(props: TextProps) {
  return createElement(PlatformText, { allowFontScaling: false, ...props });
}

Object.defineProperty(toolkit, 'Text', { configurable: true, enumerable: true, get: () => UnscaledText });
