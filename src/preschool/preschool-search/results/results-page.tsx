import type { PreschoolApiDomain } from '@contracts/preschool/preschool-records';
import { useCallback, useEffect, useRef, useState } from 'react';
import { Animated, type FlatList, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { PaginatedFlatList, ThemeSelector } from '@/design-system';
import { NoResultErrorContent } from '@/error-pages/no-result-error-content';
import { useNotFoundInstead } from '@/navigation/helpers/use-not-found-instead';
import { ResultListHeader } from '@/shared/location/result-list-header';
import { ResultsBar } from '@/shared/location/results-bar';
import { useSlidingBar } from '@/shared/location/use-sliding-bar';
import { BookmarkEventSnackbar } from '../bookmarks/bookmark-event-snackbar';
import { useBookmarksInHeader } from '../bookmarks/use-bookmarks-in-header';
import {
  appliedFilterSelector,
  filterSelector,
  isFilterAppliedSelector,
  pageNumberSelector,
  preschoolListSelector,
  radiusSelector,
  sortSelectionSelector,
  totalResultSizeSelector,
} from '../search-slice';
import { openFilterModal } from './filter/filter-modal';
import { ResultItem } from './result-item';
import { leaveResults, loadAllResults, loadFeeHistogram, loadNextPage } from './results-loading';
import { openSortModal } from './results-sort-modal';
import { readSearchedPlace, type SearchedPlace } from './searched-place';

declare module '@/base/route-params' {
  interface RouteParams {
    psResultPage: SearchedPlace;
  }
}

/** The centres that a search around a place has found. */
export function ResultsPage({ navigation, route }: RouteScreenProps<'psResultPage'>) {
  const place = readSearchedPlace(route.params);
  useNotFoundInstead(navigation, !place);
  return place ? <Results navigation={navigation} {...place} /> : null;
}

type ResultsProps = SearchedPlace & { navigation: ScreenNavigation };

function Results(props: ResultsProps) {
  const { navigation, coordinates } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const isFilterApplied = useAppSelector(isFilterAppliedSelector);
  const isEmpty = useAppSelector(preschoolListSelector).length === 0;
  useBookmarksInHeader(navigation, !isEmpty);
  useEffect(() => () => void dispatch(leaveResults()), [dispatch]);

  if (!isEmpty) return <ResultList {...props} />;
  return isFilterApplied ? (
    <NoResultErrorContent
      theme={theme}
      callToActionTitle="Edit filter"
      onPress={() => openFilterModal(navigation, coordinates)}
    />
  ) : (
    <NoResultErrorContent theme={theme} callToActionTitle="Back to search" onPress={() => navigation.goBack()} />
  );
}

/** Of the bar that slides away. */
const HEADER_MAX_HEIGHT = 42;

const keyOf = ({ centreCode }: PreschoolApiDomain, index: number) => `${centreCode}_${index}`;

function ResultList({ navigation, coordinates, isSearchByCurrentLocation }: ResultsProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const preschools = useAppSelector(preschoolListSelector);
  const filter = useAppSelector(filterSelector);
  const radius = useAppSelector(radiusSelector);
  const sortSelection = useAppSelector(sortSelectionSelector);
  const { position, opacity, listProps } = useSlidingBar(HEADER_MAX_HEIGHT);
  const [headerHeight, setHeaderHeight] = useState(2 * HEADER_MAX_HEIGHT);
  const list = useRef<FlatList<PreschoolApiDomain>>(null);

  const isFirstPage = useAppSelector(pageNumberSelector) === 1;
  // biome-ignore lint/correctness/useExhaustiveDependencies: each of them means another list, which is read from its top
  useEffect(() => {
    if (isFirstPage) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isFirstPage, filter, radius, sortSelection]);

  const { level, types } = filter;
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<PreschoolApiDomain>) => (
      <ResultItem
        theme={theme}
        filterPreschoolLevel={level}
        filterPreschoolTypes={types}
        preschool={item}
        index={index}
        testID={`preschool-item-${index}`}
        onItemSelected={() => navigation.navigate('psResultDetailsPage')}
      />
    ),
    [theme, level, types, navigation],
  );

  const openMap = () => navigation.navigate('psResultsMapViewPage', { coordinates, isSearchByCurrentLocation });
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        style={[styles.header, { backgroundColor: Background, transform: [{ translateY: position }] }]}
      >
        <ResultsBar
          testID="preschool"
          theme={theme}
          height={HEADER_MAX_HEIGHT}
          opacity={opacity}
          filterLabel={`Filter • ${useAppSelector(appliedFilterSelector)}`}
          openSortModal={() => openSortModal(navigation, coordinates, theme)}
          openFilterModal={() => {
            dispatch(loadFeeHistogram(coordinates));
            openFilterModal(navigation, coordinates);
          }}
        />
        <ResultListHeader
          theme={theme}
          isSearchByCurrentLocation={isSearchByCurrentLocation}
          totalResultSize={useAppSelector(totalResultSizeSelector)}
          radius={radius}
          showMapButton
          mapButtonHandler={() => void dispatch(loadAllResults(coordinates, openMap))}
        />
      </Animated.View>
      <PaginatedFlatList
        {...listProps}
        ref={list}
        testID="preschool-results"
        data={preschools}
        keyExtractor={keyOf}
        renderItem={renderItem}
        // The header lies over the list: sliding away, it makes room for it.
        ListHeaderComponent={<View style={{ height: headerHeight }} />}
        bounces={false}
        onLoadMoreData={() => dispatch(loadNextPage(coordinates))}
      />
      <BookmarkEventSnackbar />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
