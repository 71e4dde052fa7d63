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
import { locallySetInboxItemReadAtRequest, reloadInboxRequest } from '../inbox-loading';
import type { InboxTypeFilter } from '../inbox-rules';
import { locallyArchiveFilteredInboxItemAction, locallyArchiveInboxItemAction } from '../inbox-slice';
import { whileMarking } from '../read-marks';
import { tryTo } from '../try-to';

// The user's actions on an item. `category` is the category of the current page, undefined on the page with all items.

const markAsRead = (
  item: InboxItem,
  readAt: ZonedDateTime | undefined,
  send: typeof markOpenedInboxItem = markInboxItemAsReadOrUnreadWithAsyncAuth,
) =>
  tryTo(() => {
    const { refId, agency, type } = item;
    return whileMarking(item, readAt, () => send(readAt, refId, agency, type));
  });

async function openTarget(item: InboxItem, isComplete: boolean): Promise<void> {
  const { refId, agency, type } = item;
  if (type === InboxItemType.Message) return handleAction(item.entries[0]?.action);
  if (!InboxActionItemType.fn.toEnumKey(type)) return;
  const actionItem = isComplete ? item : await getActionItemWithAsyncAuth(refId, agency, true, type);
  if (!actionItem) return;
  const action = actionItem.entries[0]?.action;
  if (type === InboxItemType.BirthRegistration) navigateToRoute('inboxTimelinePage_New', { actionItem });
  // Don't open the item's category: the user has just come from there.
  else if (action?.route !== 'inboxFilteredPage') await handleAction(action);
}

/** `isComplete` means that the item from the list contains everything that its page needs. */
export const openItem =
  (item: InboxItem, isComplete = false): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const now = ZonedDateTime.now();
    dispatch(locallySetInboxItemReadAtRequest(item.id, now));
    // There is no result if the user has left the page meanwhile, or has tapped another item.
    const isRead = await AsyncAction.create(() => markAsRead(item, now, markOpenedInboxItem))
      .options({ opensPage: true })
      .execute();
    if (isRead === false) return;
    if (isRead) await tryTo(() => openTarget(item, isComplete));
    await dispatch(reloadInboxRequest());
  };

export const toggleRead =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const readAt = item.lastReadAt ? undefined : ZonedDateTime.now();
    dispatch(locallySetInboxItemReadAtRequest(item.id, readAt));
    if (await markAsRead(item, readAt)) await dispatch(reloadInboxRequest(category));
  };

/** Removes an item from the lists, or restores it without `archivedAt`. */
const showDeletion = (archivedAt: ZonedDateTime | undefined, item: InboxItem, category: InboxTypeFilter | undefined) =>
  category ? locallyArchiveFilteredInboxItemAction(archivedAt, item) : locallyArchiveInboxItemAction(archivedAt, item);

/** Resolves to whether the message was deleted, so that an undo can be offered. */
export const deleteMessage =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const now = ZonedDateTime.now();
    dispatch(showDeletion(now, item, category));
    if (!(await tryTo(() => setMessageArchivedAtWithAsyncAuth(now, item)))) {
      dispatch(showDeletion(undefined, item, category));
      return false;
    }
    // Reloading a category doesn't include the counts, and the deleted message may have been unread.
    if (category) void fetchUnreadInboxCountV2WithAsyncAuth();
    await dispatch(reloadInboxRequest(category));
    return true;
  };

/** Resolves to whether the message was restored. */
export const undoDeletion =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!(await tryTo(() => setMessageArchivedAtWithAsyncAuth(undefined, item)))) return false;
    dispatch(showDeletion(undefined, item, category));
    await dispatch(reloadInboxRequest());
    return true;
  };
