import { useEffect } from 'react';
import { StyleSheet, TouchableOpacity, View } from 'react-native';
import { PaginatedFlatList, Text, type Theme, ThemeSelector } from '@/design-system';
import { announceOnPhones } from '@/platform/accessibility';
import { os } from '@/platform/device';
import { TextHighlighter } from '@/platform/ui/text-highlighter';

export interface SuggestionItem<Data> {
  /** One or two lines, separated by a line break. The user's words are highlighted in the first line only. */
  text: string;
  dataToPassBack: Data;
}

export interface SuggestionResultsProps<Data> {
  theme?: Theme;
  searchInput: string;
  totalRecords: number;
  suggestionResults: readonly SuggestionItem<Data>[];
  isUserTyping: boolean;
  suggestionSelectedHandler: (data: Data) => void;
  /** If this returns a promise, the list asks for no more until the promise has settled. */
  loadMore: () => unknown;
  isInitialDataLoaded: boolean;
}

/** Shorter texts are not searched for. */
export const MIN_SEARCH_LENGTH = 3;

function ResultCount({ theme, text }: { theme?: Theme; text: string }) {
  // iPhones have no live regions.
  useEffect(() => {
    if (os === 'ios') announceOnPhones(text);
  }, [text]);
  return (
    <Text.H5 theme={theme} accessibilityLiveRegion="polite">
      {text}
    </Text.H5>
  );
}

/** The number of places that match the user's text, and the places. More load as the user scrolls. */
export function SuggestionResults<Data>(props: SuggestionResultsProps<Data>) {
  const { theme, searchInput, totalRecords, suggestionResults, suggestionSelectedHandler, loadMore } = props;
  if (searchInput.length < MIN_SEARCH_LENGTH || props.isUserTyping || !props.isInitialDataLoaded) return null;
  const { ViewColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  const border = { borderColor: ViewColors.Page.Primary.Border };
  const searchWords = searchInput.split(' ');
  return (
    <View style={styles.container}>
      <View style={[styles.count, border]}>
        <ResultCount theme={theme} text={`${totalRecords || 'No'} results for "${searchInput}"`} />
      </View>
      {suggestionResults.length > 0 && (
        <PaginatedFlatList
          data={suggestionResults}
          keyExtractor={(_, index) => String(index)}
          onLoadMoreData={loadMore}
          bounces={false}
          keyboardDismissMode="on-drag"
          keyboardShouldPersistTaps="handled"
          style={{ backgroundColor: ViewColors.Page.Secondary.Background }}
          renderItem={({ item: { text, dataToPassBack }, index }) => {
            const [first = '', second] = text.split('\n');
            const isLast = index === suggestionResults.length - 1;
            return (
              <TouchableOpacity
                accessibilityRole="button"
                onPress={() => suggestionSelectedHandler(dataToPassBack)}
                style={[styles.row, border, isLast && styles.lastRow]}
              >
                <TextHighlighter
                  allowFontScaling={false}
                  textToHighlight={first}
                  searchWords={searchWords}
                  style={TextStyles.body}
                  highlightStyle={TextStyles.bodySemiBold}
                />
                {second !== undefined && <Text.Body theme={theme}>{second}</Text.Body>}
              </TouchableOpacity>
            );
          }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  container: { flex: 1 },
  count: { paddingHorizontal: 20, paddingVertical: 8, borderTopWidth: 1, borderBottomWidth: 1 },
  row: { paddingHorizontal: 20, paddingVertical: 12, borderBottomWidth: 1 },
  lastRow: { marginBottom: 8 },
});
