import { type StyleProp, StyleSheet, Text, View, type ViewStyle } from 'react-native';
import { type Theme, ThemeSelector } from '../theme';

type BadgeProps = {
  badgeNumber: number;
  /** Test id of the number. */
  badgeName?: string;
  theme?: Theme;
  style?: StyleProp<ViewStyle>;
};

/** The count next to the title of a `BarSelector`. */
export function Badge({ badgeNumber, badgeName = 'badge', theme, style }: BadgeProps) {
  const { ComponentColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const { Background, Text: color } = ComponentColors.Badge;
  return (
    <View style={[styles.circle, { backgroundColor: Background }, style]}>
      <Text
        testID={badgeName}
        allowFontScaling={false}
        numberOfLines={1}
        style={[TextStyles.badge, styles.number, { color }]}
      >
        {badgeNumber}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  circle: {
    width: 18,
    height: 18,
    borderRadius: 11,
    marginLeft: 9,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
  },
  number: { includeFontPadding: false },
});
