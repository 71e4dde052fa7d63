import type { InboxItem } from '@contracts/notification/inbox-items';
import { View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import type { InboxTypeFilter } from '../inbox-rules';
import { useSwipeRows } from '../swipe-rows';
import { InboxFilterSection } from './inbox-filter-section';
import { InboxRow } from './inbox-row';
import { ItemList, type ListFrame } from './item-list';

interface Props extends ListFrame {
  list: readonly InboxItem[];
  /** The category of the page. Without one, buttons for the categories are shown above the items. */
  category?: InboxTypeFilter;
  /** Called with a deleted message, to offer an undo. */
  showSnackbar: (item: InboxItem) => void;
}

export function InboxSwipeList({ list, category, showSnackbar, ...frame }: Props) {
  const { theme } = frame;
  const { rows, isSwiping } = useSwipeRows();
  return (
    <ItemList
      {...frame}
      rows={rows}
      isSwiping={isSwiping}
      data={list}
      keyExtractor={({ id }) => `inbox-${id}`}
      ListHeaderComponent={
        category ? null : (
          <View {...testPropsWithTestIdByOS('inbox-swipe-row-filter-component')}>
            <InboxFilterSection title="View by Type" theme={theme} />
          </View>
        )
      }
      renderItem={({ item, index }) => (
        // The header counts as the first row.
        <InboxRow {...{ item, category, rows, theme, showSnackbar }} index={index + 1} />
      )}
    />
  );
}
