import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useFlag } from '@/base/hooks';
import { navigateToRoute } from '@/base/root-routes';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { InboxTypeFilter, InboxTypeFilters } from '../inbox-rules';

interface Props {
  title: string;
  theme?: Theme;
}

/** A button for each category. */
export function InboxFilterSection({ title, theme }: Props) {
  const { ViewColors, ComponentColors, TextColors } = ThemeSelector.getThemeStyle(theme);
  const areNoticesEnabled = useFlag('ENABLE_ESTATE_NOTICES');
  const categories = InboxTypeFilters.filter((key) => key !== 'ESTATE_NOTICES' || areNoticesEnabled);
  return (
    <View
      {...testPropsWithTestIdByOS('inbox-filter-section')}
      style={[
        styles.section,
        {
          backgroundColor: ViewColors.Page.Secondary.Background,
          borderBottomColor: ComponentColors.Card.Primary.Border,
        },
      ]}
    >
      <Text.H5 theme={theme} style={{ color: TextColors.Secondary }}>
        {title}
      </Text.H5>
      <View style={styles.buttons}>
        {categories.map((key) => {
          const type = InboxTypeFilter[key];
          return (
            <FilterButton
              key={key}
              theme={theme}
              text={type}
              testID={`inbox-filter-button-${type}`}
              onPress={() => navigateToRoute('inboxFilteredPage', { type })}
            />
          );
        })}
      </View>
    </View>
  );
}

interface FilterButtonProps {
  text: string;
  onPress: () => void;
  testID: string;
  theme?: Theme;
}

export function FilterButton({ text, onPress, testID, theme = Theme.THEME_1 }: FilterButtonProps) {
  const { ViewColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <TouchableOpacity
      accessibilityRole="button"
      testID={testID}
      onPress={onPress}
      style={[
        styles.button,
        { backgroundColor: ViewColors.Page.Primary.Background, borderColor: ComponentColors.Card.Primary.Border },
      ]}
    >
      <Text.H5 theme={theme}>{text}</Text.H5>
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({
  section: { paddingHorizontal: 20, paddingVertical: 16, borderBottomWidth: 1 },
  buttons: { flexDirection: 'row', flexWrap: 'wrap', gap: 8, marginTop: 8 },
  button: { borderWidth: 1, borderRadius: 4, paddingHorizontal: 12, paddingVertical: 10 },
});
