import type { ContentSummaryApiDomain } from '@contracts/content/content-summaries';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import { PaginatedFlatList, type PaginatedFlatListProps } from '@/design-system';

type ListProps = PaginatedFlatListProps<ContentSummaryApiDomain>;

const TrackedList = withScrollableTracker({ flex: 1 })<ListProps>(PaginatedFlatList);

interface ContentListProps extends Pick<ListProps, 'onLoadMoreData' | 'forceShowLoadingIndicator' | 'testID'> {
  content: readonly ContentSummaryApiDomain[];
  /** Should stay the same function, or all cards re-render. */
  renderCard: ListProps['renderItem'];
}

/** A list of articles or schemes that loads further pages. */
export const ContentList = ({ content, renderCard, ...list }: ContentListProps) => (
  <TrackedList {...list} data={content} keyExtractor={({ id }, index) => `${id}_${index}`} renderItem={renderCard} />
);
