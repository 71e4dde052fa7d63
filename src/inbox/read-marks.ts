import type { InboxItem } from '@contracts/notification/inbox-items';
import type { ZonedDateTime } from '@/base/dates/dates';

/**
 * What the user marks while lists are on their way. A list that was asked for before the service knew of a mark shows the
 * item as it was, and no later page would correct that.
 */
interface Mark {
  readonly readAt: ZonedDateTime | undefined;
  /** Lists asked for later are right by themselves. */
  settledAt: number;
}

let moment = 0;
const marks = new Map<string, Mark>();

/** Stands around the request that tells the service of the mark. */
export async function whileMarking<T>(
  { id }: InboxItem,
  readAt: ZonedDateTime | undefined,
  tell: () => Promise<T>,
): Promise<T> {
  const mark = { readAt, settledAt: Number.POSITIVE_INFINITY };
  marks.set(id, mark);
  try {
    return await tell();
  } finally {
    moment += 1;
    mark.settledAt = moment;
  }
}

/** Stands around the request for a list. */
export async function withMarks(ask: () => Promise<InboxItem[]>): Promise<InboxItem[]> {
  const askedAt = moment;
  const items = await ask();
  return items.map((item) => {
    const mark = marks.get(item.id);
    return mark && askedAt < mark.settledAt ? { ...item, lastReadAt: mark.readAt } : item;
  });
}
