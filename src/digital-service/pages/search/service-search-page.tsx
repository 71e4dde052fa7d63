import { EServiceSearchActions, EServiceSearchPressTypes } from '@contracts/analytics/vocabulary';
import { useIsFocused } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useRef, useState } from 'react';
import {
  ActivityIndicator,
  type FlatList,
  type ListRenderItemInfo,
  StyleSheet,
  type TextInput,
  View,
} from 'react-native';
import noResults from '@/assets/digital-service/no-results.png';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { PaginatedFlatList, Text, type Theme, ThemeSelector, ViewStyles } from '@/design-system';
import { ErrorPageDisplay } from '@/error-pages/error-page-display';
import { withStickyNav } from '@/navigation/helpers/sticky-nav';
import { afterInteractions } from '@/platform/host';
import { SearchBar } from '@/shared/location/search-bar';
import { eservicesSearchResultsLogging, logAbandonedTerms, logSuccessfulTerms } from './search-terms';
import { type ListedService, ServiceRow } from './service-row';
import { useRecentSearches } from './use-recent-searches';
import { useServiceChoice } from './use-service-choice';
import { SHORTEST_TERM, useServiceSearch } from './use-service-search';
import { useTypedTerms } from './use-typed-terms';

const StickyList = withStickyNav(PaginatedFlatList<ListedService>);

/** The search for services. Before the user types anything, it shows their recent searches. */
export function ServiceSearchPage({ navigation }: RouteScreenProps<'digitalServiceSearchPage'>) {
  const theme = useAppSelector(getTheme);
  const isFocused = useIsFocused();
  const inputBar = useRef<TextInput>(null);
  const list = useRef<FlatList<ListedService>>(null);
  const [searchInput, setSearchInput] = useState('');
  const { searchResults, isSearching, search, reset, loadMore } = useServiceSearch();
  const { recentSearches, ...recents } = useRecentSearches();
  const { isChoosing, choose } = useServiceChoice();
  const typedTerms = useTypedTerms(navigation);

  const appear = useEffectEvent(() => {
    void recents.load();
    return afterInteractions(() => inputBar.current?.focus());
  });
  useEffect(() => (isFocused ? appear() : undefined), [isFocused]);

  const term = searchInput.trim();
  const isSearch = term !== '';
  const found = term.length < SHORTEST_TERM ? [] : searchResults.items;
  const services: readonly ListedService[] = isSearch ? found : recentSearches;
  const hasNoResults = isSearch && !isSearching && searchResults.term === term && searchResults.items.length === 0;

  function changeInput(text: string) {
    setSearchInput(text);
    const { length } = text.trim();
    if (length >= SHORTEST_TERM) search(text);
    if (length > 0) return;
    reset();
    void recents.load();
  }

  function updateSearchInput(text: string) {
    typedTerms.add(text);
    changeInput(text);
  }

  function clearSearchInput() {
    logAbandonedTerms(typedTerms.take(), EServiceSearchActions.CLEAR_SEARCH);
    changeInput('');
  }

  function onResultItemPress(service: ListedService, index: number) {
    if (isChoosing) return;
    const searchInputs = typedTerms.take();
    if (isSearch) logSuccessfulTerms(searchInputs, service.uuid, index);
    const { SEARCH_RESULTS, RECENT_SEARCH } = EServiceSearchPressTypes;
    eservicesSearchResultsLogging(service.uuid, isSearch ? SEARCH_RESULTS : RECENT_SEARCH, index);
    void choose(service);
  }
  const latestPress = useRef(onResultItemPress);
  latestPress.current = onResultItemPress;

  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<ListedService>) => (
      <ServiceRow
        service={item}
        searchWords={isSearch ? searchInput.split(' ') : undefined}
        onPress={() => latestPress.current(item, index)}
        theme={theme}
        testID={isSearch ? `eservice-result-${index}` : `eservice-recent-search-item-${index}`}
      />
    ),
    [isSearch, searchInput, theme],
  );

  // biome-ignore lint/correctness/useExhaustiveDependencies: each search, and the way back, must start at the top
  useEffect(() => list.current?.scrollToOffset({ offset: 0, animated: false }), [isSearch, searchResults.typed]);

  const { ViewColors, IconColors } = ThemeSelector.getThemeStyle(theme);
  const kind = isSearch ? 'eservice-result' : 'eservice-recent-search';
  return (
    <View style={[styles.page, { backgroundColor: ViewColors.Page.Primary.Background }]}>
      <StickyList
        ref={list}
        theme={theme}
        showBackButton
        componentInHeader={
          <SearchBar
            theme={theme}
            placeHolder="Search for a service"
            searchInput={searchInput}
            updateSearchInput={updateSearchInput}
            onClear={clearSearchInput}
            isLoading={false}
            onEnter={() => {}}
            searchBarRef={inputBar}
          />
        }
        testID={`${kind}-list`}
        data={services}
        keyExtractor={({ uuid }) => `${kind}-${uuid}`}
        onLoadMoreData={isSearch ? loadMore : undefined}
        renderItem={renderItem}
        ListHeaderComponent={
          services.length === 0 ? null : isSearch ? (
            <ResultsHeader theme={theme} />
          ) : (
            <RecentSearchesHeader onClear={recents.resetRecentSearchAndState} theme={theme} />
          )
        }
        ListEmptyComponent={hasNoResults ? <NoResults theme={theme} /> : null}
        bounces={false}
        keyboardShouldPersistTaps="handled"
        keyboardDismissMode="on-drag"
        onMomentumScrollEnd={({ nativeEvent: { contentOffset, contentSize, layoutMeasurement } }) => {
          // A list that fits into the page has only been dragged from behind the keyboard, which must not come back.
          const isLong = contentSize.height > layoutMeasurement.height;
          if (isLong && contentOffset.y === 0) inputBar.current?.focus();
        }}
      />
      {(isSearching || isChoosing) && (
        <ActivityIndicator
          testID="loading-icon"
          size="large"
          color={IconColors.Primary}
          accessibilityLabel="Loading"
          style={styles.spinner}
        />
      )}
    </View>
  );
}

