/*
 * Lets the user start a search from one of two tabs and opens the page that fits the answer. The
 * address tab searches around a place with the stored filter, radius and order; the name tab looks
 * up a single institution. Both dispatch a request and navigate only in its callback. The typed
 * text lives in the store, so it survives a change of tab.
 */
import type { Coordinate } from '@contracts/preschool/coordinate';
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps, ScreenNavigation } from '@/base/route-params';
import { Text, ThemeSelector, ViewStyles } from '@/design-system';
import { AddressTabContent } from '@/shared/location/address-tab-content';
import { TabBar } from '@/shared/location/tab-bar';
import { TabContent } from '@/shared/location/tab-content';
import { searchCraiRequest, searchSelectedCraiInstitution } from '../crai-search-loading';
import {
  craiSuggestionSearchInputSelector,
  filterSelector,
  isUserTypingSelector,
  prefilterSelector,
  radiusSelector,
  resetFilter,
  setUserTyping,
  sortOptionSelector,
  updateCraiSuggestionSearchInput,
} from '../crai-search-slice';
import { fetchInstitutionSuggestions, type SelectedInstitution } from './institution-suggestions';

/**
 * `as const` keeps the literal texts, from which `TabTitle` is derived. A renamed tab then fails
 * to compile wherever the old title is compared.
 */
const TAB_TITLES = ['By Address', 'By Institution Name'] as const;
type TabTitle = (typeof TAB_TITLES)[number];

/** Lets the user search around an address, or for an institution by name. */
export function CRAISearchPage({ navigation }: RouteScreenProps<'craiSearchPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const [activeTab, setActiveTab] = useState<TabTitle>('By Address');
  // Each visit starts with a reset filter. `void` keeps the effect from returning the result of
  // `dispatch`, which React would take for a cleanup.
  useEffect(() => void dispatch(resetFilter()), [dispatch]);

  // The tabs are different components, so a switch unmounts one and mounts the other. Whatever a
  // tab holds in local state is lost.
  const Tab = activeTab === 'By Address' ? SearchByAddressTab : SearchByInstitutionTab;
  const { TextColors, ViewColors } = ThemeSelector.getThemeStyle(theme);
  // `onSelect` returns a function: the tab bar passes in a title and gets the press handler for
  // that tab.
  return (
    <View style={[styles.page, { backgroundColor: ViewColors.Page.Primary.Background }]}>
      <Text.H1 theme={theme} accessibilityRole="header" style={styles.heading}>
        Search to see related results
      </Text.H1>
      <TabBar
        theme={theme}
        tabTitles={TAB_TITLES}
        activeTab={activeTab}
        activeLineColor={TextColors.Primary}
        onSelect={(title) => () => setActiveTab(title)}
      />
      <Tab navigation={navigation} />
    </View>
  );
}

interface TabProps {
  navigation: ScreenNavigation;
}

/** Both tabs share the same text. */
function useSearchInput() {
  // The result is spread into the content of either tab, so its names must match the props of
  // `AddressTabContent` and `TabContent`.
  const dispatch = useAppDispatch();
  return {
    theme: useAppSelector(getTheme),
    searchInput: useAppSelector(craiSuggestionSearchInputSelector),
    isUserTyping: useAppSelector(isUserTypingSelector),
    updateSearchInput: (text: string) => void dispatch(updateCraiSuggestionSearchInput(text)),
    setUserTyping: (isTyping: boolean) => void dispatch(setUserTyping(isTyping)),
    loadsAgainOnRetry: true,
  };
}

export function SearchByAddressTab({ navigation }: TabProps) {
  const dispatch = useAppDispatch();
  // Filter, radius and order are read while rendering and passed to the request explicitly, so a
  // search uses the values of the latest render.
  const filter = useAppSelector(filterSelector);
  const radius = useAppSelector(radiusSelector);
  const sortOption = useAppSelector(sortOptionSelector);

  const searchAround = (coordinates: Coordinate, isSearchByCurrentLocation: boolean) =>
    void dispatch(
      searchCraiRequest(coordinates, filter, radius, sortOption, true, 1, true, ({ craiList }, isWanted) => {
        // An answer that is no longer wanted opens neither page, so it can't take the user away
        // from where they are.
        if (!isWanted) return;
        // An empty answer gets its own page, from which going back leads here. The results page is
        // pushed only if it has something to list.
        if (craiList.length === 0) navigation.push('craiNoResultsPage');
        else navigation.push('craiResultsPage', { coordinates, isSearchByCurrentLocation });
      }),
    );
  return <AddressTabContent {...useSearchInput()} onSelect={searchAround} />;
}

export function SearchByInstitutionTab({ navigation }: TabProps) {
  const dispatch = useAppDispatch();
  // Limits the suggestions while the user types. The selected institution is then looked up by its
  // code alone.
  const prefilter = useAppSelector(prefilterSelector);

  // The position comes from the answer and may be unusable for a map. The results page accepts
  // that because of `isSearchByInstitution`, and then offers no map. The same flag hides its bar
  // for sorting and filtering.
  const openInstitution = ({ institutionCode }: SelectedInstitution) =>
    void dispatch(
      searchSelectedCraiInstitution(institutionCode, (lat, lng) =>
        navigation.push('craiResultsPage', { coordinates: { lat, lng }, isSearchByInstitution: true }),
      ),
    );
  // The arrow function adds the prefilter, since `TabContent` knows only the text and the last
  // page.
  return (
    <TabContent
      {...useSearchInput()}
      searchbarPlaceholder="Clinics, Preschool, etc"
      fetchSuggestions={(text, lastPage) => fetchInstitutionSuggestions(text, lastPage, prefilter)}
      suggestionSelectedHandler={openInstitution}
    />
  );
}

const styles = StyleSheet.create({
  page: { flex: 1 },
  heading: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 8, paddingBottom: 16 },
});
