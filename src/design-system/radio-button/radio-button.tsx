import { useState } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { touchArea } from '@/platform/ui/touch-area';
import { pressBySpace } from '../press-by-key';
import { type Theme, ThemeSelector } from '../theme';

type RadioButtonProps = {
  identifier: string;
  selected?: boolean;
  onPress: (identifier: string, newSelected: boolean) => void;
  testID?: string;
  /** Id of the element with the button's label, for browsers. */
  labelledBy?: string;
  /** The label itself, for phones. They ignore `labelledBy`. */
  label?: string;
  /** Read on the first render only. */
  theme?: Theme;
};

export function RadioButton({ identifier, selected = false, onPress, testID = '', ...props }: RadioButtonProps) {
  const [theme] = useState(props.theme);
  const { RadioButton: colors } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  const handlePress = () => onPress(identifier, !selected);
  return (
    <TouchableOpacity
      accessibilityRole="radio"
      aria-checked={selected}
      aria-labelledby={props.labelledBy}
      accessibilityLabel={props.label}
      {...touchArea(6)}
      {...testPropsWithTestIdByOS(`${testID}-${selected ? 'selected' : 'unselected'}`, true)}
      {...pressBySpace(handlePress)}
      onPress={handlePress}
      style={styles.box}
    >
      <View style={[styles.ring, { borderColor: colors.Border }]}>
        <View style={[styles.dot, selected && { backgroundColor: colors.Background }]} />
      </View>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { width: 32, height: 32, alignItems: 'center', justifyContent: 'center' },
  ring: { width: 24, height: 24, borderWidth: 2, borderRadius: 12, padding: 4 },
  dot: { flex: 1, borderRadius: 6 },
});
