import { InboxActionItemType, type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';
import { ZonedDateTime } from '@/base/dates/dates';
import { navigateToRoute } from '@/base/root-routes';
import type { AppThunk } from '@/base/store';
import { handleAction } from '@/navigation-action/handle-action';
import { AsyncAction } from '@/shared/requests/async-action';
import {
  fetchUnreadInboxCountV2WithAsyncAuth,
  getActionItemWithAsyncAuth,
  markInboxItemAsReadOrUnreadWithAsyncAuth,
  markOpenedInboxItem,
  setMessageArchivedAtWithAsyncAuth,
} from '../inbox-client';
import {
  getFilteredInboxItemRequest,
  getInboxItemAndInboxCountRequest,
  locallySetInboxItemReadAtRequest,
} from '../inbox-loading';
import type { InboxTypeFilter } from '../inbox-rules';
import { locallyArchiveFilteredInboxItemAction, locallyArchiveInboxItemAction } from '../inbox-slice';
import { isDone } from '../is-done';
import { whileMarking } from '../read-marks';

// What the user does to an item. `category` is that of the page on which they do it; the page of all items has none.

const markAsRead = (
  item: InboxItem,
  readAt: ZonedDateTime | undefined,
  tell: typeof markOpenedInboxItem = markInboxItemAsReadOrUnreadWithAsyncAuth,
) =>
  isDone(() => {
    const { refId, agency, type } = item;
    return whileMarking(item, readAt, () => tell(readAt, refId, agency, type));
  });

async function openTarget(item: InboxItem, isComplete: boolean): Promise<void> {
  const { refId, agency, type } = item;
  if (type === InboxItemType.Message) return handleAction(item.entries[0]?.action);
  if (!InboxActionItemType.fn.toEnumKey(type)) return;
  const actionItem = isComplete ? item : await getActionItemWithAsyncAuth(refId, agency, true, type);
  if (!actionItem) return;
  const action = actionItem.entries[0]?.action;
  if (type === InboxItemType.BirthRegistration) navigateToRoute('inboxTimelinePage_New', { actionItem });
  // The category is where the user comes from.
  else if (action?.route !== 'inboxFilteredPage') await handleAction(action);
}

/** `isComplete`: the list's item holds all that it takes to open it. */
export const openItem =
  (item: InboxItem, isComplete = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const now = ZonedDateTime.now();
    dispatch(locallySetInboxItemReadAtRequest(item.id, now));
    // No answer: the user has gone elsewhere meanwhile, or has pressed another item.
    const isRead = await AsyncAction.create(() => markAsRead(item, now, markOpenedInboxItem))
      .options({ opensPage: true })
      .execute();
    if (isRead === false) return;
    if (isRead) await isDone(() => openTarget(item, isComplete));
    await dispatch(getInboxItemAndInboxCountRequest());
  };

const reload =
  (category: InboxTypeFilter | undefined): AppThunk<Promise<unknown>> =>
  (dispatch) =>
    dispatch(category ? getFilteredInboxItemRequest(category) : getInboxItemAndInboxCountRequest());

export const toggleRead =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const readAt = item.lastReadAt ? undefined : ZonedDateTime.now();
    dispatch(locallySetInboxItemReadAtRequest(item.id, readAt));
    if (await markAsRead(item, readAt)) await dispatch(reload(category));
  };

/** Takes the item out of the lists or, without a time, brings it back to them. */
const showDeletion = (archivedAt: ZonedDateTime | undefined, item: InboxItem, category: InboxTypeFilter | undefined) =>
  category ? locallyArchiveFilteredInboxItemAction(archivedAt, item) : locallyArchiveInboxItemAction(archivedAt, item);

/** Gives whether the message is gone, and the deletion can be undone. */
export const deleteMessage =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const now = ZonedDateTime.now();
    dispatch(showDeletion(now, item, category));
    if (!(await isDone(() => setMessageArchivedAtWithAsyncAuth(now, item)))) {
      dispatch(showDeletion(undefined, item, category));
      return false;
    }
    // The category's reload brings no counts, and the message may have been an unread one.
    if (category) void fetchUnreadInboxCountV2WithAsyncAuth();
    await dispatch(reload(category));
    return true;
  };

/** Gives whether the message is back. */
export const undoDeletion =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!(await isDone(() => setMessageArchivedAtWithAsyncAuth(undefined, item)))) return false;
    dispatch(showDeletion(undefined, item, category));
    await dispatch(getInboxItemAndInboxCountRequest());
    return true;
  };
