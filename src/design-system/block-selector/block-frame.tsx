import { type StyleProp, StyleSheet, TouchableOpacity, type TouchableOpacityProps, type ViewStyle } from 'react-native';
import { scale, type Theme, ThemeSelector } from '../theme';
import { BlockSelectorDisabledType, type BlockState, chosen, colorsOfState } from './block-selector-state';

export type BlockFrameProps = Omit<TouchableOpacityProps, 'onPress' | 'disabled' | 'style'> &
  BlockState & {
    /** Called with the opposite of `selected`. */
    onPress: (newSelected: boolean) => void;
    style?: StyleProp<ViewStyle>;
    theme?: Theme;
  };

/** The touchable frame of `BlockSelector` and `SelectableIconBlockSelector`. */
export function BlockFrame({ selected, disabled, onPress, style, theme, ...touchableProps }: BlockFrameProps) {
  const colors = colorsOfState({ selected, disabled }, ThemeSelector.getThemeStyle(theme).ComponentColors);
  // The height is only a minimum, so that long titles fit.
  const { height: minHeight = scale(72) } = StyleSheet.flatten(style) ?? {};
  const isDead = disabled === BlockSelectorDisabledType.notClickable;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      {...chosen(selected)}
      {...touchableProps}
      activeOpacity={isDead ? 1 : 0.2}
      disabled={isDead}
      onPress={() => onPress(!selected)}
      style={[styles.block, { backgroundColor: colors.Background, borderColor: colors.Border, minHeight }, style]}
    />
  );
}

const styles = StyleSheet.create({
  block: {
    flexGrow: 1,
    flexDirection: 'row',
    alignItems: 'center',
    borderWidth: 1,
    borderRadius: 4,
    paddingHorizontal: scale(12),
    paddingVertical: 8,
  },
});
