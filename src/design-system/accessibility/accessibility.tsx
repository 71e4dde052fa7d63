import { StyleSheet, Text, type TextProps } from 'react-native';

type AccessibilityOnlyProps = Pick<TextProps, 'accessible' | 'accessibilityRole'> & {
  accessibilityLabel: string;
  /** Screen readers read the text last in its group. Default: first. */
  readLast?: boolean;
};

/** An invisible text for screen readers. */
export function AccessibilityOnly({
  accessibilityLabel,
  readLast = false,
  // Not true by itself: on Android the text would be apart from the card that it stands in, and leave that without a name.
  accessible,
  accessibilityRole,
}: AccessibilityOnlyProps) {
  return (
    <Text
      accessible={accessible}
      accessibilityRole={accessibilityRole}
      allowFontScaling={false}
      numberOfLines={1}
      style={[styles.unseen, readLast ? styles.last : styles.first]}
    >
      {accessibilityLabel}
    </Text>
  );
}

/** Props that hide an element and everything in it from screen readers. */
export const getDisableAccessibilityProps = () => ({
  accessible: false,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants' as const,
  'aria-hidden': true,
});

/** Props of a text that names the control beside it, so that the screen readers of phones say it once. */
export const saidByControl = { accessible: false, importantForAccessibility: 'no' } as const;

const styles = StyleSheet.create({
  // Screen readers skip elements without a size or with zero opacity, so only the text colour is transparent.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
  // Screen readers follow the positions on the screen, so the corner decides the order.
  first: { top: 0, left: 0 },
  last: { bottom: 0, right: 0 },
});
