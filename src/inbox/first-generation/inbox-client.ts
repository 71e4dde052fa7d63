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
import type { ZonedDateTime } from '@/base/dates/dates';
import { callOperation } from '@/shared/requests/call-operation';
import type { Token } from '@/shared/storage/token-storage';
import { type BackgroundOption, backToHome } from '../fill-inbox';
import {
  type ActionItemsQuery,
  changeItem,
  getActionItem,
  getActionItems,
  getMessages,
  setMessageArchivedAtWithAsyncAuth,
  storeUnreadInboxCount,
} from '../inbox-client';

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

/** Marks an action item as read. The service sets the time itself. */
const markActionItemAsReadWithAsyncAuth = (
  refId: string,
  agency: string,
  showLoadingModal = false,
  { inBackground }: BackgroundOption = {},
): Promise<void> =>
  changeItem(markReadActionItemServiceApi, {
    body: new MarkReadActionItemRequestBodyApiDomain({ refId, agency }),
    showLoadingModal,
    inBackground,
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
