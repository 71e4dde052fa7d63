import type { CraiApiDomain } from '@contracts/crai/crai-records';
import { useCallback, useEffect, useState } from 'react';
import { Animated, type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { PaginatedFlatList, ThemeSelector, ViewStyles } from '@/design-system';
import { NoResultErrorContent } from '@/error-pages/no-result-error-content';
import { useNotFoundInstead } from '@/navigation/helpers/use-not-found-instead';
import { ResultListHeader } from '@/shared/location/result-list-header';
import { ResultsBar } from '@/shared/location/results-bar';
import { useSlidingBar } from '@/shared/location/use-sliding-bar';
import {
  appliedFilterSelector,
  craiListSelector,
  filterSelector,
  isFilterAppliedSelector,
  radiusSelector,
  sortSelectionSelector,
  totalResultSizeSelector,
} from '../crai-search-slice';
import { openFilterModal } from './filter-modal';
import { ResultItem } from './result-item';
import { leaveResults, loadAllResults, loadNextPage } from './results-loading';
import { readSearchedPlace, type SearchedPlace } from './searched-place';
import { openSortModal } from './sort-modal';
import { usePreschoolDetails } from './use-preschool-details';

declare module '@/base/route-params' {
  interface RouteParams {
    craiResultsPage: SearchedPlace;
  }
}

/** The institutions around a place, or the one that was chosen by its name. */
export function CraiResultsPage({ navigation, route }: RouteScreenProps<'craiResultsPage'>) {
  const place = readSearchedPlace(route.params);
  useNotFoundInstead(navigation, !place);
  return place ? <Results navigation={navigation} {...place} /> : null;
}

type ResultsProps = NonNullable<ReturnType<typeof readSearchedPlace>> & { navigation: ScreenNavigation };

function Results(props: ResultsProps) {
  const { navigation, coordinates } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const isFilterApplied = useAppSelector(isFilterAppliedSelector);
  const isEmpty = useAppSelector(craiListSelector).length === 0;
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

/** The bar above the list slides away by as much. */
const HEADER_MAX_HEIGHT = 48;

const keyOf = (_: CraiApiDomain, index: number) => `crai${index}`;

function ResultList({ navigation, hasMap, ...place }: ResultsProps) {
  const { coordinates, isSearchByInstitution } = place;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { serviceTypeCodes } = useAppSelector(filterSelector);
  const radius = useAppSelector(radiusSelector);
  const sortSelection = useAppSelector(sortSelectionSelector);
  const numFiltersApplied = useAppSelector(appliedFilterSelector);
  const selectPreschool = usePreschoolDetails(navigation);
  const { position, opacity, listProps } = useSlidingBar(HEADER_MAX_HEIGHT);
  const [headerHeight, setHeaderHeight] = useState(2 * HEADER_MAX_HEIGHT);

  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<CraiApiDomain>) => (
      <View style={styles.item}>
        <ResultItem theme={theme} approvedInstitution={item} selectPreschool={selectPreschool} />
      </View>
    ),
    [theme, selectPreschool],
  );

  const openMap = () => navigation.navigate('craiResultsMapViewPage', place);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        style={[
          styles.header,
          { backgroundColor: Background },
          !isSearchByInstitution && { transform: [{ translateY: position }] },
        ]}
      >
        {!isSearchByInstitution && (
          <ResultsBar
            testID="crai"
            theme={theme}
            height={HEADER_MAX_HEIGHT}
            filterLabel={numFiltersApplied > 0 ? `Filter • ${numFiltersApplied}` : 'Filter'}
            opacity={opacity}
            openSortModal={() => openSortModal(navigation, coordinates)}
            openFilterModal={() => openFilterModal(navigation, coordinates)}
          />
        )}
        <ResultListHeader
          {...place}
          theme={theme}
          totalResultSize={useAppSelector(totalResultSizeSelector)}
          radius={radius}
          showMapButton={hasMap}
          // The one institution that was chosen is all that there is to show.
          mapButtonHandler={isSearchByInstitution ? openMap : () => void dispatch(loadAllResults(coordinates, openMap))}
        />
      </Animated.View>
      <PaginatedFlatList
        {...listProps}
        // Another choice leads to another list, which is read from its top.
        key={[sortSelection, radius, ...serviceTypeCodes].join()}
        testID="crai-results"
        data={useAppSelector(craiListSelector)}
        keyExtractor={keyOf}
        renderItem={renderItem}
        // The header lies over the list: sliding away, it makes room for it.
        ListHeaderComponent={<View style={{ height: headerHeight }} />}
        bounces={false}
        onLoadMoreData={() => dispatch(loadNextPage(coordinates))}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
  item: { paddingHorizontal: ViewStyles.Page.paddingHorizontal },
});
