import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Animated, type FlatList, StyleSheet, View } from 'react-native';
import { PaginatedFlatList, type PaginatedFlatListProps, type Theme, ThemeSelector } from '@/design-system';
import { ResultListHeader } from './result-list-header';
import { ResultsBar } from './results-bar';
import { useSlidingBar } from './use-sliding-bar';

interface ResultListProps<Item>
  extends Pick<PaginatedFlatListProps<Item>, 'data' | 'keyExtractor' | 'renderItem' | 'onLoadMoreData' | 'testID'> {
  theme?: Theme;
  /** Height of the bar with the sort and filter buttons. The header slides up by this much. */
  barHeight: number;
  /** The sort and filter buttons. Without them, the header doesn't slide. */
  bar?: Omit<ComponentProps<typeof ResultsBar>, 'theme' | 'height' | 'opacity'>;
  header: Omit<ComponentProps<typeof ResultListHeader>, 'theme'>;
  /** Identifies the current order and filter. A new value starts a new list. */
  choice: string;
  pageNumber: number;
}

/** The results of a search around a place. The header above them slides away as the user scrolls down. */
export function ResultList<Item>(props: ResultListProps<Item>) {
  const { theme, barHeight, bar, header, choice, pageNumber, ...listProps } = props;
  const sliding = useSlidingBar(barHeight);
  const [headerHeight, setHeaderHeight] = useState(2 * barHeight);
  const list = useRef<FlatList<Item>>(null);

  const isFirstPage = pageNumber === 1;
  useEffect(() => {
    if (isFirstPage) list.current?.scrollToOffset({ offset: 0, animated: false });
  }, [isFirstPage]);

  const { Background: backgroundColor } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={[styles.page, { backgroundColor }]}>
      <Animated.View
        onLayout={({ nativeEvent }) => setHeaderHeight(nativeEvent.layout.height)}
        style={[styles.header, { backgroundColor }, bar && { transform: [{ translateY: sliding.headerPos }] }]}
      >
        {bar && <ResultsBar {...bar} theme={theme} height={barHeight} opacity={sliding.opacity} />}
        <ResultListHeader {...header} theme={theme} />
      </Animated.View>
      <PaginatedFlatList
        {...listProps}
        {...sliding.listProps}
        // A new order or filter mounts a new list, which starts at its top. The old one can't be scrolled back in a
        // browser while the modal covers it.
        key={choice}
        ref={list}
        // The header lies above the list. This space keeps the first row below it.
        ListHeaderComponent={<View style={{ height: headerHeight }} />}
        bounces={false}
        // Rows are slow to render. Four fill the screen, the others follow in small batches.
        initialNumToRender={4}
        maxToRenderPerBatch={3}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  header: { position: 'absolute', top: 0, left: 0, right: 0, zIndex: 1 },
});
