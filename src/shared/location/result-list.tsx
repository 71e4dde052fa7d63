import { type ComponentProps, useEffect, useRef, useState } from 'react';
import { Animated, type FlatList, StyleSheet, View } from 'react-native';
import { PaginatedFlatList, type PaginatedFlatListProps, type Theme, ThemeSelector } from '@/design-system';
import { ResultListHeader } from './result-list-header';
import { ResultsBar } from './results-bar';
import { useSlidingBar } from './use-sliding-bar';

interface ResultListProps<Item>
  extends Pick<PaginatedFlatListProps<Item>, 'data' | 'keyExtractor' | 'renderItem' | 'onLoadMoreData' | 'testID'> {
  theme?: Theme;
  /** Of the bar, which slides away by as much. */
  barHeight: number;
  /** Without it nothing can be sorted or filtered, and the header stays. */
  bar?: Omit<ComponentProps<typeof ResultsBar>, 'theme' | 'height' | 'opacity'>;
  header: Omit<ComponentProps<typeof ResultListHeader>, 'theme'>;
  /** What the list was searched by. */
  choice: string;
  pageNumber: number;
}

/** What a search around a place has found, under a header that makes room for it. */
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
        style={[styles.header, { backgroundColor }, bar && { transform: [{ translateY: sliding.position }] }]}
      >
        {bar && <ResultsBar {...bar} theme={theme} height={barHeight} opacity={sliding.opacity} />}
        <ResultListHeader {...header} theme={theme} />
      </Animated.View>
      <PaginatedFlatList
        {...listProps}
        {...sliding.listProps}
        // Another list, which is read from its top: covered by the modal, this one can't be scrolled in a browser.
        key={choice}
        ref={list}
        // The header lies over the list: sliding away, it makes room for it.
        ListHeaderComponent={<View style={{ height: headerHeight }} />}
        bounces={false}
        // Rows are heavy, and these fill the view: the others follow once they are there.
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
