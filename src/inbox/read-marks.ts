import type { InboxItem } from '@contracts/notification/inbox-items';
import type { ZonedDateTime } from '@/base/dates/dates';

// Remembers the marks that the user sets while lists are in flight. A list that was requested before the service knew
// of a mark contains the old state, and no later page would correct it.

interface Mark {
  readonly readAt: ZonedDateTime | undefined;
  /** When the service has answered. Lists that are requested after that already contain the mark. */
  settledAt: number;
}

let moment = 0;
const marks = new Map<string, Mark>();

/** Wraps the request that sends a mark to the service. */
export async function whileMarking<T>(
  { id }: InboxItem,
  readAt: ZonedDateTime | undefined,
  send: () => Promise<T>,
): Promise<T> {
  const mark = { readAt, settledAt: Number.POSITIVE_INFINITY };
  marks.set(id, mark);
  try {
    return await send();
  } finally {
    moment += 1;
    mark.settledAt = moment;
  }
}

/** Wraps the request for a list, and applies the marks that its answer doesn't contain yet. */
export async function withMarks(ask: () => Promise<InboxItem[]>): Promise<InboxItem[]> {
  const askedAt = moment;
  const items = await ask();
  return items.map((item) => {
    const mark = marks.get(item.id);
    return mark && askedAt < mark.settledAt ? { ...item, lastReadAt: mark.readAt } : item;
  });
}
