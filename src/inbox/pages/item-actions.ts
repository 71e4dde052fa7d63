import { InboxActionItemType, type InboxItem, InboxItemType } from '@contracts/notification/inbox-items';
import { ZonedDateTime } from '@/base/dates/dates';
import { navigateToRoute } from '@/base/root-routes';
import type { AppThunk } from '@/base/store';
import { handleAction } from '@/navigation-action/handle-action';
import { newestOnly } from '@/shared/loads/newest-only';
import {
  fetchUnreadInboxCountV2WithAsyncAuth,
  getActionItemWithAsyncAuth,
  markInboxItemAsReadOrUnreadWithAsyncAuth,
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

const markAsRead = (item: InboxItem, readAt: ZonedDateTime | undefined) =>
  isDone(() => {
    const { refId, agency, type } = item;
    return whileMarking(item, readAt, () => markInboxItemAsReadOrUnreadWithAsyncAuth(readAt, refId, agency, type));
  });

interface Opening {
  /** Whether the user still looks at the list. */
  isInView: () => boolean;
  /** The list's item holds all that it takes to open it. */
  isComplete?: boolean;
}

async function openTarget(item: InboxItem, { isInView, isComplete }: Opening): Promise<void> {
  const { refId, agency, type } = item;
  if (type === InboxItemType.Message) return handleAction(item.entries[0]?.action);
  if (!InboxActionItemType.fn.toEnumKey(type)) return;
  const actionItem = isComplete ? item : await getActionItemWithAsyncAuth(refId, agency, true, type);
  if (!actionItem || !isInView()) return;
  const action = actionItem.entries[0]?.action;
  if (type === InboxItemType.BirthRegistration) navigateToRoute('inboxTimelinePage_New', { actionItem });
  // The category is where the user comes from.
  else if (action?.route !== 'inboxFilteredPage') await handleAction(action);
}

/** Of several presses only the last one leads on. */
const newestPress = newestOnly();

export const openItem =
  (item: InboxItem, opening: Opening): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const now = ZonedDateTime.now();
    dispatch(locallySetInboxItemReadAtRequest(item.id, now));
    const press = await newestPress(() => markAsRead(item, now));
    if (press?.value === false) return;
    if (press && opening.isInView()) await isDone(() => openTarget(item, opening));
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

export const undoDeletion =
  (item: InboxItem, category?: InboxTypeFilter): AppThunk<Promise<void>> =>
  async (dispatch) => {
    if (!(await isDone(() => setMessageArchivedAtWithAsyncAuth(undefined, item)))) return;
    dispatch(showDeletion(undefined, item, category));
    await dispatch(getInboxItemAndInboxCountRequest());
  };
