import type { InboxActionItem } from '@contracts/notification/inbox-items';
import { useAppDispatch } from '@/base/hooks';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { LongList, type Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { NotificationsKeys } from '@/i18n/translation-keys';
import { EmptyTab } from './empty-tab';
import { InboxCard } from './inbox-card';
import { openActionItem } from './item-actions';

interface Props {
  theme: Theme;
  list: readonly InboxActionItem[];
}

export function ActionItemList({ theme, list }: Props) {
  const dispatch = useAppDispatch();
  const title = useTranslation(NotificationsKeys.noAiTitle);
  const description = useTranslation(NotificationsKeys.noAiDescription);
  if (list.length === 0) return <EmptyTab theme={theme} type="actionItem" title={title} description={description} />;
  return (
    <LongList
      {...testPropsWithTestIdByOS('inbox-list-actionItem')}
      data={list}
      keyExtractor={({ id }) => `inbox-${id}`}
      renderItem={({ item, index }) => (
        <InboxCard
          theme={theme}
          data={item}
          testID={`action-item-${index}`}
          onPress={() => void dispatch(openActionItem(item))}
        />
      )}
    />
  );
}
