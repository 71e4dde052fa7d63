import { type StyleProp, StyleSheet, type TextStyle, type ViewStyle } from 'react-native';

const TEXT_MEMBER = /^(color|font|letterSpacing|lineHeight|text|writingDirection|includeFontPadding)/;

/** Splits a style into layout properties, for the box around a text, and all others, for the text itself. */
export function splitStyle(style: StyleProp<TextStyle>): { box: ViewStyle; letters: TextStyle } {
  const all = Object.entries(StyleSheet.flatten(style) ?? {});
  return {
    box: Object.fromEntries(all.filter(([name]) => !TEXT_MEMBER.test(name))),
    letters: Object.fromEntries(all.filter(([name]) => TEXT_MEMBER.test(name))),
  };
}
