import type { InboxActionItem, InboxMessage } from '@contracts/notification/inbox-items';
import { getFormattedDate } from '@/base/dates/date-formats';
import { cardIsUnread } from '../inbox-rules';

/** The contents of a card in the first inbox generation. The texts are in English. */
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

/** Returns the contents of a card. An action item has its texts in its first entry, a message has its own. */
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
