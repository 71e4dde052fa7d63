import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';

interface TabBarProps<Title extends string> {
  theme?: Theme;
  tabTitles: readonly Title[];
  activeTab: Title;
  /** Below the active tab; the app's own colour, if not given. */
  activeLineColor?: string;
  onSelect: (title: Title) => void;
}

/** The ways to search, of which one is in view. */
export function TabBar<Title extends string>(props: TabBarProps<Title>) {
  const { theme, tabTitles, activeTab, onSelect } = props;
  const { TextColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  const { Active, Secondary } = ComponentColors.Tab;
  const { activeLineColor = Active.Border } = props;
  return (
    <View testID="tabBar" accessibilityRole="tablist" style={styles.bar}>
      {tabTitles.map((title) => {
        const isActive = title === activeTab;
        return (
          <TouchableOpacity
            key={title}
            accessibilityRole="tab"
            aria-selected={isActive}
            onPress={() => onSelect(title)}
            style={[
              styles.tab,
              isActive ? styles.activeTab : null,
              { borderColor: isActive ? activeLineColor : Secondary.Border },
            ]}
          >
            <Text.Body
              theme={theme}
              weight={isActive ? 'bold' : undefined}
              style={[styles.title, { color: isActive ? TextColors.Primary : TextColors.Secondary }]}
            >
              {title}
            </Text.Body>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  // The thinner line takes a little room more, so that both titles stand at one height.
  tab: { flex: 1, justifyContent: 'center', paddingTop: 12, paddingBottom: 13, borderBottomWidth: 1 },
  activeTab: { paddingBottom: 12, borderBottomWidth: 2 },
  title: { textAlign: 'center' },
});
