import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { EventsKeys } from '@/i18n/translation-keys';

interface CustomDropdownItemProps {
  value?: { language: string; formattedTime?: string };
  onPress?: () => void;
  /** The option's key. */
  id?: string;
  accessible?: boolean;
  accessibilityLabel?: string;
  testID?: string;
  theme?: Theme;
}

/** A row of the dropdown that adds a session to the calendar. */
export function CustomDropdownItem(props: CustomDropdownItemProps) {
  const { value, onPress, accessible, accessibilityLabel, testID, theme = Theme.THEME_1 } = props;
  const { Text: color, Border } = ThemeSelector.getThemeStyle(theme).ComponentColors.Dropdown.Options;
  return (
    <TouchableOpacity
      accessibilityRole="button"
      accessible={accessible}
      accessibilityLabel={accessibilityLabel}
      testID={testID}
      onPress={onPress}
      style={[styles.row, { borderBottomColor: Border }]}
    >
      <View style={styles.texts}>
        <Text.H4 theme={theme} style={{ color }}>
          {value?.language}
        </Text.H4>
        {!!value?.formattedTime && (
          <Text.H4 theme={theme} weight="regular" style={{ color }}>
            {value.formattedTime}
          </Text.H4>
        )}
      </View>
      <Text.Hyperlink theme={theme}>{useTranslation(EventsKeys.labelAdd)}</Text.Hyperlink>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingVertical: 14,
    paddingHorizontal: 20,
    borderBottomWidth: 1,
  },
  texts: { flex: 1, marginRight: 16 },
});
