import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { TAB } from '@/platform/ui/roles';

interface TabBarProps<Title extends string> {
  theme?: Theme;
  tabTitles: readonly Title[];
  activeTab: Title;
  /** Colour of the line below the active tab. Default: the theme's own colour. */
  activeLineColor?: string;
  /** Returns the press handler of a tab. */
  onSelect: (title: Title) => () => void;
}

/** Tabs for the different ways to search. */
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
            accessibilityRole={TAB}
            aria-selected={isActive}
            onPress={onSelect(title)}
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
  // The line of an inactive tab is 1 point thinner. The extra padding keeps all titles at the same height.
  tab: { flex: 1, justifyContent: 'center', paddingTop: 12, paddingBottom: 13, borderBottomWidth: 1 },
  activeTab: { paddingBottom: 12, borderBottomWidth: 2 },
  title: { textAlign: 'center' },
});
