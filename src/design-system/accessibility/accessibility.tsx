import { StyleSheet, Text, type TextProps } from 'react-native';

type AccessibilityOnlyProps = Pick<TextProps, 'accessible' | 'accessibilityRole'> & {
  accessibilityLabel: string;
  /** Read after the other elements of its group. */
  readLast?: boolean;
};

/** Shows nothing and is there for screen readers alone. */
export function AccessibilityOnly({
  accessibilityLabel,
  readLast = false,
  accessible = true,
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

/** Spread onto an element, they hide it and everything in it from screen readers. */
export const getDisableAccessibilityProps = () => ({
  accessible: false,
  accessibilityElementsHidden: true,
  importantForAccessibility: 'no-hide-descendants' as const,
  'aria-hidden': true,
});

const styles = StyleSheet.create({
  // Screen readers pass over what is fully transparent or without a size, so only the letters are transparent.
  unseen: { position: 'absolute', width: 1, height: 1, overflow: 'hidden', color: 'transparent' },
  // They read by place on the screen: the corner decides the order.
  first: { top: 0, left: 0 },
  last: { bottom: 0, right: 0 },
});
