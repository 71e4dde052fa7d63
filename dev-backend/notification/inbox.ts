import { InboxActionItemEntry, InboxItem, InboxItemType } from '../../contracts/notification/inbox-items';
import { type Person, people } from '../data/people';
import { personAttributes } from '../person-data/person-records';
import type { createPush } from '../push';
import { hoursAgo, sampleItems } from './sample-items';

export type NewItem = Pick<InboxItem, 'type' | 'agency' | 'lastReadAt' | 'archivedAt'> & {
  /** The newest first. */
  entries: Partial<InboxActionItemEntry>[];
};

type News = Pick<InboxActionItemEntry, 'title' | 'message'> &
  Partial<InboxActionItemEntry> &
  Partial<Pick<InboxItem, 'type' | 'agency'>>;

/** What a press on the push message opens. For a web page, that is the inbox, since its address is still relative. */
function pushData({ type, refId, agency, entries: [entry] }: InboxItem): Record<string, string> {
  const action = entry?.action?.payload?.url ? undefined : entry?.action;
  const isMessage = type === InboxItemType.Message;
  const payload = {
    ...(isMessage && action?.payload),
    type: isMessage ? 'message' : 'actionItem',
    refId,
    agency,
  };
  return {
    route: (isMessage && action?.route) || 'inboxListingPage_New',
    pageTitle: action?.pageTitle ?? '',
    payload: JSON.stringify(payload),
  };
}

/** Keeps the inbox of each person. */
export function createInbox(push: ReturnType<typeof createPush>) {
  let lastId = 4000;

  function createItem(person: Person, { entries, ...item }: NewItem): InboxItem {
    lastId += 1;
    const id = `inbox-${lastId}`;
    return new InboxItem({
      ...item,
      id,
      jwdxqb: personAttributes(person).jwdxqb.value,
      refId: `${item.agency}/${lastId}`,
      ...(item.type !== InboxItemType.Message && { pubId: `EST-${lastId}` }),
      notifiedAt: entries[0]?.timestamp,
      entries: entries.map((entry, index) => new InboxActionItemEntry({ ...entry, id: `${id}-${index}` })),
    });
  }

  const everybody = new Map(people().map((person) => [person.key, person]));
  const inboxes = new Map(
    [...everybody].map(([key, person]) => [key, sampleItems(person).map((item) => createItem(person, item))]),
  );

  return {
    /** The newest first. Includes deleted items. */
    of: (key: string): readonly InboxItem[] => inboxes.get(key) ?? [],

    /**
     * Adds an item to a person's inbox, and sends a push message about it. Without a type, the item is a message.
     *
     *     inbox.add(person.key, { title: { EN: 'Payment received' }, message: { EN: 'Thank you.' } });
     */
    add(key: string, { type = InboxItemType.Message, agency = 'KINDORA', ...entry }: News): void {
      const person = everybody.get(key);
      if (!person) throw new Error(`Nobody has the key "${key}"`);
      const item = createItem(person, { type, agency, entries: [{ timestamp: hoursAgo(0), ...entry }] });
      inboxes.get(key)?.unshift(item);
      push.send({ title: entry.title.EN, body: entry.message.EN, data: pushData(item), to: key });
    },
  };
}
