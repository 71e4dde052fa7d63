import { useCallback, useMemo, useState } from 'react';
import { type ListRenderItemInfo, StyleSheet, useWindowDimensions, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { PaginatedFlatList, Text, ThemeSelector, ViewStyles } from '@/design-system';
import MapView from '@/lib/mapview/map';
import { SearchType, transformToMapMarkerViewModel } from '@/lib/mapview/map-markers';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { ResultListHeader } from '@/shared/location/result-list-header';
import { BookmarkEventSnackbar } from '../bookmarks/bookmark-event-snackbar';
import {
  type ClusteredPreschool,
  filterSelector,
  preschoolResultsClusteredByPostalCodeSelector,
  radiusSelector,
  totalResultSizeSelector,
} from '../search-slice';
import { PreschoolMapMarkerStrategy } from './map-markers';
import { ResultItem } from './result-item';
import { readSearchedPlace, type SearchedPlace } from './searched-place';

declare module '@/base/route-params' {
  interface RouteParams {
    psResultsMapViewPage: SearchedPlace;
  }
}

/** Shows the search results on a map. `loadAllResults` loads them before the page opens. */
export function ResultsMapViewPage({ navigation, route }: RouteScreenProps<'psResultsMapViewPage'>) {
  const place = readSearchedPlace(route.params);
  useNotFoundInstead(navigation, !place);
  return place ? <ResultsMap navigation={navigation} {...place} /> : null;
}

const noIndicator = () => <View />;

function ResultsMap(props: SearchedPlace & { navigation: ScreenNavigation }) {
  const { navigation, coordinates, isSearchByCurrentLocation } = props;
  const theme = useAppSelector(getTheme);
  const radius = useAppSelector(radiusSelector);
  const clustersByPostalCode = useAppSelector(preschoolResultsClusteredByPostalCodeSelector);
  const [focusedPostalCode, setFocusedPostalCode] = useState<string | null>(null);
  const locations = useMemo(
    () =>
      transformToMapMarkerViewModel({
        focusedPostalCode,
        searchInfo: { type: SearchType.BY_LOCATION, query: '', coordinates },
        clustersByPostalCode,
        currentLocation: isSearchByCurrentLocation && coordinates,
        mapMarkerStrategy: new PreschoolMapMarkerStrategy(),
      }),
    [focusedPostalCode, coordinates, clustersByPostalCode, isSearchByCurrentLocation],
  );
  const clusterOf = (id: string) => (Object.hasOwn(clustersByPostalCode, id) ? clustersByPostalCode[id] : undefined);
  const focused = focusedPostalCode === null ? undefined : clusterOf(focusedPostalCode);
  return (
    <View style={styles.page}>
      <ResultListHeader
        theme={theme}
        isSearchByCurrentLocation={isSearchByCurrentLocation}
        totalResultSize={useAppSelector(totalResultSizeSelector)}
        radius={radius}
      />
      <View testID="preschoolMap" style={styles.map}>
        <MapView
          locations={locations}
          radius={radius}
          onLoading={noIndicator}
          // The user's position, the searched place and the focus have markers, too, but no centres.
          onLocationSelected={(id) => clusterOf(id) && setFocusedPostalCode(id)}
          onMapPress={() => setFocusedPostalCode(null)}
        />
      </View>
      {/* The key gives each place its own list, so that the list starts at the top. */}
      {focused && <CentresAtPlace key={focusedPostalCode} navigation={navigation} cluster={focused} />}
      <BookmarkEventSnackbar />
    </View>
  );
}

const keyOf = ({ preschool }: ClusteredPreschool, index: number) => `${preschool.centreCode}_${index}`;

interface CentresAtPlaceProps {
  navigation: ScreenNavigation;
  cluster: readonly ClusteredPreschool[];
}

function CentresAtPlace({ navigation, cluster }: CentresAtPlaceProps) {
  const theme = useAppSelector(getTheme);
  const { level, types } = useAppSelector(filterSelector);
  const { height } = useWindowDimensions();
  const { Background, Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  const renderItem = useCallback(
    ({ item, index }: ListRenderItemInfo<ClusteredPreschool>) => (
      <ResultItem
        theme={theme}
        filterPreschoolLevel={level}
        filterPreschoolTypes={types}
        preschool={item.preschool}
        index={index}
        showVacancy={false}
        testID={`preschoolResultItem${index}`}
        onItemSelected={() => navigation.push('psResultDetailsPage')}
      />
    ),
    [theme, level, types, navigation],
  );
  return (
    <View style={{ maxHeight: height * SHARE_OF_SCREEN, backgroundColor: Background }}>
      <PaginatedFlatList
        testID="preschoolResultList"
        data={cluster}
        keyExtractor={keyOf}
        renderItem={renderItem}
        ListHeaderComponent={
          cluster.length > 1 ? (
            <View testID="preschoolFlatListHeader" style={[styles.count, { borderColor: Border }]}>
              <Text.H5 theme={theme}>{`${cluster.length} results in this address`}</Text.H5>
            </View>
          ) : null
        }
      />
    </View>
  );
}

const SHARE_OF_SCREEN = 0.45;

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  map: { flex: 1 },
  count: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingVertical: 8, borderBottomWidth: 1 },
});
