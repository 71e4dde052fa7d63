import type { InboxMessage } from '@contracts/notification/inbox-items';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { ZonedDateTime } from '@/base/dates/dates';
import { useAppDispatch } from '@/base/hooks';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { LongList, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';
import { ItemRow, type SwipeRows, useSwipeRows } from '../swipe-rows';
import { EmptyTab } from './empty-tab';
import { InboxCard } from './inbox-card';
import { archiveMessage, openMessage, toggleRead } from './item-actions';

interface Props {
  theme: Theme;
  list: readonly InboxMessage[];
  /** Called with a deleted message, to offer an undo. */
  showSnackbar: (message: InboxMessage) => void;
}

export function MessagesList({ theme, list, showSnackbar }: Props) {
  const { rows, isSwiping } = useSwipeRows();
  const title = useTranslation(NotificationsKeys.noMessageTitle);
  const description = useTranslation(NotificationsKeys.noMessageDescription);
  if (list.length === 0) return <EmptyTab theme={theme} type="message" title={title} description={description} />;
  return (
    <View {...testPropsWithTestIdByOS('inbox-message-swipe-list')} style={styles.list}>
      <LongList
        {...testPropsWithTestIdByOS('inbox-list-message')}
        data={list}
        keyExtractor={({ id }) => `inbox-${id}`}
        scrollEnabled={!isSwiping}
        renderItem={({ item, index }) => <Row {...{ item, index, rows, theme, showSnackbar }} />}
      />
    </View>
  );
}

interface RowProps extends Pick<Props, 'theme' | 'showSnackbar'> {
  item: InboxMessage;
  index: number;
  rows: SwipeRows;
}

const Row = memo(function Row({ item, index, rows, theme, showSnackbar }: RowProps) {
  const dispatch = useAppDispatch();
  const testID = `inbox-message-${index}`;

  function toggle() {
    rows.group.closeAll();
    void dispatch(toggleRead(item));
  }
  async function remove() {
    if (!(await dispatch(archiveMessage(item, ZonedDateTime.now())))) return;
    // After a failed reload the message is still listed. Close its row, because no card opens while a row is open.
    rows.group.closeAll();
    showSnackbar(item);
  }
  function open() {
    // While a row is open, a tap is meant for its buttons.
    if (rows.open.size === 0) void dispatch(openMessage(item));
  }
  return (
    <ItemRow
      rows={rows}
      item={item}
      index={index}
      testID={testID}
      theme={theme}
      onToggleRead={toggle}
      onDelete={remove}
    >
      <InboxCard theme={theme} data={item} testID={testID} onPress={open} />
    </ItemRow>
  );
});

const styles = StyleSheet.create({ list: { flex: 1 } });
