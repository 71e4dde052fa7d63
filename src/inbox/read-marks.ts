import type { InboxItem } from '@contracts/notification/inbox-items';
import type { ZonedDateTime } from '@/base/dates/dates';
import { type Answer, getNextOrder } from './answer-order';

// Remembers the marks that the user sets while lists are in flight. A list that was requested before the service knew
// of a mark contains the old state, and no later page would correct it.

interface Mark {
  readonly readAt: ZonedDateTime | undefined;
  /** The order of the first request whose answer contains the mark. Infinite until the service has answered. */
  knownFrom: number;
}

const marks = new Map<string, Mark>();

/** Wraps the request that sends a mark to the service. */
export async function whileMarking<T>(
  { id }: InboxItem,
  readAt: ZonedDateTime | undefined,
  send: () => Promise<T>,
): Promise<T> {
  const mark = { readAt, knownFrom: Number.POSITIVE_INFINITY };
  marks.set(id, mark);
  try {
    return await send();
  } finally {
    mark.knownFrom = getNextOrder();
  }
}

/** Applies the marks that the answer doesn't contain yet. Call this when you store the list, not before. */
export const withMarks = ({ order, value: items }: Answer<readonly InboxItem[]>): InboxItem[] =>
  items.map((item) => {
    const mark = marks.get(item.id);
    return mark && order < mark.knownFrom ? { ...item, lastReadAt: mark.readAt } : item;
  });
