/*
 * Shows the searched place and the institutions around it on a map, with a list below for the
 * selected marker. The page checks the route parameters first, and `ResultsMap` runs only with a
 * valid place. The institutions come from the store, grouped by postal code, while the component
 * itself remembers only which postal code is selected. A tap on a marker sets it, and a tap
 * elsewhere on the map clears it.
 */
import { useState } from 'react';
import { FlatList, StyleSheet, View } from 'react-native';
import { useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { Text, ThemeSelector, ViewStyles } from '@/design-system';
import MapView from '@/lib/mapview/map';
import { SearchType, transformToMapMarkerViewModel } from '@/lib/mapview/map-markers';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { ResultListHeader } from '@/shared/location/result-list-header';
import {
  type ClusteredCrai,
  craiResultsClusteredByPostalCodeSelector,
  radiusSelector,
  totalResultSizeSelector,
} from '../crai-search-slice';
import { CraiMapMarkerStrategy } from './crai-map-marker-strategy';
import { ResultItem } from './result-item';
import { readSearchedPlace, type SearchedPlace } from './searched-place';
import { usePreschoolDetails } from './use-preschool-details';

/**
 * Merges the route into the shared `RouteParams`, which gives `navigate` and `route.params` their
 * types for this page.
 */
declare module '@/base/route-params' {
  interface RouteParams {
    craiResultsMapViewPage: SearchedPlace;
  }
}

/** Shows the results on a map. A tap on a marker lists the institutions there. */
export function ResultsMapViewPage({ navigation, route }: RouteScreenProps<'craiResultsMapViewPage'>) {
  const place = readSearchedPlace(route.params);
  // True in two cases: the parameters contain no place, or the chosen institution has no usable
  // position.
  const isMissing = !place?.hasMap;
  // Called on every render, before the return, since hooks can't depend on a condition. The page
  // stays empty while the other one takes its place.
  useNotFoundInstead(navigation, isMissing);
  return isMissing ? null : <ResultsMap navigation={navigation} {...place} />;
}

/**
 * Created once for the module, so that all renders share one instance.
 */
const mapMarkerStrategy = new CraiMapMarkerStrategy();

function ResultsMap({ navigation, ...place }: SearchedPlace & { navigation: ScreenNavigation }) {
  const { coordinates, isSearchByCurrentLocation } = place;
  const theme = useAppSelector(getTheme);
  const radius = useAppSelector(radiusSelector);
  const clustersByPostalCode = useAppSelector(craiResultsClusteredByPostalCodeSelector);
  const [focusedPostalCode, setFocusedPostalCode] = useState<string>();
  // Looked up on each render instead of being stored. If the results change, the list follows
  // them, and it disappears if the postal code is no longer among them.
  const focused = focusedPostalCode === undefined ? undefined : clustersByPostalCode[focusedPostalCode];
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  // Without a search by the user's position, `currentLocation` is falsy instead of a coordinate.
  const locations = transformToMapMarkerViewModel({
    focusedPostalCode,
    searchInfo: { type: SearchType.BY_LOCATION, query: '', coordinates },
    clustersByPostalCode,
    currentLocation: isSearchByCurrentLocation && coordinates,
    mapMarkerStrategy,
  });
  // The id of an institution's marker is its postal code. `Object.hasOwn` ignores other ids, so a
  // tap on the searched place keeps the current selection. The `key` mounts a new list for each
  // postal code, which then starts at the top instead of at the old scroll position.
  return (
    <View style={[styles.page, { backgroundColor: Background }]}>
      <ResultListHeader
        {...place}
        theme={theme}
        totalResultSize={useAppSelector(totalResultSizeSelector)}
        radius={radius}
      />
      <MapView
        locations={locations}
        radius={radius}
        showCraiNew
        // The searched place also has a marker, but no institutions.
        onLocationSelected={(id) => Object.hasOwn(clustersByPostalCode, id) && setFocusedPostalCode(id)}
        onMapPress={() => setFocusedPostalCode(undefined)}
      />
      {focused && <FocusedPlace key={focusedPostalCode} navigation={navigation} institutions={focused} />}
    </View>
  );
}

interface FocusedPlaceProps {
  navigation: ScreenNavigation;
  institutions: readonly ClusteredCrai[];
}

/** Lists the institutions at the selected marker. */
function FocusedPlace({ navigation, institutions }: FocusedPlaceProps) {
  const theme = useAppSelector(getTheme);
  const onPreSchoolSelected = usePreschoolDetails(navigation);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  // The index is the key because one institution can occur twice at an address, which would make
  // its code a duplicate key.
  return (
    <FlatList
      testID="crai-focused-place"
      data={institutions}
      keyExtractor={(_, index) => String(index)}
      style={[styles.place, { backgroundColor: Background }]}
      contentContainerStyle={styles.items}
      ListHeaderComponent={
        institutions.length > 1 ? (
          <Text.H5 theme={theme} accessibilityRole="header" style={styles.count}>
            {`${institutions.length} results in this address`}
          </Text.H5>
        ) : null
      }
      renderItem={({ item: { crai } }) => (
        <ResultItem theme={theme} approvedInstitution={crai} selectPreschool={onPreSchoolSelected} />
      )}
    />
  );
}

/**
 * `flexGrow: 0` makes the list only as tall as its content. A long one stops at 55% of the page
 * and scrolls, so the map stays visible.
 */
const styles = StyleSheet.create({
  page: { flex: 1 },
  place: { flexGrow: 0, maxHeight: '55%' },
  items: { paddingHorizontal: ViewStyles.Page.paddingHorizontal },
  count: { marginTop: 16 },
});
