import { type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';
import { useNavigation } from '@react-navigation/native';
import { memo } from 'react';
import { useAppDispatch } from '@/base/hooks';
import type { Theme } from '@/design-system';
import { type InboxTypeFilter, inboxItemTypeToFilter } from '../inbox-rules';
import { shownItems } from '../shown-items';
import { ItemRow, type SwipeRows, useSwipeRows } from '../swipe-rows';
import { InboxCard } from './inbox-card';
import { InboxFilterSection } from './inbox-filter-section';
import { deleteMessage, openItem, toggleRead } from './item-actions';
import { ItemList, type ListFrame } from './item-list';

interface Props extends ListFrame {
  list: readonly InboxItem[];
  /** That of a filtered page. Without it the buttons of the categories stand above the items. */
  category?: InboxTypeFilter;
  /** Told of a message that was deleted, to offer that it comes back. */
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
      data={shownItems(list)}
      keyExtractor={({ id }) => `inbox-${id}`}
      ListHeaderComponent={category ? null : <InboxFilterSection title="View by Type" theme={theme} />}
      renderItem={({ item, index }) => (
        // The header counts as the first row.
        <Row {...{ item, category, rows, theme, showSnackbar }} index={index + 1} />
      )}
    />
  );
}

interface RowProps extends Pick<Props, 'category' | 'showSnackbar'> {
  item: InboxItem;
  index: number;
  rows: SwipeRows;
  theme: Theme;
}

const Row = memo(function Row({ item, index, category, rows, theme, showSnackbar }: RowProps) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const isMessage = item.type === InboxItemType.Message;
  const testID = `inbox-${item.type}-${index}`;

  async function toggle() {
    await dispatch(toggleRead(item, category));
    rows.group.closeAll();
  }
  async function remove() {
    if (await dispatch(deleteMessage(item, category))) showSnackbar(item);
  }
  return (
    <ItemRow
      rows={rows}
      item={item}
      index={index}
      testID={testID}
      theme={theme}
      onToggleRead={toggle}
      onDelete={isMessage ? remove : undefined}
    >
      <InboxCard
        theme={theme}
        data={item}
        type={inboxItemTypeToFilter[item.type]}
        testID={testID}
        onPress={() => void dispatch(openItem(item, { isInView: () => navigation.isFocused() }))}
      />
    </ItemRow>
  );
});
