import type { ReactNode } from 'react';
import { type ColorValue, type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text } from '../text';
import { shrinkingText } from '../text/shrinking-text';
import { type Theme, ThemeSelector } from '../theme';

type PillProps = {
  label: string;
  /** Whether a dot is shown before the label. */
  showIndicator?: boolean;
  indicatorColor?: ColorValue;
  style?: StyleProp<ViewStyle>;
  labelStyle?: StyleProp<TextStyle>;
  /** Shown in place of dot and label. */
  children?: ReactNode;
  testID?: string;
  theme?: Theme;
};

/** A small rounded tag. */
export function Pill(props: PillProps) {
  const { label, showIndicator = true, indicatorColor, style, labelStyle, children, testID = 'pill', theme } = props;
  const { Pill: colors } = ThemeSelector.getThemeStyle(theme).ComponentColors;
  return (
    <View
      testID={testID}
      style={[styles.pill, { backgroundColor: colors.Background, borderColor: colors.Border }, style]}
    >
      {children ?? (
        <>
          {showIndicator && <View style={[styles.dot, { backgroundColor: indicatorColor }]} />}
          <Text.H5 theme={theme} weight="regular" style={[styles.label, labelStyle]}>
            {label}
          </Text.H5>
        </>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  pill: {
    maxWidth: '100%',
    flexDirection: 'row',
    alignItems: 'center',
    borderRadius: 24,
    borderWidth: 1,
    paddingHorizontal: 12,
    paddingVertical: 4,
  },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 4 },
  label: { ...shrinkingText, marginBottom: 2 },
});
