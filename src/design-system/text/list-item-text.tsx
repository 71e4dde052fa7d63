/*
 * Draws one item of a list as a row: a bullet or a number, then the text, then, with `readOrder`,
 * a label that tells screen readers the position. The glyph and the text start from the same
 * `textStyle`, which the caller has already chosen, so they match unless `bulletStyle` or `style`
 * changes one of them.
 */
import type { ReactNode } from 'react';
import { Text as PlatformText, type StyleProp, StyleSheet, type TextProps, type TextStyle, View } from 'react-native';
import { AccessibilityOnly, getDisableAccessibilityProps } from '../accessibility';
import { wholeNumbersIn } from './whole-numbers';

export const BULLET = '•';

export type ListItemProps = {
  bulleted?: boolean;
  /** Style of the bullet or the number. */
  bulletStyle?: StyleProp<TextStyle>;
  /** Whether screen readers also read out the item's position in the list. */
  readOrder?: boolean;
  /**
   * Printed as given, so callers count from 1: an index of 3 gives "3." and "item 3 of 5". Needed
   * with `numbered` and with `readOrder`.
   */
  index?: number;
  totalNumber?: number;
};

type Props = Omit<ListItemProps, 'bulleted'> & {
  numbered: boolean;
  textStyle: Readonly<TextStyle>;
  textProps: TextProps;
  style?: StyleProp<TextStyle>;
  children?: ReactNode;
};

/** A text with a bullet or a number before it. */
export function ListItemText(props: Props) {
  const { numbered, textStyle, textProps, style, children, bulletStyle, readOrder, index, totalNumber } = props;
  // The glyph is hidden from assistive technology, which gets the position from the label instead.
  // `styles.text` comes last, so that no caller's style can replace the `flex: 1` that fills the
  // rest of the row.
  return (
    <View accessible style={styles.row}>
      <PlatformText
        {...getDisableAccessibilityProps()}
        allowFontScaling={false}
        style={[textStyle, styles.glyph, numbered && styles.number, bulletStyle]}
      >
        {numbered ? `${index}.` : BULLET}
      </PlatformText>
      <PlatformText allowFontScaling={false} {...textProps} style={[textStyle, style, styles.text]}>
        {wholeNumbersIn(children)}
      </PlatformText>
      {readOrder && <AccessibilityOnly readLast accessibilityLabel={`item ${index} of ${totalNumber}`} />}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', width: '100%' },
  glyph: { marginLeft: 8, marginRight: 16 },
  number: { width: 45 },
  text: { flex: 1 },
});
