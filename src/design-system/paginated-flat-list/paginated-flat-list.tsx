import { useRef, useState } from 'react';
import { ActivityIndicator, StyleSheet, View } from 'react-native';
import { ThemeSelector } from '../theme';
import { LongList, type LongListProps } from './long-list';

export type PaginatedFlatListProps<Item> = Omit<
  LongListProps<Item>,
  'onEndReached' | 'onEndReachedThreshold' | 'ListFooterComponent'
> & {
  /** Called when the user nears the end. A rejected promise counts as "nothing came". */
  onLoadMoreData?: () => unknown;
  forceShowLoadingIndicator?: boolean;
};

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
    <LongList<Item>
      {...listProps}
      onEndReached={loadMore}
      onEndReachedThreshold={0.5}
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
  end: { height: 68, justifyContent: 'center' },
});
