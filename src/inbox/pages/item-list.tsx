import { type Ref, useEffect, useState } from 'react';
import type { FlatList, NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { PaginatedFlatList, type PaginatedFlatListProps, type Theme, ThemeSelector } from '@/design-system';
import { PullToRefresh } from '@/platform/ui/pull-to-refresh';
import { LoadingIndicator } from '@/shared/widgets/loading-indicator';
import type { SwipeRows } from '../swipe-rows';

/** The props that every list of the inbox gets from `InboxItemList`. */
export interface ListFrame {
  ref?: Ref<FlatList>;
  theme: Theme;
  isLoading: boolean;
  refreshing: boolean;
  onRefresh: () => void;
  onScroll: (event: NativeSyntheticEvent<NativeScrollEvent>) => void;
  onScrollEndReached: () => Promise<void>;
}

type Props<Row> = ListFrame &
  Pick<PaginatedFlatListProps<Row>, 'data' | 'renderItem' | 'keyExtractor' | 'ListHeaderComponent'> & {
    rows: SwipeRows;
    isSwiping: boolean;
  };

/** A list whose rows can be swiped open. */
export function ItemList<Row>(props: Props<Row>) {
  const { theme, isLoading, refreshing, onRefresh, onScroll, onScrollEndReached, rows, isSwiping, ...list } = props;
  const [isFirstDrawing, setFirstDrawing] = useState(true);
  useEffect(() => setFirstDrawing(false), []);
  if (isFirstDrawing && isLoading) return <LoadingIndicator backgroundColor="transparent" />;
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <PaginatedFlatList<Row>
      {...testPropsWithTestIdByOS('inbox-list-items')}
      {...list}
      scrollEnabled={!isSwiping}
      scrollEventThrottle={16}
      onScroll={(event) => {
        if (isSwiping) return;
        onScroll(event);
        rows.group.closeAll();
      }}
      onLoadMoreData={onScrollEndReached}
      onEndReachedThreshold={0.25}
      refreshControl={<PullToRefresh refreshing={refreshing} onRefresh={onRefresh} />}
      style={{ backgroundColor: Background }}
    />
  );
}
