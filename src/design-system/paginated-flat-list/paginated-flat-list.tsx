import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { ThemeSelector } from '../theme';
import { LongList, type LongListProps } from './long-list';

export type PaginatedFlatListProps<Item> = Omit<LongListProps<Item>, 'onEndReached' | 'ListFooterComponent'> & {
  /** Called when the user nears the end. A promise holds the next call back until it has ended, in whatever way. */
  onLoadMoreData?: () => unknown;
  forceShowLoadingIndicator?: boolean;
};

/** In heights of the list. */
const NEAR = 0.5;

/**
 * A list that asks for more as the user nears its end, one page at a time. A page that hasn't come is asked for again when
 * the user has left the end and comes back to it, and never before.
 */
export function PaginatedFlatList<Item>(props: PaginatedFlatListProps<Item>) {
  const { onLoadMoreData, forceShowLoadingIndicator = false, onEndReachedThreshold, onScroll, ...listProps } = props;
  const { data, keyExtractor } = listProps;
  const threshold = onEndReachedThreshold ?? NEAR;
  const [isLoading, setLoading] = useState(false);
  /** Which item was the last when the next page was asked for, as long as the user stays there. */
  const asked = useRef<{ after: unknown; isUnderWay: boolean }>(undefined);
  const last = data?.[data.length - 1];
  const after = last && (keyExtractor?.(last, data.length - 1) ?? last);
  useEffect(() => {
    // The list has gone on. One that is refreshed ends with the same item once more.
    if (asked.current && asked.current.after !== after) asked.current.after = undefined;
  }, [after]);

  async function loadMore() {
    // The toolkit reports the end again with every bounce, and whenever another page has covered the list.
    if (!onLoadMoreData || after === asked.current?.after) return;
    const load = { after, isUnderWay: true };
    asked.current = load;
    setLoading(true);
    try {
      await onLoadMoreData();
    } catch {
      // Callers refuse on purpose while another load of theirs runs, and show their own failures.
    } finally {
      load.isUnderWay = false;
      // Other items, such as those of a new filter, have an end of their own.
      if (asked.current === load) setLoading(false);
    }
  }

  function follow(event: NativeSyntheticEvent<NativeScrollEvent>) {
    const { contentOffset, contentSize, layoutMeasurement } = event.nativeEvent;
    const distance = contentSize.height - layoutMeasurement.height - contentOffset.y;
    if (distance > threshold * layoutMeasurement.height && !asked.current?.isUnderWay) asked.current = undefined;
    onScroll?.(event);
  }

  return (
    <LongList<Item>
      {...listProps}
      onScroll={follow}
      onEndReached={loadMore}
      onEndReachedThreshold={threshold}
      ListFooterComponent={
        // Its height never changes: the list would take another one for new rows, and ask for more at once.
        onLoadMoreData || forceShowLoadingIndicator ? (
          <View style={styles.end}>{(isLoading || forceShowLoadingIndicator) && <LoadingIndicator />}</View>
        ) : null
      }
    />
  );
}

function LoadingIndicator() {
  return (
    <ActivityIndicator
      accessibilityRole="progressbar"
      accessibilityLabel="Loading"
      color={ThemeSelector.getThemeStyle().IconColors.Primary}
    />
  );
}

const styles = StyleSheet.create({
  end: { height: 76, justifyContent: 'center' },
});
