import type { InboxActionItem } from '@contracts/notification/inbox-items';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getFormattedDate } from '@/base/dates/date-formats';
import { useAppDispatch } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { isActionItem, Timeline, type TimelineWords } from '../timeline';
import { tryTo } from '../try-to';
import { getActionItemAgain, InboxApiClient } from './inbox-client';
import { getActionItemsAndUnreadCountRequest } from './inbox-loading';
import { formatStatusAndRenderStatusPill } from './status-pill';

declare module '@/base/route-params' {
  interface RouteParams {
    inboxTimelinePage: { actionItem: InboxActionItem };
  }
}

const words: TimelineWords = {
  statusPill: formatStatusAndRenderStatusPill,
  dateOf: ({ timestamp }) => getFormattedDate(timestamp, true),
};

export function TimelinePage({ navigation, route }: RouteScreenProps<'inboxTimelinePage'>) {
  const actionItem = route.params?.actionItem;
  useNotFoundInstead(navigation, !isActionItem(actionItem));
  if (!isActionItem(actionItem)) return null;
  return <ReloadingTimeline opened={actionItem} />;
}

/** Reloads the item when the user comes back, because the link in an entry may have led them to change it. */
function ReloadingTimeline({ opened }: { opened: InboxActionItem }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  // A push message can pass another item, or a newer state, to the open page. The reloaded item is dropped then.
  const [reloaded, setReloaded] = useState({ opened, actionItem: opened });
  const hasAppeared = useRef(false);

  const appear = useEffectEvent(() => {
    if (hasAppeared.current) {
      void tryTo(async () => {
        const { refId, agency } = opened;
        const newest = await getActionItemAgain(refId, agency);
        if (isActionItem(newest)) setReloaded({ opened, actionItem: newest });
        await InboxApiClient.markActionItemAsReadWithAsyncAuth(refId, agency, false, { inBackground: true });
        await dispatch(getActionItemsAndUnreadCountRequest(true, { inBackground: true }));
      });
    }
    hasAppeared.current = true;
  });
  useEffect(() => {
    if (isFocused) appear();
  }, [isFocused]);
  const actionItem = reloaded.opened === opened ? reloaded.actionItem : opened;
  return <Timeline key={actionItem.refId} actionItem={actionItem} words={words} />;
}
