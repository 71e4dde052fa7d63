import type { ReactNode } from 'react';
import { StyleSheet, TouchableOpacity } from 'react-native';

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
  <TouchableOpacity
    accessibilityRole="button"
    accessibilityLabel={accessibilityLabel}
    activeOpacity={0.9}
    style={[styles.button, { backgroundColor, width }]}
    {...rest}
  />
);

const styles = StyleSheet.create({
  button: { height: '100%', alignSelf: 'flex-end', alignItems: 'center', justifyContent: 'center' },
});
