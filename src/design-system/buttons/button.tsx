import type { ReactNode } from 'react';
import {
  type FlexStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  type TouchableOpacityProps,
} from 'react-native';
import { touchArea } from '@/platform/ui/touch-area';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import type { Theme } from '../theme';
import { type ButtonDesign, type ButtonIconStyle, type ButtonSize, buttonLook } from './button-look';
import { useDebouncedOnPress } from './use-debounced-on-press';

export type ButtonProps = Omit<TouchableOpacityProps, 'onPress' | 'children' | 'disabled'> & {
  title?: string;
  onPress?: () => unknown;
  /** In milliseconds. With 0, no press is ignored. */
  debounceInterval?: number;
  disabled?: boolean;
  size?: ButtonSize;
  design?: ButtonDesign;
  /** Has to apply the given `style` to the icon. */
  iconLeft?: (icon: { style: ButtonIconStyle }) => ReactNode;
  iconRight?: (icon: { style: ButtonIconStyle }) => ReactNode;
  iconFlex?: FlexStyle['justifyContent'];
  titleAlign?: TextStyle['textAlign'];
  titleTextStyle?: StyleProp<TextStyle>;
  theme?: Theme;
};

export function Button({
  title,
  onPress,
  debounceInterval,
  disabled = false,
  size = 'default',
  design = 'default',
  iconLeft,
  iconRight,
  iconFlex = 'center',
  titleAlign = 'center',
  style,
  titleTextStyle,
  theme,
  testID = 'Button',
  ...touchableProps
}: ButtonProps) {
  const press = useDebouncedOnPress(onPress, debounceInterval);
  const look = buttonLook({ size, design, disabled, iconFlex, theme });
  const Title = size === 'small' ? Text.H5 : Text.H4;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      activeOpacity={disabled ? 1 : 0.2}
      {...(size === 'small' && touchArea(SMALL_HIT_SLOP))}
      {...touchableProps}
      testID={testID}
      disabled={disabled}
      onPress={press}
      style={[styles.row, look.box, { justifyContent: iconFlex }, style]}
    >
      {iconLeft?.({ style: look.leftIcon })}
      <Title theme={theme} style={[styles.title, { color: look.titleColor, textAlign: titleAlign }, titleTextStyle]}>
        {title}
      </Title>
      {iconRight?.({ style: look.rightIcon })}
    </TouchableOpacity>
  );
}

// Extends the touch area of a small button to a comfortable height.
const SMALL_HIT_SLOP = { top: 6, bottom: 6 };

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center' },
  title: shrinkingText,
});
