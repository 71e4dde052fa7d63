import { StyleSheet, TouchableOpacity, type TouchableOpacityProps } from 'react-native';
import { Text } from '../text';
import { type Theme, ThemeSelector } from '../theme';
import { useDebouncedOnPress } from './use-debounced-on-press';

type BlockButtonProps = Omit<TouchableOpacityProps, 'onPress' | 'children' | 'disabled'> & {
  title?: string;
  onPress?: () => unknown;
  /** In milliseconds. With 0, no press is ignored. */
  debounceInterval?: number;
  disabled?: boolean;
  theme?: Theme;
};

/** The main call to action of a page. */
export function BlockButton(props: BlockButtonProps) {
  const { title, onPress, debounceInterval, disabled = false, style, theme, testID, ...touchableProps } = props;
  const press = useDebouncedOnPress(onPress, debounceInterval);
  const { Button } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  const colors = disabled ? Button.Disabled : Button.Primary;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      // Phones say that a press has no effect. Others can see it.
      accessibilityState={{ disabled }}
      {...touchableProps}
      testID={testID || 'Button'}
      // In browsers, a disabled button still receives the touch, so that elements behind it don't.
      onPress={disabled ? ignore : press}
      activeOpacity={disabled ? 1 : 0.2}
      style={[styles.box, { backgroundColor: colors.Background }, style]}
    >
      <Text.H4 theme={theme} style={[styles.title, { color: colors.Text }]}>
        {title}
      </Text.H4>
    </TouchableOpacity>
  );
}

const ignore = () => {};

const styles = StyleSheet.create({
  box: { paddingVertical: 14, paddingHorizontal: 28, borderRadius: 4 },
  title: { textAlign: 'center' },
});
