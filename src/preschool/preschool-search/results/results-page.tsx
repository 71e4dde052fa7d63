import type { PreschoolApiDomain } from '@contracts/preschool/preschool-records';
import { useCallback, useEffect } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { NoPlacesFound } from '@/error-pages/no-result-error-content';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { ResultList } from '@/shared/location/result-list';
import { BookmarkEventSnackbar } from '../bookmarks/bookmark-event-snackbar';
import { useBookmarksInHeader } from '../bookmarks/use-bookmarks-in-header';
import { leaveResults, loadAllResults, loadFeeHistogram, loadNextPage } from '../search-loading';
import { appliedFilterSelector, getSearch } from '../search-slice';
import { showFilterModal } from './filter/filter-modal';
import { ResultItem } from './result-item';
import { navigateToSortModal } from './results-sort-modal';
import { readSearchedPlace, type SearchedPlace } from './searched-place';

declare module '@/base/route-params' {
  interface RouteParams {
    psResultPage: SearchedPlace;
  }
}

/** The visible height of the bar with the sort and filter buttons, when it is hidden and when it is shown. */
export const HEADER_MIN_HEIGHT = 0;
export const HEADER_MAX_HEIGHT = 42;

/** Lists the centres that a search around a place has found. */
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
  const { isFilterApplied, preschoolList } = useAppSelector(getSearch);
  const isEmpty = preschoolList.length === 0;
  useBookmarksInHeader(navigation, !isEmpty);
  useEffect(() => () => void dispatch(leaveResults()), [dispatch]);

  if (!isEmpty) return <Centres {...props} />;
  return (
    <NoPlacesFound
      theme={theme}
      isFilterApplied={isFilterApplied}
      editFilter={() => showFilterModal(navigation, coordinates)}
      backToSearch={() => navigation.goBack()}
    />
  );
}

const keyOf = ({ centreCode }: PreschoolApiDomain, index: number) => `${centreCode}_${index}`;

function Centres({ navigation, coordinates, isSearchByCurrentLocation }: ResultsProps) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { filter, radius, selectedOption, preschoolList, pageNumber, totalResultSize } = useAppSelector(getSearch);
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
        // `navigate` would go back to a details page that is already open below the results.
        onItemSelected={() => navigation.push('psResultDetailsPage')}
      />
    ),
    [theme, level, types, navigation],
  );

  const openFilter = () => {
    dispatch(loadFeeHistogram(coordinates));
    showFilterModal(navigation, coordinates);
  };
  const openMap = () => navigation.navigate('psResultsMapViewPage', { coordinates, isSearchByCurrentLocation });
  return (
    <View style={styles.page}>
      <ResultList
        theme={theme}
        barHeight={HEADER_MAX_HEIGHT}
        bar={{
          testID: 'preschool',
          filterLabel: `Filter • ${useAppSelector(appliedFilterSelector)}`,
          openSortModal: () => navigateToSortModal(navigation, coordinates, theme),
          openFilterModal: openFilter,
        }}
        header={{
          isSearchByCurrentLocation,
          totalResultSize,
          radius,
          showMapButton: true,
          mapButtonHandler: () => void dispatch(loadAllResults(coordinates, openMap)),
        }}
        choice={JSON.stringify([filter, radius, selectedOption])}
        pageNumber={pageNumber}
        testID="preschool-results"
        data={preschoolList}
        keyExtractor={keyOf}
        renderItem={renderItem}
        onLoadMoreData={() => dispatch(loadNextPage(coordinates))}
      />
      <BookmarkEventSnackbar />
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1, overflow: 'hidden' } });
