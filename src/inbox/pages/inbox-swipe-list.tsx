import type { InboxItem } from '@contracts/notification/inbox-items';
import { View } from 'react-native';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { inboxItemTypeToFilter } from '../inbox-rules';
import { useSwipeRows } from '../swipe-rows';
import { InboxFilterSection } from './inbox-filter-section';
import { InboxRow } from './inbox-row';
import { ItemList, type ListFrame } from './item-list';

interface Props extends ListFrame {
  list: readonly InboxItem[];
  /** Whether this is the whole inbox, with buttons for the categories above the items. */
  showFilterSection: boolean;
  /** Called with a deleted message, to offer an undo. */
  showSnackbar: (item: InboxItem) => void;
}

export function InboxSwipeList({ list, showFilterSection, showSnackbar, ...frame }: Props) {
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
        showFilterSection ? (
          <View {...testPropsWithTestIdByOS('inbox-swipe-row-filter-component')}>
            <InboxFilterSection title="View by Type" theme={theme} />
          </View>
        ) : null
      }
      renderItem={({ item, index }) => (
        // The header counts as the first row.
        <InboxRow
          {...{ item, rows, theme, showSnackbar }}
          category={showFilterSection ? undefined : inboxItemTypeToFilter[item.type]}
          index={index + 1}
        />
      )}
    />
  );
}
