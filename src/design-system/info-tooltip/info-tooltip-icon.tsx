import FontAwesome from '@expo/vector-icons/FontAwesome';
import type { StyleProp, TextStyle } from 'react-native';
import { pressLinkByEnter } from '../press-by-key';
import { type Theme, ThemeSelector } from '../theme';

type InfoTooltipIconProps = {
  theme?: Theme;
  style?: StyleProp<TextStyle>;
  onPress?: () => void;
  accessibilityLabel?: string;
};

/** The letter i in a circle. */
export function InfoTooltipIcon({ theme, style, onPress, accessibilityLabel }: InfoTooltipIconProps) {
  const { IconStyles, IconColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <FontAwesome
      name="info-circle"
      testID="info-icon"
      accessibilityRole={onPress && 'button'}
      accessibilityLabel={accessibilityLabel}
      onPress={onPress}
      {...(onPress && pressLinkByEnter)}
      style={[IconStyles.ComponentIcons, { color: IconColors.Primary }, style]}
    />
  );
}
