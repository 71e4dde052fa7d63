/*
 * Serves the inbox of the signed-in person: lists, counts and single items, and changes to when
 * something was read or archived. Each route goes through `respond`, which reads and validates the
 * parameters, hands them to a small function together with the person's items, and sends the
 * result. Changes are written into the stored items themselves, so the next list or count shows
 * them. The code relies on the newest item and the newest entry coming first.
 */
import { type Context, Hono } from 'hono';
import { type Class, instanceToPlain, toDomain } from '../../contracts/core';
import {
  ArchiveMessageRequestBodyApiDomain,
  archiveMessageServiceApi,
  MarkReadActionItemRequestBodyApiDomain,
  MarkReadMessageRequestBodyApiDomain,
  markReadActionItemServiceApi,
  markReadMessageServiceApi,
} from '../../contracts/notification/inbox-changes';
import {
  GetActionItemsActionFilter,
  InboxCountV2,
  type InboxItem,
  InboxItemType,
  InboxMessage,
  InboxReadFilter,
} from '../../contracts/notification/inbox-items';
import {
  GetActionItemRequestBodyApiDomain,
  GetActionItemsRequestBodyApiDomain,
  GetInboxCountV2RequestBodyApiDomain,
  GetInboxItemsRequestBodyApiDomain,
  GetMessagesRequestBodyApiDomain,
  getActionItemServiceApi,
  getActionItemsServiceApi,
  getActionItemsToDosServiceApi,
  getInboxCountServiceApi,
  getInboxCountV2ServiceApi,
  getInboxItemsServiceApi,
  getMessagesServiceApi,
} from '../../contracts/notification/inbox-lists';
import { answer, forSignedIn, refuse, valid } from '../answers';
import { personAttributes } from '../person-data/person-records';
import type { BackendState } from '../state';
import { hoursAgo } from './sample-items';

/**
 * An item that was read becomes unread again when a newer entry arrives: read 164 hours ago with
 * an entry from 163 hours ago, it is unread. Equal times count as read.
 */
const isUnread = ({ lastReadAt, entries: [newest] }: InboxItem) =>
  !lastReadAt || Boolean(newest?.timestamp && lastReadAt.isBefore(newest.timestamp));
const isMessage = ({ type }: InboxItem) => type === InboxItemType.Message;
const isActionItem = (item: InboxItem) => !isMessage(item);

/**
 * A missing field, or an empty `typeFilter`, does not restrict the result.
 */
interface Selection {
  agency?: string;
  readFilter?: InboxReadFilter;
  typeFilter?: readonly InboxItemType[];
  actionFilter?: GetActionItemsActionFilter;
  limit?: number;
  offset?: number;
}

/**
 * Filters before it cuts, so `offset` counts matching items: limit 8 and offset 8 give the ninth
 * to the sixteenth match. Archived items are left out whatever the filters say.
 */
function select(items: readonly InboxItem[], { limit = 50, offset = 0, ...filters }: Selection): InboxItem[] {
  const { agency, readFilter, typeFilter, actionFilter } = filters;
  const { ACTION_REQUIRED_ONLY, UPDATE_ONLY } = GetActionItemsActionFilter;
  return items
    .filter((item) => {
      // Looks at the newest entry alone, so a case whose older step required action no longer does
      // once it has moved on.
      const needsAction = Boolean(item.entries[0]?.actionRequired);
      return (
        !item.archivedAt &&
        (!agency || item.agency === agency) &&
        (!typeFilter?.length || typeFilter.includes(item.type)) &&
        !(readFilter === InboxReadFilter.UNREAD && !isUnread(item)) &&
        !(readFilter === InboxReadFilter.READ && isUnread(item)) &&
        !(actionFilter === ACTION_REQUIRED_ONLY && !needsAction) &&
        !(actionFilter === UPDATE_ONLY && needsAction)
      );
    })
    .slice(offset, offset + limit);
}

/**
 * Flattens an item to its newest entry, and drops the fields that a message does not have. Without
 * entries, title and time are undefined.
 */
function toMessage({ type: _, pubId: _number, entries, ...item }: InboxItem): InboxMessage {
  const { title, message, timestamp, action } = entries[0] ?? {};
  return new InboxMessage({ ...item, title, message, timestamp, action });
}

function count(items: readonly InboxItem[], selection: Selection): InboxCountV2 {
  // Lifts the default limit of 50, which would cut the count of an inbox with more matches.
  const counted = select(items, { ...selection, limit: items.length });
  const messages = counted.filter(isMessage).length;
  return new InboxCountV2({ total: counted.length, actionItems: counted.length - messages, messages });
}

