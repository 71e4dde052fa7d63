import { type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';
import { memo } from 'react';
import { useAppDispatch } from '@/base/hooks';
import type { Theme } from '@/design-system';
import { type InboxTypeFilter, inboxItemTypeToFilter } from '../inbox-rules';
import { ItemRow, type SwipeRows } from '../swipe-rows';
import { InboxCard } from './inbox-card';
import { deleteMessage, openItem, toggleRead } from './item-actions';

interface Props {
  item: InboxItem;
  /** See `openItem`. */
  isComplete?: boolean;
  index: number;
  /** The category of the page. Undefined on the page with all items. */
  category?: InboxTypeFilter;
  rows: SwipeRows;
  theme: Theme;
  /** Called with a deleted message, to offer an undo. */
  showSnackbar?: (item: InboxItem) => void;
}

/** An item with its actions. Only messages can be deleted. */
export const InboxRow = memo(function InboxRow(props: Props) {
  const { item, isComplete, index, category, rows, theme, showSnackbar } = props;
  const dispatch = useAppDispatch();
  const testID = `inbox-${item.type}-${index}`;

  async function toggle() {
    await dispatch(toggleRead(item, category));
    rows.group.closeAll();
  }
  async function remove() {
    if (await dispatch(deleteMessage(item, category))) showSnackbar?.(item);
  }
  return (
    <ItemRow
      rows={rows}
      item={item}
      index={index}
      testID={testID}
      theme={theme}
      onToggleRead={toggle}
      onDelete={item.type === InboxItemType.Message ? remove : undefined}
    >
      <InboxCard
        theme={theme}
        data={item}
        type={inboxItemTypeToFilter[item.type]}
        testID={testID}
        onPress={() => void dispatch(openItem(item, isComplete))}
      />
    </ItemRow>
  );
});
