import type { InboxActionItem } from '@contracts/notification/inbox-items';
import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { getFormattedDate } from '@/base/dates/date-formats';
import { useAppDispatch } from '@/base/hooks';
import type { RouteScreenProps } from '@/base/route-params';
import { isDone } from '../is-done';
import { isActionItem, Timeline, type TimelineWords } from '../timeline';
import { getActionItemAgain, getActionItemsAndUnreadCountRequest, InboxApiClient } from './inbox-client';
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

export function TimelinePage({ route }: RouteScreenProps<'inboxTimelinePage'>) {
  const actionItem = route.params?.actionItem;
  if (!isActionItem(actionItem)) return null;
  // A message may bring another item to the page that is open: that one starts from the beginning.
  return <ReloadingTimeline key={`${actionItem.agency} ${actionItem.refId}`} opened={actionItem} />;
}

/** What the user does on the way that an entry leads may have moved the item on. */
function ReloadingTimeline({ opened }: { opened: InboxActionItem }) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const [actionItem, setActionItem] = useState(opened);
  const hasAppeared = useRef(false);

  const appear = useEffectEvent(() => {
    if (hasAppeared.current) {
      void isDone(async () => {
        const { refId, agency } = opened;
        const newest = await getActionItemAgain(refId, agency);
        if (isActionItem(newest)) setActionItem(newest);
        await InboxApiClient.markActionItemAsReadWithAsyncAuth(refId, agency);
        await dispatch(getActionItemsAndUnreadCountRequest());
      });
    }
    hasAppeared.current = true;
  });
  useEffect(() => {
    if (isFocused) appear();
  }, [isFocused]);
  return <Timeline actionItem={actionItem} words={words} />;
}