/** The parameters of a request. In a query, they arrive as text. */
async function readParameters({ req }: Context): Promise<object> {
  if (req.method !== 'GET') return req.json();
  const { limit, offset, ...texts } = req.query();
  // `query()` gives one value for a name, so a repeated `typeFilter` is read again as a list,
  // which replaces the single text below.
  const typeFilter = req.queries('typeFilter');
  return {
    ...texts,
    ...(typeFilter && { typeFilter }),
    ...(limit && { limit: Number(limit) }),
    ...(offset && { offset: Number(offset) }),
  };
}

/** Makes relative addresses absolute, because agencies send absolute ones. */
function asSent(context: Context, data: object): unknown {
  const { origin } = new URL(context.req.url);
  // The reviver reaches a `url` at any depth. It works on a copy, so the stored items keep their
  // relative addresses.
  return JSON.parse(JSON.stringify(instanceToPlain(data)), (key, value) =>
    key === 'url' && typeof value === 'string' && value.startsWith('/') ? origin + value : value,
  );
}

interface Reference {
  refId?: string;
  agency?: string;
}
type Kind = (item: InboxItem) => boolean;
/**
 * Finds archived items too, or they could not be restored. The kind must fit as well: a message
 * route does not reach an action item.
 */
const find = (items: readonly InboxItem[], { refId, agency }: Reference, isKind: Kind) =>
  items.find((item) => item.refId === refId && item.agency === agency && isKind(item));

/** Changes an item. Returns an empty response, or undefined if there is no such item. */
function change(item: InboxItem | undefined, changes: Partial<InboxItem>): object | undefined {
  if (!item) return undefined;
  // A value of undefined is copied too, and that is how a mark is removed.
  Object.assign(item, changes);
  return {};
}

export function inboxRouter(state: BackendState) {
  /** Reads and validates the request by its contract. `answerOf` returns undefined when there is no such item. */
  const respond = <T extends object>(
    request: Class<T>,
    answerOf: (given: T, items: readonly InboxItem[]) => object | undefined,
  ) =>
    forSignedIn(state, async (context, { person }) => {
      const jwdxqb = personAttributes(person).jwdxqb.value;
      // `jwdxqb` comes last, so the person's own value replaces one in the request.
      const given = await valid(context, toDomain(request)({ ...(await readParameters(context)), jwdxqb }));
      const data = answerOf(given, state.inbox.of(person.key));
      // An empty list is truthy and is sent as it is; only undefined leads to 404.
      return data ? answer(context, asSent(context, data)) : refuse(context, 404, 'SYS_NOT_FOUND', 'No such item');
    });

  // A missing `readAt` means now, while null passes the default and makes the item unread.
  const markAsRead =
    (isKind: Kind) =>
    ({ readAt = hoursAgo(0), ...reference }: MarkReadActionItemRequestBodyApiDomain, items: readonly InboxItem[]) =>
      change(find(items, reference, isKind), { lastReadAt: readAt ?? undefined });

  // Two paths share this answer; what is listed depends on the filters in the request.
  const actionItems = respond(GetActionItemsRequestBodyApiDomain, (given, items) =>
    select(items.filter(isActionItem), given),
  );
  const counts = respond(GetInboxCountV2RequestBodyApiDomain, (given, items) => count(items, given));

  // Archiving has no default time, unlike reading: without `archivedAt`, the message is restored.
  return new Hono()
    .get(
      getInboxItemsServiceApi.path,
      respond(GetInboxItemsRequestBodyApiDomain, (given, items) => select(items, given)),
    )
    .get(
      getMessagesServiceApi.path,
      respond(GetMessagesRequestBodyApiDomain, (given, items) => select(items.filter(isMessage), given).map(toMessage)),
    )
    .get(getActionItemsServiceApi.path, actionItems)
    .get(getActionItemsToDosServiceApi.path, actionItems)
    .get(
      getActionItemServiceApi.path,
      respond(GetActionItemRequestBodyApiDomain, (given, items) => find(items, given, isActionItem)),
    )
    .get(getInboxCountServiceApi.path, counts)
    .get(getInboxCountV2ServiceApi.path, counts)
    .post(markReadActionItemServiceApi.path, respond(MarkReadActionItemRequestBodyApiDomain, markAsRead(isActionItem)))
    .post(markReadMessageServiceApi.path, respond(MarkReadMessageRequestBodyApiDomain, markAsRead(isMessage)))
    .post(
      archiveMessageServiceApi.path,
      respond(ArchiveMessageRequestBodyApiDomain, ({ archivedAt, ...reference }, items) =>
        change(find(items, reference, isMessage), { archivedAt: archivedAt ?? undefined }),
      ),
    );
}
