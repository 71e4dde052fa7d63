import { useEffect, useRef, useState } from 'react';
import { ActivityIndicator, type NativeScrollEvent, type NativeSyntheticEvent, StyleSheet, View } from 'react-native';
import { ThemeSelector } from '../theme';
import { LongList, type LongListProps } from './long-list';

export type PaginatedFlatListProps<Item> = Omit<LongListProps<Item>, 'onEndReached' | 'ListFooterComponent'> & {
  /** Called near the end of the list. If it returns a promise, the next call waits until that has settled. */
  onLoadMoreData?: () => unknown;
  forceShowLoadingIndicator?: boolean;
};

/** A multiple of the list's height. */
const NEAR = 0.5;

/**
 * A list that loads a further page when the user nears its end. If a page doesn't arrive, the list asks for it again
 * only after the user has scrolled away from the end and back.
 */
export function PaginatedFlatList<Item>(props: PaginatedFlatListProps<Item>) {
  const { onLoadMoreData, forceShowLoadingIndicator = false, onEndReachedThreshold, onScroll, ...listProps } = props;
  const { data, keyExtractor } = listProps;
  const threshold = onEndReachedThreshold ?? NEAR;
  const [isLoading, setLoading] = useState(false);
  /** The last item when the next page was requested. Forgotten when the user scrolls away from the end. */
  const asked = useRef<{ after: unknown; isUnderWay: boolean }>(undefined);
  const last = data?.[data.length - 1];
  const after = last && (keyExtractor?.(last, data.length - 1) ?? last);
  useEffect(() => {
    // The list has changed. Forget the item, because a refreshed list may end with it again.
    if (asked.current && asked.current.after !== after) asked.current.after = undefined;
  }, [after]);

  async function loadMore() {
    // `FlatList` reports the end again with every bounce, and after another page has covered the list.
    if (!onLoadMoreData || after === asked.current?.after) return;
    const load = { after, isUnderWay: true };
    asked.current = load;
    setLoading(true);
    try {
      await onLoadMoreData();
    } catch {
      // Callers may reject while another of their loads is running. They show their errors themselves.
    } finally {
      load.isUnderWay = false;
      // When the items have changed meanwhile, for instance with a new filter, a newer load may be running.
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
        // The footer has a fixed height: the list would take a change for new rows, and ask for more immediately.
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
