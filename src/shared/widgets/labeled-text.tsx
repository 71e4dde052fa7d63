import { memo } from 'react';
import { type StyleProp, View, type ViewStyle } from 'react-native';
import { Text, Theme, ThemeSelector } from '@/design-system';

interface LabeledTextProps {
  label: string;
  /** Without a text, a dash is shown in the error colour. */
  text?: string | null;
  toUpperCase?: boolean;
  viewStyle?: StyleProp<ViewStyle>;
  testID?: string;
  accessibilityLabel?: string;
  theme?: Theme;
}

export const LabeledText = memo(function LabeledText(props: LabeledTextProps) {
  const { label, text, toUpperCase = true, viewStyle, testID, accessibilityLabel, theme = Theme.THEME_1 } = props;
  const { Primary, Secondary, Validation } = ThemeSelector.getThemeStyle(theme).TextColors;
  return (
    <View style={viewStyle} testID={testID} accessibilityLabel={accessibilityLabel}>
      <Text.H5 theme={theme} style={{ color: text ? Secondary : Validation.Error }}>
        {label}
      </Text.H5>
      <Text.Body theme={theme} weight="semi-bold" style={{ color: text ? Primary : Validation.Error }}>
        {(toUpperCase ? text?.toUpperCase() : text) || '—'}
      </Text.Body>
    </View>
  );
});