function ResultsHeader({ theme }: { theme?: Theme }) {
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View testID="result-header" style={[styles.header, styles.resultsHeader, { borderBottomColor: Border }]}>
      <Text.H3 theme={theme} accessibilityRole="header">
        Results
      </Text.H3>
    </View>
  );
}

function RecentSearchesHeader({ theme, onClear }: { theme?: Theme; onClear: () => unknown }) {
  return (
    <View testID="recent-search-header" style={styles.header}>
      <Text.H3 theme={theme} accessibilityRole="header">
        Recent Searches
      </Text.H3>
      <Text.Hyperlink
        theme={theme}
        testID="recent-search-clear-button"
        accessibilityLabel="clear recent searches"
        onPress={() => void onClear()}
      >
        clear
      </Text.Hyperlink>
    </View>
  );
}

const NoResults = ({ theme }: { theme?: Theme }) => (
  <ErrorPageDisplay
    testID="eservice-search-no-result"
    title="No Results Found"
    imageSource={noResults}
    imageResizeMode="center"
    theme={theme}
    style={styles.noResults}
  />
);

const styles = StyleSheet.create({
  page: { flex: 1 },
  // The search bar covers the top of the list.
  header: {
    flexDirection: 'row',
    alignItems: 'baseline',
    justifyContent: 'space-between',
    marginTop: 120,
    paddingHorizontal: ViewStyles.Page.paddingHorizontal,
    paddingBottom: 8,
  },
  resultsHeader: { marginTop: 130, borderBottomWidth: 1 },
  noResults: { marginTop: 110 },
  // The user can keep typing while the spinner is visible.
  spinner: { ...StyleSheet.absoluteFill, pointerEvents: 'none' },
});
