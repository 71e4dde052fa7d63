import type { InboxActionItem } from '@contracts/notification/inbox-items';
import type { RouteScreenProps } from '@/base/route-params';
import { useNotFoundInstead } from '@/navigation/helpers/use-page-instead';
import { getFormattedDate } from '../inbox-card-info';
import { formatStatusAndRenderStatusPill } from '../status-pills';
import { isActionItem, Timeline, type TimelineWords } from '../timeline';

declare module '@/base/route-params' {
  interface RouteParams {
    inboxTimelinePage_New: { actionItem: InboxActionItem };
  }
}

const words: TimelineWords = {
  statusPill: formatStatusAndRenderStatusPill,
  dateOf: ({ timestamp }) => getFormattedDate(timestamp, 'd MMM yyyy'),
};

export function TimelinePage({ navigation, route }: RouteScreenProps<'inboxTimelinePage_New'>) {
  const actionItem = route.params?.actionItem;
  useNotFoundInstead(navigation, !isActionItem(actionItem));
  if (!isActionItem(actionItem)) return null;
  return <Timeline key={actionItem.refId} actionItem={actionItem} words={words} />;
}
