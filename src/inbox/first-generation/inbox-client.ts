import { toDomain } from '@contracts/core/conversion';
import {
  MarkReadActionItemRequestBodyApiDomain,
  MarkReadMessageRequestBodyApiDomain,
  markReadActionItemServiceApi,
  markReadMessageServiceApi,
} from '@contracts/notification/inbox-changes';
import { type InboxActionItem, type InboxCount, InboxReadFilter } from '@contracts/notification/inbox-items';
import { GetInboxCountResponseBodyApiDomain, getInboxCountServiceApi } from '@contracts/notification/inbox-lists';
import { AsyncAuth } from '@/auth/async-auth';
import { orNothing } from '@/base/async-errors';
import type { ZonedDateTime } from '@/base/dates/dates';
import type { AppThunk } from '@/base/store';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { backToHome, fillInbox, showReadMark } from '../fill-inbox';
import {
  type ActionItemsQuery,
  changeItem,
  getActionItem,
  getActionItems,
  getActionItemsRequiringAction,
  getMessages,
  getUnreadUpdates,
  setMessageArchivedAtWithAsyncAuth,
  storeUnreadInboxCount,
} from '../inbox-client';
import { locallySetActionItemReadAtAction, locallySetMessageReadAtAction } from '../inbox-slice';

const fetchUnreadInboxCount = (token: Token): Promise<InboxCount> =>
  callOperation(getInboxCountServiceApi, {
    token,
    query: { readFilter: InboxReadFilter.UNREAD },
    allowParallel: true,
    convert: toDomain(GetInboxCountResponseBodyApiDomain),
  });

/** Marks a message as read, or as unread without `readAt`. With `silentGenericErrors`, it runs in the background. */
const markMessageAsReadOrUnreadWithAsyncAuth = (
  readAt: ZonedDateTime | null | undefined,
  refId: string,
  agency: string,
  silentGenericErrors?: boolean,
): Promise<void> =>
  changeItem(markReadMessageServiceApi, {
    body: new MarkReadMessageRequestBodyApiDomain({ refId, agency, readAt: readAt ?? null }),
    inBackground: silentGenericErrors,
  });

/** Loads an action item again for its page. If that fails, the promise rejects when the user leaves the error page. */
export const getActionItemAgain = (refId: string, agency: string): Promise<InboxActionItem | null> =>
  AsyncAuth.create((token) => getActionItem(refId, agency, token))
    .useCommonErrorHandler({ onBackCallback: backToHome })
    .execute();

/**
 * Marks an action item as read. The service sets the time itself. Without the loading overlay this runs in the
 * background, and opens no error page.
 */
const markActionItemAsReadWithAsyncAuth = (refId: string, agency: string, showLoadingModal = false): Promise<void> =>
  changeItem(markReadActionItemServiceApi, {
    body: new MarkReadActionItemRequestBodyApiDomain({ refId, agency }),
    showLoadingModal,
    inBackground: !showLoadingModal,
  });

export const InboxApiClient = {
  getActionItemsWithAsyncAuth: (query: ActionItemsQuery) =>
    AsyncAuth.create((token) => getActionItems(query, token)).execute(),
  getActionItems,
  markActionItemAsReadWithAsyncAuth,
  fetchUnreadInboxCountWithAsyncAuth: () => storeUnreadInboxCount(fetchUnreadInboxCount),
  fetchUnreadInboxCount,
  markMessageAsReadOrUnreadWithAsyncAuth,
  getMessages,
  setMessageArchivedAtWithAsyncAuth,
};

// These lists have no pages: each request loads a whole list.
const WHOLE_LIST = 50;

const shortLists = (token: Token) => ({
  actionItemsRequiringAction: getActionItemsRequiringAction(token),
  actionItemsWithUpdates: orNothing(getUnreadUpdates(token)),
});
const actionItems = (token: Token) => ({ allActionItems: getActionItems({ limit: WHOLE_LIST }, token) });
const messages = (token: Token) => ({ messages: getMessages({ limit: WHOLE_LIST }, token) });
const counts = (token: Token) => ({ unreadInboxCounts: orNothing(fetchUnreadInboxCount(token)) });

/** Reloads everything after a push message. */
export const getAllInboxItemsAndUnreadCountRequest = () =>
  fillInbox((token) => ({ ...shortLists(token), ...actionItems(token), ...messages(token), ...counts(token) }), {
    inBackground: true,
  });

/** This and the following functions only throw without the common error handler. */
export const getActionAndUpdateItemsAndUnreadCountRequest = (useCommonErrorHandler = true, showLoadingModal = true) =>
  fillInbox((token) => ({ ...shortLists(token), ...counts(token) }), { useCommonErrorHandler, showLoadingModal });

export const getActionItemsMessagesInboxCountRequest = () =>
  fillInbox((token) => ({ ...actionItems(token), ...messages(token), ...counts(token) }), {
    showLoadingModal: true,
    onBackCallback: backToHome,
  });

/** Updates the lists below an open action item. */
export const getActionItemsAndUnreadCountRequest = (useCommonErrorHandler = true) =>
  fillInbox((token) => ({ ...shortLists(token), ...actionItems(token), ...counts(token) }), {
    useCommonErrorHandler,
    inBackground: true,
  });

/** `inBackground` is set if the user has left the list. */
export const getMessagesAndUnreadCountRequest = (inBackground = false) =>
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
