import { StyleSheet, View } from 'react-native';
import type { Theme } from '@/design-system';
import type { Coordinates } from '../device/position';
import { CurrentLocation } from './current-location';
import { SearchBar } from './search-bar';
import { SuggestionResults } from './suggestion-results';
import { type SuggestionSource, useSuggestions } from './use-suggestions';

export interface TabContentProps<Data> extends SuggestionSource<Data> {
  theme?: Theme;
  searchbarPlaceholder: string;
  updateSearchInput: (text: string) => void;
  /** True from a keystroke until the suggestions for the text have arrived. */
  isUserTyping: boolean;
  suggestionSelectedHandler: (data: Data) => void;
  /** With this callback, users can also search around their own position. */
  onCurrentLocation?: (position: Coordinates, isSearchByCurrentLocation: true) => void;
}

/** A search bar with suggestions for the user's text. */
export function TabContent<Data>(props: TabContentProps<Data>) {
  const { theme, searchInput, onCurrentLocation } = props;
  const { isLoading, onEnter, ...suggestions } = useSuggestions(props);
  return (
    <View testID="tabContent" style={styles.tab}>
      <SearchBar
        theme={theme}
        placeHolder={props.searchbarPlaceholder}
        searchInput={searchInput}
        updateSearchInput={props.updateSearchInput}
        isLoading={isLoading}
        onEnter={onEnter}
      />
      {onCurrentLocation && <CurrentLocation theme={theme} onPressHandler={onCurrentLocation} />}
      <View testID="resultContainer" style={styles.results}>
        <SuggestionResults
          theme={theme}
          searchInput={searchInput}
          isUserTyping={props.isUserTyping}
          suggestionSelectedHandler={props.suggestionSelectedHandler}
          {...suggestions}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  tab: { flex: 1 },
  results: { flex: 1 },
});
