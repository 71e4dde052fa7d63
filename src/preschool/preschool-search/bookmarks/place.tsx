import { type StyleProp, StyleSheet, View, type ViewStyle } from 'react-native';
import { Text, Theme, ThemeSelector } from '@/design-system';

interface PlaceProps {
  name: string;
  address: string;
  style?: StyleProp<ViewStyle>;
  disabled?: boolean;
  theme?: Theme;
  /** Prefix for the test ids of the two texts. */
  testID?: string;
}

/** A centre's name, with its address below. */
export function Place(props: PlaceProps) {
  const { name, address, style, disabled = false, theme = Theme.THEME_1, testID = 'place' } = props;
  const { TextColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={style}>
      <Text.H4
        theme={theme}
        weight="bold"
        testID={`${testID}-name`}
        style={[styles.capitals, disabled && { color: TextColors.Disabled }]}
      >
        {name}
      </Text.H4>
      <Text.H5
        theme={theme}
        testID={`${testID}-address`}
        style={[styles.capitals, styles.address, { color: disabled ? TextColors.Disabled : TextColors.Secondary }]}
      >
        {address}
      </Text.H5>
    </View>
  );
}

const styles = StyleSheet.create({
  capitals: { textTransform: 'uppercase' },
  address: { marginTop: 4 },
});
