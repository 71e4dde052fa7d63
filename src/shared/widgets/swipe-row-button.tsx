import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

export interface SwipeRowButtonProps {
  accessibilityLabel: string;
  backgroundColor: string;
  width: number;
  onPress?: () => void;
  testID?: string;
  children: ReactNode;
}

/** A button that appears when the user swipes a list row aside. It is as high as the row. */
export const SwipeRowButton = ({ accessibilityLabel, backgroundColor, width, ...rest }: SwipeRowButtonProps) => (
  <Pressable
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    // Without this handler, VoiceOver would tap the button's position, which the closed row covers.
    onAccessibilityTap={rest.onPress}
    style={({ pressed }) => [styles.button, { backgroundColor, width, opacity: pressed ? 0.9 : 1 }]}
    {...rest}
  />
);

const styles = StyleSheet.create({
  button: { height: '100%', alignSelf: 'flex-end', alignItems: 'center', justifyContent: 'center' },
});
