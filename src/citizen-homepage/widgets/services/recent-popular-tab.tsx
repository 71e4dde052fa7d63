/*
 * Draws the row of tabs above the two lists. It keeps no state: the parent passes in which tab is
 * selected, and a press hands the new choice back through the setter and is logged. The analytics
 * names are defined here too, for the parent and the lists to import.
 */
import { HomepageContentType } from '@contracts/analytics/vocabulary';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Text, ThemeSelector } from '@/design-system';
import { TAB } from '@/platform/ui/roles';
import { logPress } from '../log-press';

/** The names of the two tabs and their lists in the analytics. */
export const RECENT = { TAB: 'RECENT_TAB', SERVICES: 'RECENT_SERVICES' } as const;
/**
 * `TAB` is logged as the item when the tab is pressed, while `SERVICES` names the list and the
 * section of its cards.
 */
export const POPULAR = { TAB: 'POPULAR_TAB', SERVICES: 'POPULAR_SERVICES' } as const;

/**
 * The order sets both the position on the screen and the number in the label.
 */
const tabs = [
  { title: 'Recent', isRecent: true, itemId: RECENT.TAB },
  { title: 'Popular', isRecent: false, itemId: POPULAR.TAB },
];

interface RecentPopularTabProps {
  isRecentTab: boolean;
  setIsRecentTab: (isRecentTab: boolean) => void;
}

export function RecentPopularTab({ isRecentTab, setIsRecentTab }: RecentPopularTabProps) {
  const theme = useAppSelector(getTheme);
  const { TextColors, ComponentColors } = ThemeSelector.getThemeStyle(theme);
  return (
    <View accessibilityRole="tablist" style={styles.tabs}>
      {tabs.map(({ title, isRecent, itemId }, index) => {
        // Decides the label, `aria-selected` and the colours. With Recent selected, the labels are
        // `Active, Recent, 1 of 2` and `Popular, 2 of 2`.
        const isSelected = isRecent === isRecentTab;
        return (
          <TouchableOpacity
            key={title}
            accessibilityRole={TAB}
            accessibilityLabel={`${isSelected ? 'Active, ' : ''}${title}, ${index + 1} of ${tabs.length}`}
            aria-selected={isSelected}
            onPress={() => {
              // Also runs for the selected tab. The state then stays as it is, but the press is
              // still logged.
              setIsRecentTab(isRecent);
              const section = HomepageComponents.RECENT_POPULAR_SERVICES;
              logPress(section, { content_type: HomepageContentType.SECTION, item_id: itemId });
            }}
            style={[
              styles.tab,
              { borderBottomColor: isSelected ? TextColors.Primary : ComponentColors.Tab.Secondary.Border },
            ]}
          >
            <Text.H4 theme={theme} style={{ color: isSelected ? TextColors.Primary : TextColors.Secondary }}>
              {title}
            </Text.H4>
          </TouchableOpacity>
        );
      })}
    </View>
  );
}

/**
 * Both tabs have the border of 2 points and only its colour changes, so the texts don't move when
 * the selection does.
 */
const styles = StyleSheet.create({
  tabs: { flexDirection: 'row', marginBottom: 16 },
  tab: { flex: 1, alignItems: 'center', paddingVertical: 12, borderBottomWidth: 2 },
});
