import { type Ref, useRef, useState } from 'react';
import { ActivityIndicator, FlatList, type FlatListProps, StyleSheet } from 'react-native';
import { ThemeSelector } from '../theme';

export type PaginatedFlatListProps<Item> = Omit<
  FlatListProps<Item>,
  'onEndReached' | 'onEndReachedThreshold' | 'ListFooterComponent'
> & {
  /** Called when the user nears the end. A rejected promise counts as "nothing came". */
  onLoadMoreData?: () => unknown;
  forceShowLoadingIndicator?: boolean;
  ref?: Ref<FlatList<Item>>;
};

/** A few rows at a time, and only those near the view: with the list's own values frames are dropped in a long one. */
const SMOOTH = { initialNumToRender: 12, maxToRenderPerBatch: 8, updateCellsBatchingPeriod: 16, windowSize: 5 };

/** A list that asks for more as the user nears its end, one page at a time. */
export function PaginatedFlatList<Item>(props: PaginatedFlatListProps<Item>) {
  const { onLoadMoreData, forceShowLoadingIndicator = false, ...listProps } = props;
  const { data } = listProps;
  const [isLoading, setLoading] = useState(false);
  const pending = useRef<{ data: typeof data }>(undefined);

  async function loadMore() {
    // The end is reported again with every bounce. Of other items, such as those of a new filter, it is reported once,
    // and the load for the old ones must not swallow that.
    if (!onLoadMoreData || (pending.current && pending.current.data === data)) return;
    const load = { data };
    pending.current = load;
    setLoading(true);
    try {
      await onLoadMoreData();
    } catch {
      // Callers refuse on purpose while another load of theirs runs, and show their own failures.
    } finally {
      if (pending.current === load) {
        pending.current = undefined;
        setLoading(false);
      }
    }
  }

  return (
    <FlatList<Item>
      {...SMOOTH}
      {...listProps}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
      ListFooterComponent={isLoading || forceShowLoadingIndicator ? <LoadingIndicator /> : null}
    />
  );
}

function LoadingIndicator() {
  return (
    <ActivityIndicator
      accessibilityRole="progressbar"
      accessibilityLabel="Loading"
      color={ThemeSelector.getThemeStyle().IconColors.Primary}
      style={styles.indicator}
    />
  );
}

const styles = StyleSheet.create({
  indicator: { paddingVertical: 24 },
});
