import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity, type ViewStyle } from 'react-native';
import { useDebouncedOnPress } from '../buttons/use-debounced-on-press';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';

type CardButtonProps = {
  title?: string;
  onPress?: () => unknown;
  /** In milliseconds. With 0, no press is ignored. */
  debounceInterval?: number;
  style?: StyleProp<ViewStyle>;
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
  /** Screen readers read it in place of the title. Default: "Button". */
  accessibilityLabel?: string;
  accessible?: boolean;
  theme?: Theme;
};

export function CardButton(props: CardButtonProps) {
  const { title, onPress, debounceInterval, style, textStyle, testID = 'Button', accessible = true, theme } = props;
  const { accessibilityLabel = 'Button' } = props;
  const press = useDebouncedOnPress(onPress, debounceInterval);
  const { Card, Button } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessibilityLabel={accessibilityLabel}
      accessible={accessible}
      testID={testID}
      onPress={press}
      style={[styles.box, { borderColor: Card.Primary.Border }, style]}
    >
      <Text.H4 theme={theme} style={[styles.title, { color: Button.Secondary.Text }, textStyle]}>
        {title}
      </Text.H4>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  box: { padding: 12, marginTop: 16, borderWidth: 1, borderRadius: 4 },
  title: { textAlign: 'center' },
});
