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
  // No default of true: on Android, the text would be read separately, and the card that contains it would have no label.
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

/** Props for a visible label whose control has the same accessibility label. Phones then read it only once. */
export const readWithControl = { accessible: false, importantForAccessibility: 'no' } as const;

const styles = StyleSheet.create({
  // Screen readers skip elements without a size or with zero opacity, so only the text colour is transparent.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
  // Screen readers follow the positions on the screen, so the corner decides the order.
  first: { top: 0, left: 0 },
  last: { bottom: 0, right: 0 },
});
