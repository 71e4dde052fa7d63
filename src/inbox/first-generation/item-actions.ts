import type { InboxActionItem, InboxMessage } from '@contracts/notification/inbox-items';
import { attempt } from '@/base/attempt';
import { ZonedDateTime } from '@/base/dates/dates';
import { navigateToRoute } from '@/base/root-routes';
import type { AppThunk } from '@/base/store';
import { handleAction } from '@/navigation-action/handle-action';
import { newestOnly } from '@/shared/loads/newest-only';
import { getActionItemWithAsyncAuth } from '../inbox-client';
import { cardIsUnread } from '../inbox-rules';
import { isDone } from '../is-done';
import {
  getActionItemsAndUnreadCountRequest,
  getMessagesAndUnreadCountRequest,
  InboxApiClient,
  locallySetActionItemReadAtRequest,
  locallySetMessageReadAtRequest,
} from './inbox-client';

/** Of several presses only the last one leads on. */
const newestPress = newestOnly();

/** `isInView`: whether the user still looks at the list. */
export const openActionItem =
  ({ id, refId, agency }: InboxActionItem, isInView: () => boolean): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    isDone(async () => {
      dispatch(locallySetActionItemReadAtRequest(id));
      const press = await newestPress(() => getActionItemWithAsyncAuth(refId, agency, true));
      if (press?.value && isInView()) navigateToRoute('inboxTimelinePage', { actionItem: press.value });
      await InboxApiClient.markActionItemAsReadWithAsyncAuth(refId, agency);
      await dispatch(getActionItemsAndUnreadCountRequest());
    });

const markMessage =
  (
    { id, refId, agency }: InboxMessage,
    readAt: ZonedDateTime | undefined,
    before?: () => Promise<unknown>,
  ): AppThunk<Promise<boolean>> =>
  (dispatch) =>
    isDone(async () => {
      dispatch(locallySetMessageReadAtRequest(id, readAt));
      await before?.();
      await InboxApiClient.markMessageAsReadOrUnreadWithAsyncAuth(readAt, refId, agency);
      await dispatch(getMessagesAndUnreadCountRequest());
    });

export const openMessage = (message: InboxMessage) =>
  markMessage(message, ZonedDateTime.now(), () => attempt('Opening a message', () => handleAction(message.action)));

export const toggleRead = (message: InboxMessage) =>
  markMessage(message, cardIsUnread(message.timestamp, message.lastReadAt) ? ZonedDateTime.now() : undefined);

/** Deletes the message, or without a time brings it back. Gives whether that was done, also when the reload fails. */
export const archiveMessage =
  (message: InboxMessage, archivedAt?: ZonedDateTime): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    if (!(await isDone(() => InboxApiClient.setMessageArchivedAtWithAsyncAuth(archivedAt, message)))) return false;
    await isDone(() => dispatch(getMessagesAndUnreadCountRequest()));
    return true;
  };
