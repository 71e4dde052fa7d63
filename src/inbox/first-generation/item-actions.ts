import type { InboxActionItem, InboxMessage } from '@contracts/notification/inbox-items';
import { attempt } from '@/base/attempt';
import { ZonedDateTime } from '@/base/dates/dates';
import { navigateToRoute } from '@/base/root-routes';
import type { AppThunk } from '@/base/store';
import { handleAction } from '@/navigation-action/handle-action';
import { getActionItemWithAsyncAuth } from '../inbox-client';
import { cardIsUnread } from '../inbox-rules';
import { tryTo } from '../try-to';
import { InboxApiClient } from './inbox-client';
import {
  getActionItemsAndUnreadCountRequest,
  getMessagesAndUnreadCountRequest,
  locallySetActionItemReadAtRequest,
  locallySetMessageReadAtRequest,
} from './inbox-loading';

export const openActionItem =
  ({ id, refId, agency }: InboxActionItem): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    tryTo(async () => {
      dispatch(locallySetActionItemReadAtRequest(id));
      const actionItem = await getActionItemWithAsyncAuth(refId, agency, true);
      if (actionItem) navigateToRoute('inboxTimelinePage', { actionItem });
      await InboxApiClient.markActionItemAsReadWithAsyncAuth(refId, agency, false, { inBackground: true });
      await dispatch(getActionItemsAndUnreadCountRequest(true, { inBackground: true }));
    });

const markMessage =
  (
    { id, refId, agency }: InboxMessage,
    readAt: ZonedDateTime | undefined,
    open?: () => Promise<unknown>,
  ): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    tryTo(async () => {
      dispatch(locallySetMessageReadAtRequest(id, readAt));
      await open?.();
      const isBehindPage = open !== undefined;
      await InboxApiClient.markMessageAsReadOrUnreadWithAsyncAuth(readAt, refId, agency, isBehindPage);
      await dispatch(getMessagesAndUnreadCountRequest({ inBackground: isBehindPage }));
    });

export const openMessage = (message: InboxMessage) =>
  markMessage(message, ZonedDateTime.now(), () => attempt('Opening a message', () => handleAction(message.action)));

export const toggleRead = (message: InboxMessage) =>
  markMessage(message, cardIsUnread(message.timestamp, message.lastReadAt) ? ZonedDateTime.now() : undefined);

/** Deletes a message, or restores it without `archivedAt`. Resolves to true on success, even if the reload fails. */
export const archiveMessage =
  (message: InboxMessage, archivedAt?: ZonedDateTime): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!(await tryTo(() => InboxApiClient.setMessageArchivedAtWithAsyncAuth(archivedAt, message)))) return false;
    await tryTo(() => dispatch(getMessagesAndUnreadCountRequest()));
    return true;
  };
