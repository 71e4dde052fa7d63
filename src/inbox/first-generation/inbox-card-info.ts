import type { InboxActionItem, InboxMessage } from '@contracts/notification/inbox-items';
import { getFormattedDate } from '@/base/dates/date-formats';
import { cardIsUnread } from '../inbox-rules';

/** What a card of the first generation shows, in English. */
export interface CardInfo {
  title: string;
  message: string;
  timestamp: string | null;
  unread: boolean;
  subtitle?: string;
  targetName?: string;
  dueDate?: string | null;
  status?: string;
}

function actionItemInfo({ entries: [entry], lastReadAt }: InboxActionItem): CardInfo {
  if (!entry) return { title: '', message: '', timestamp: null, unread: false };
  return {
    title: entry.title?.EN ?? '',
    subtitle: entry.subtitle?.EN,
    targetName: entry.targetName?.EN,
    message: entry.message?.EN ?? '',
    timestamp: getFormattedDate(entry.timestamp),
    dueDate: entry.dueDate ? getFormattedDate(entry.dueDate, true) : '',
    unread: cardIsUnread(entry.timestamp, lastReadAt),
    status: entry.status,
  };
}

/** An action item is what its first entry says; a message has texts of its own. */
export function getCardInfo(item: InboxActionItem | InboxMessage): CardInfo {
  if ('entries' in item) return actionItemInfo(item);
  const { title, message, timestamp, lastReadAt } = item;
  return {
    title: title?.EN ?? '',
    message: message?.EN ?? '',
    timestamp: getFormattedDate(timestamp),
    unread: cardIsUnread(timestamp, lastReadAt),
  };
}
