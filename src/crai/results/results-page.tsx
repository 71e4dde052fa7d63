/*
 * Shows the results of a search as a list, with a bar for sorting and filtering and a way to the
 * map. `CraiResultsPage` checks the route parameters, `Results` chooses between the list and the
 * message that nothing was found, and `Institutions` connects the list to the store. The results
 * are already in the store when the page opens; the route carries just the place and the kind of
 * search.
 */
import type { CraiApiDomain } from '@contracts/crai/crai-records';
import { useCallback, useEffect } from 'react';
import { type ListRenderItemInfo, StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { ViewStyles } from '@/design-system';
import { NoPlacesFound } from '@/error-pages/no-result-error-content';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { ResultList } from '@/shared/location/result-list';
import { leaveResults, loadAllResults, loadNextPage } from '../crai-search-loading';
import { appliedFilterSelector, getSearch } from '../crai-search-slice';
import { openFilterModal } from './filter-modal';
import { ResultItem } from './result-item';
import { readSearchedPlace, type SearchedPlace } from './searched-place';
import { openSortModal } from './sort-modal';
import { usePreschoolDetails } from './use-preschool-details';

declare module '@/base/route-params' {
  interface RouteParams {
    craiResultsPage: SearchedPlace;
  }
}

/** Lists the institutions around a place, or the one that the user has chosen by name. */
export function CraiResultsPage({ navigation, route }: RouteScreenProps<'craiResultsPage'>) {
  const place = readSearchedPlace(route.params);
  // Must run before the return, since hooks can't depend on a condition.
  useNotFoundInstead(navigation, !place);
  return place ? <Results navigation={navigation} {...place} /> : null;
}

/**
 * Derived from `readSearchedPlace`, so it includes `hasMap`, which isn't a route parameter.
 */
type ResultsProps = NonNullable<ReturnType<typeof readSearchedPlace>> & { navigation: ScreenNavigation };

function Results(props: ResultsProps) {
  const { navigation, coordinates } = props;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { isFilterApplied, craiList } = useAppSelector(getSearch);
  // The effect only returns a cleanup, which runs when the user leaves the page. It belongs here
  // and not in `Institutions`, which also unmounts when a new filter leaves the list empty while
  // the page is still open.
  useEffect(() => () => void dispatch(leaveResults()), [dispatch]);

  // An empty list doesn't leave the page. The user can change the filter from the message, and the
  // list returns as soon as the store has results again.
  if (craiList.length > 0) return <Institutions {...props} />;
  return (
    <NoPlacesFound
      theme={theme}
      isFilterApplied={isFilterApplied}
      editFilter={() => openFilterModal(navigation, coordinates)}
      backToSearch={() => navigation.goBack()}
    />
  );
}

/**
 * Keys such as `crai0` name the position in the list, so an institution that occurs twice causes
 * no duplicate key.
 */
const keyOf = (_: CraiApiDomain, index: number) => `crai${index}`;

/**
 * `place` keeps what the map page expects as its parameters. `hasMap` is taken out, as that page
 * works it out again from the coordinates.
 */
function Institutions({ navigation, hasMap, ...place }: ResultsProps) {
  const { coordinates, isSearchByInstitution } = place;
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { filter, radius, selectedOption, craiList, pageNumber, totalResultSize } = useAppSelector(getSearch);
  const numFiltersApplied = useAppSelector(appliedFilterSelector);
  const onPreSchoolSelected = usePreschoolDetails(navigation);

  // Stays the same function until the theme or the handler changes, so the list doesn't get a new
  // one with every change in the store.
  const renderItem = useCallback(
    ({ item }: ListRenderItemInfo<CraiApiDomain>) => (
      <View style={styles.item}>
        <ResultItem theme={theme} approvedInstitution={item} selectPreschool={onPreSchoolSelected} />
      </View>
    ),
    [theme, onPreSchoolSelected],
  );

  // With two filters the label is "Filter • 2"; with none it is just "Filter".
  const bar = {
    testID: 'crai',
    filterLabel: numFiltersApplied > 0 ? `Filter • ${numFiltersApplied}` : 'Filter',
    openSortModal: () => openSortModal(navigation, coordinates),
    openFilterModal: () => openFilterModal(navigation, coordinates),
  };
  const openMap = () => navigation.navigate('craiResultsMapViewPage', place);
  // The map draws only what the store holds, and the list may have loaded just its first pages.
  // The remaining results are therefore requested first, with `openMap` as the callback. A single
  // institution has nothing more to load.
  const navigateToMap = () => (isSearchByInstitution ? openMap() : void dispatch(loadAllResults(coordinates, openMap)));
  // `choice` joins the order, the radius and the categories into one string. Equal choices compare
  // as equal, whereas an array would be a new object on each render.
  return (
    <ResultList
      theme={theme}
      barHeight={48}
      // A single chosen institution needs no filter and no sorting.
      bar={isSearchByInstitution ? undefined : bar}
      header={{
        ...place,
        totalResultSize,
        radius,
        showMapButton: hasMap,
        mapButtonHandler: navigateToMap,
      }}
      choice={[selectedOption, radius, ...filter.serviceTypeCodes].join()}
      pageNumber={pageNumber}
      testID="crai-results"
      data={craiList}
      keyExtractor={keyOf}
      renderItem={renderItem}
      onLoadMoreData={() => dispatch(loadNextPage(coordinates))}
    />
  );
}

const styles = StyleSheet.create({ item: { paddingHorizontal: ViewStyles.Page.paddingHorizontal } });
