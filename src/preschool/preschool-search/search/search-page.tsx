import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { Text, ThemeSelector, ViewStyles } from '@/design-system';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { TabBar } from '@/shared/location/tab-bar';
import { useBookmarksInHeader } from '../bookmarks/use-bookmarks-in-header';
import { hasAllAnswers } from '../prefilter/prefilter-choice';
import { prefilterSelector, resetFilter } from '../search-slice';
import { SearchByAddressTab } from './search-by-address-tab';
import { SearchByCentreTab } from './search-by-centre-tab';

const tabTitles = ['By Address', 'By Centre Name'] as const;

/** Searches for centres around a place, or for one by its name. */
export function SearchPage({ navigation }: RouteScreenProps<'psSearchPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const [activeTab, setActiveTab] = useState<(typeof tabTitles)[number]>('By Address');
  useBookmarksInHeader(navigation);

  // A deep link can skip the questions before this page. The search needs their answers, so the first question opens.
  const prefilter = useAppSelector(prefilterSelector);
  const [isPrepared] = useState(() => hasAllAnswers(prefilter));
  usePageInstead(navigation, !isPrepared, 'psPrefilterLevelPage');
  useEffect(() => {
    dispatch(resetFilter());
  }, [dispatch]);
  if (!isPrepared) return null;

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View testID="searchPage" style={[styles.page, { backgroundColor: Background }]}>
      <Text.H1 testID="searchPageHeader" theme={theme} accessibilityRole="header" style={styles.header}>
        Search for a preschool
      </Text.H1>
      <TabBar
        theme={theme}
        tabTitles={tabTitles}
        activeTab={activeTab}
        onSelect={(title) => () => setActiveTab(title)}
      />
      {activeTab === 'By Address' ? (
        <View testID="searchByAddressTab" style={styles.tab}>
          <SearchByAddressTab navigation={navigation} />
        </View>
      ) : (
        <View testID="searchByCentreTab" style={styles.tab}>
          <SearchByCentreTab navigation={navigation} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  tab: { flex: 1 },
  header: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 24, paddingBottom: 16 },
});
