import { orNothing } from '@/base/async-errors';
import type { ZonedDateTime } from '@/base/dates/dates';
import type { AppThunk } from '@/base/store';
import type { Token } from '@/shared/storage/token-storage';
import { type BackgroundOption, backToHome, fillInbox, showReadMark } from '../fill-inbox';
import { getActionItems, getActionItemsRequiringAction, getMessages, getUnreadUpdates } from '../inbox-client';
import { locallySetActionItemReadAtAction, locallySetMessageReadAtAction } from '../inbox-slice';
import { InboxApiClient } from './inbox-client';

// These lists have no pages: each request loads a whole list.
const WHOLE_LIST = 50;

const shortLists = (token: Token) => ({
  actionItemsRequiringAction: getActionItemsRequiringAction(token),
  actionItemsWithUpdates: orNothing(getUnreadUpdates(token)),
});
const actionItems = (token: Token) => ({ allActionItems: getActionItems({ limit: WHOLE_LIST }, token) });
const messages = (token: Token) => ({ messages: getMessages({ limit: WHOLE_LIST }, token) });
const counts = (token: Token) => ({ unreadInboxCounts: orNothing(InboxApiClient.fetchUnreadInboxCount(token)) });

export const getAllInboxItemsAndUnreadCountRequest = (options?: BackgroundOption) =>
  fillInbox(
    (token) => ({ ...shortLists(token), ...actionItems(token), ...messages(token), ...counts(token) }),
    options,
  );

/** This and the following functions only throw without the common error handler. */
export const getActionAndUpdateItemsAndUnreadCountRequest = (useCommonErrorHandler = true, showLoadingModal = true) =>
  fillInbox((token) => ({ ...shortLists(token), ...counts(token) }), { useCommonErrorHandler, showLoadingModal });

export const getActionItemsMessagesInboxCountRequest = () =>
  fillInbox((token) => ({ ...actionItems(token), ...messages(token), ...counts(token) }), {
    showLoadingModal: true,
    onBackCallback: backToHome,
  });

/** `inBackground` is set for the lists below an open action item. */
export const getActionItemsAndUnreadCountRequest = (
  useCommonErrorHandler = true,
  { inBackground }: BackgroundOption = {},
) =>
  fillInbox((token) => ({ ...shortLists(token), ...actionItems(token), ...counts(token) }), {
    useCommonErrorHandler,
    showLoadingModal: true,
    inBackground,
  });

/** `inBackground` is set if the user has left the list. */
export const getMessagesAndUnreadCountRequest = ({ inBackground }: BackgroundOption = {}) =>
  fillInbox((token) => ({ ...messages(token), ...counts(token) }), {
    useCommonErrorHandler: false,
    showLoadingModal: true,
    inBackground,
  });

export const getUnreadInboxCountRequest = (): AppThunk<Promise<void>> => async () => {
  await InboxApiClient.fetchUnreadInboxCountWithAsyncAuth();
};

export const locallySetMessageReadAtRequest = (id: string, readAt: ZonedDateTime | undefined) =>
  showReadMark(locallySetMessageReadAtAction(id, readAt));

export const locallySetActionItemReadAtRequest = (id: string) => showReadMark(locallySetActionItemReadAtAction(id));
