import { act } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { ZonedDateTime } from '@/base/dates/dates';
import { navigateBack } from '@/base/root-routes';
import { injectReducer, store } from '@/base/store';
import {
  answerRequests,
  currentPage,
  errorPageParams,
  renderScreen,
  settled,
  signInAs,
  signOut,
  type TestAnswer,
} from '@/testing';
import { fetchUnreadInboxCountV2WithAsyncAuth, markInboxItemAsReadOrUnreadWithAsyncAuth } from './inbox-client';
import {
  continueInboxRequest,
  getActionAndUpdateItemsAndUnreadCountRequest,
  getFilteredInboxItemRequest,
  getInboxItemAndInboxCountRequest,
  locallySetInboxItemReadAtRequest,
  refreshFilteredInboxItemRequest,
  refreshInboxItemRequest,
  reloadInboxRequest,
} from './inbox-loading';
import { InboxReducer, inboxSelectors, locallyArchiveInboxItemAction } from './inbox-slice';
import { deleteMessage, toggleRead, undoDeletion } from './pages/item-actions';

injectReducer({ inbox: InboxReducer });

const { getInboxItems, getFilteredInboxItems, getTotalUnreadInboxCounts, getNextPage, isLoading } = inboxSelectors;
const now = <T>(select: (state: ReturnType<typeof store.getState>) => T) => select(store.getState());
const idsOf = (select: typeof getInboxItems) => now(select)?.map(({ id }) => id);

/** The items at these positions of the server's list. */
const items = (from: number, length = 8, type = 'MESSAGE') =>
  Array.from({ length }, (_, index) => ({
    id: `${type} ${from + index}`,
    type,
    entries: [{ timestamp: '2024-03-05' }],
  }));

/** Holds back all requests. `answer` answers the earliest one whose address begins with the text. */
function heldRequests() {
  const held: { address: string; resolve(answer: TestAnswer): void }[] = [];
  const requests = answerRequests(
    ({ address }) => new Promise((resolve) => held.push({ address: address.replace(/.*\/inbox\//, ''), resolve })),
  );
  return {
    requests,
    waiting: () => held.map(({ address }) => address),
    async answer(address: string, answer: TestAnswer) {
      const index = held.findIndex((it) => it.address.startsWith(address));
      if (index < 0) throw new Error(`Nobody has asked for ${address}, but for ${held.map((it) => it.address)}`);
      held.splice(index, 1)[0]?.resolve(answer);
      await settled();
    },
  };
}

beforeEach(async () => {
  await signInAs('parent');
  await renderScreen({}, 'inboxListingPage_New');
});

it('loads the next page from the end of the list, even after a deletion and a failure', async () => {
  const { answer, waiting } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  expect([waiting(), now(isLoading)]).toEqual([['v1?limit=8'], true]);
  await answer('v1', { data: items(0) });
  expect([now(getNextPage), now(isLoading)]).toEqual([1, false]);

  const deleted = now(getInboxItems)?.[2];
  if (deleted) store.dispatch(locallyArchiveInboxItemAction(ZonedDateTime.now(), deleted));
  void store.dispatch(getInboxItemAndInboxCountRequest(1));
  await settled();
  await answer('count', { data: { total: 3 } });
  await answer('v1?limit=8&offset=7', { status: 400 });
  expect(currentPage()).toBe('genericErrorPage');
  navigateBack();
  await settled();
  expect([now(getNextPage), now(isLoading)]).toEqual([1, false]);

  const more = store.dispatch(getInboxItemAndInboxCountRequest(1));
  await settled();
  await answer('count', { data: { total: 3 } });
  await answer('v1?limit=8&offset=7', { data: items(8, 5) });
  expect([await more, now(getNextPage), now(getInboxItems)?.length]).toEqual([false, null, 12]);
});

it('stores a page in one step with its counts and the end of the loading', async () => {
  const { answer } = heldRequests();
  void store.dispatch(getInboxItemAndInboxCountRequest());
  await settled();
  const seen: unknown[] = [];
  const stop = store.subscribe(() =>
    seen.push([now(getInboxItems)?.length, now(getTotalUnreadInboxCounts), now(isLoading)]),
  );
  await answer('v1', { data: items(0) });
  await answer('count', { data: { total: 3 } });
  stop();
  expect(seen).toEqual([[8, 3, false]]);
});

it('shows every message, even if one is deleted while a page is loading', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0) });
  const [message] = now(getInboxItems) ?? [];
  if (message) void store.dispatch(deleteMessage(message));
  void store.dispatch(continueInboxRequest());
  await settled();
  // The service hasn't deleted the message yet. After that, it has one message less before each page.
  await answer('v1?limit=8&offset=7', { data: items(7) });
  await answer('count', { data: { total: 3 } });
  await answer('message/archive', {});
  await answer('v1', { data: items(1) });
  await answer('count', { data: { total: 3 } });

  void store.dispatch(continueInboxRequest());
  await settled();
  await answer('v1?limit=8&offset=7', { data: items(8) });
  await answer('count', { data: { total: 3 } });
  expect([idsOf(getInboxItems), now(getNextPage)]).toEqual([items(1, 15).map(({ id }) => id), 2]);
});

it('shows every message, even if the list starts over after a deletion while a page is loading', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0) });
  const [message] = now(getInboxItems) ?? [];
  if (message) store.dispatch(locallyArchiveInboxItemAction(ZonedDateTime.now(), message));
  void store.dispatch(refreshInboxItemRequest());
  void store.dispatch(continueInboxRequest());
  await settled();
  await answer('v1', { data: items(1) });
  await answer('v1?limit=8&offset=7', { data: items(8) });
  await answer('count', { data: { total: 3 } });

  void store.dispatch(continueInboxRequest());
  await settled();
  await answer('v1?limit=8&offset=8', { data: items(9) });
  await answer('count', { data: { total: 3 } });
  expect(idsOf(getInboxItems)).toEqual(items(1, 16).map(({ id }) => id));
});

it('keeps a restored message if a list arrives that was requested before', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0, 2) });
  const message = now(getInboxItems)?.[1];
  if (!message) throw new Error('The list is empty');
  store.dispatch(locallyArchiveInboxItemAction(ZonedDateTime.now(), message));
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  void store.dispatch(undoDeletion(message));
  await settled();
  await answer('message/archive', {});
  await answer('v1', { data: items(0, 1) });
  expect(idsOf(getInboxItems)).toEqual(['MESSAGE 0', 'MESSAGE 1']);
  await answer('v1', { data: items(0, 2) });
  await answer('count', { data: { total: 2 } });
});

it('skips pages without visible items, because the list would not report its end again', async () => {
  const { answer, waiting } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0) });
  void store.dispatch(continueInboxRequest());
  await settled();
  // Estate notices are switched off, so this page shows nothing.
  await answer('v1?limit=8&offset=8', { data: items(8, 8, 'ESTATE_NOTICE') });
  await answer('count', { data: { total: 3 } });
  await answer('v1?limit=8&offset=16', { data: items(16) });
  await answer('count', { data: { total: 3 } });
  expect([now(getNextPage), waiting()]).toEqual([3, []]);
});

it('skips a page without visible items, even if a new message arrives meanwhile', async () => {
  const { answer, waiting } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: [...items(0, 2), ...items(2, 6, 'ESTATE_NOTICE')] });
  void store.dispatch(refreshInboxItemRequest());
  void store.dispatch(continueInboxRequest());
  await settled();
  await answer('v1?limit=8', { data: [...items(100, 1), ...items(0, 2), ...items(2, 5, 'ESTATE_NOTICE')] });
  await answer('v1?limit=8&offset=8', { data: items(7, 8, 'ESTATE_NOTICE') });
  await answer('count', { data: { total: 3 } });
  expect(waiting()).toEqual(['v1?limit=8&offset=8', 'count/v2?readFilter=UNREAD']);

  // While a message is being deleted, no page counts as complete. The same one must not be loaded again and again.
  const [message] = now(getInboxItems) ?? [];
  if (message) void store.dispatch(deleteMessage(message));
  await settled();
  await answer('v1?limit=8&offset=8', { data: items(7, 8, 'ESTATE_NOTICE') });
  await answer('count', { data: { total: 3 } });
  expect(waiting()).toEqual(['message/archive/v1']);
  await answer('message/archive', {});
});

it('loads the second page if the first one has no visible items', async () => {
  const { answer, waiting } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0, 8, 'ESTATE_NOTICE') });
  await answer('v1?limit=8&offset=8', { data: items(8) });
  await answer('count', { data: { total: 3 } });
  expect([now(getNextPage), waiting()]).toEqual([2, []]);
});

it.each([
  ['inboxListingPage_New', 'the load ran in the background', true],
  ['genericErrorPage', 'the user has opened the inbox', false],
])(
  'after a first page without visible items, shows %s if the second one fails and %s',
  async (page, _, inBackground) => {
    const { answer } = heldRequests();
    void store.dispatch(refreshInboxItemRequest(undefined, { inBackground }));
    await settled();
    await answer('v1', { data: items(0, 8, 'ESTATE_NOTICE') });
    await answer('count', { data: { total: 3 } });
    await answer('v1?limit=8&offset=8', { status: 400 });
    expect(currentPage()).toBe(page);
    if (!inBackground) act(() => void errorPageParams().onBackCallback?.());
    // The way back never leads to an inbox that looks empty.
    expect(currentPage()).toBe(inBackground ? page : 'citizenHomepage');
  },
);

it('adds a page that arrives after a later refresh, because the list would not report its end again', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0) });
  void store.dispatch(continueInboxRequest());
  void store.dispatch(refreshInboxItemRequest(9));
  await settled();
  await answer('v1?limit=9', { data: items(0) });
  await answer('v1?limit=8&offset=8', { data: items(8) });
  await answer('count', { data: { total: 3 } });
  expect([now(getInboxItems)?.length, now(getNextPage)]).toEqual([16, 1]);
});

it('ignores late pages after a refresh of the list', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(10) });
  void store.dispatch(getInboxItemAndInboxCountRequest(1));
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1?limit=8', { data: items(18) });
  await answer('count', { data: { total: 6 } });
  await answer('v1', { data: items(0) });
  expect(idsOf(getInboxItems)).toEqual(items(0).map(({ id }) => id));
  expect(now(getTotalUnreadInboxCounts)).toBe(6);
});

it('shows the category that was opened last', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshFilteredInboxItemRequest('Applications'));
  void store.dispatch(refreshFilteredInboxItemRequest('Others'));
  await settled();
  await answer('v1?typeFilter=MESSAGE', { data: items(0, 1) });
  await answer('v1?typeFilter=BIRTH_REGISTRATION', { data: items(0, 1, 'BIRTH_REGISTRATION') });
  expect(idsOf(getFilteredInboxItems)).toEqual(['MESSAGE 0']);
  // A read mark on the previous category's page causes this reload.
  expect(await store.dispatch(reloadInboxRequest('Applications'))).toBe(false);

  void store.dispatch(getFilteredInboxItemRequest('Applications'));
  await settled();
  await answer('v1?typeFilter=BIRTH_REGISTRATION', { data: items(0, 1, 'BIRTH_REGISTRATION') });
  expect(idsOf(getFilteredInboxItems)).toEqual(['BIRTH_REGISTRATION 0']);
});

it('ignores older unread counts that arrive late', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0) });
  void fetchUnreadInboxCountV2WithAsyncAuth();
  await settled();
  void fetchUnreadInboxCountV2WithAsyncAuth();
  await settled();
  await answer('count', { data: { total: 9 } });
  await answer('count', { data: { total: 8 } });
  expect(now(getTotalUnreadInboxCounts)).toBe(8);

  void fetchUnreadInboxCountV2WithAsyncAuth();
  await settled();
  store.dispatch(locallySetInboxItemReadAtRequest('MESSAGE 1', ZonedDateTime.now()));
  await answer('count', { data: { total: 8 } });
  expect(now(getTotalUnreadInboxCounts)).toBe(7);
  void fetchUnreadInboxCountV2WithAsyncAuth();
  await settled();
  await answer('count', { status: 500 });
  expect([now(getTotalUnreadInboxCounts), currentPage()]).toEqual([0, 'inboxListingPage_New']);
});

it('keeps a read mark if a list arrives that was requested before the service knew the mark', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0, 2) });
  const [item] = now(getInboxItems) ?? [];
  if (item) void store.dispatch(toggleRead(item));
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  const areRead = () => now(getInboxItems)?.map(({ lastReadAt }) => Boolean(lastReadAt));
  await answer('v1', { data: items(0, 2) });
  expect(areRead()).toEqual([true, false]);

  await answer('message/read', {});
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0, 2) });
  await answer('count', { data: { total: 1 } });
  // The item has become unread on another device meanwhile.
  await answer('v1', { data: items(0, 2) });
  expect(areRead()).toEqual([false, false]);
});

it('keeps a read mark if a list waits for its counts, and arrives after the service knew the mark', async () => {
  const { answer } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(0, 2) });
  void store.dispatch(reloadInboxRequest());
  await settled();
  await answer('v1', { data: items(0, 2) });
  const item = now(getInboxItems)?.[1];
  if (item) void store.dispatch(toggleRead(item, 'Others'));
  await settled();
  await answer('message/read', {});
  // New messages have moved the item to the next page.
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await answer('v1', { data: items(2, 2) });
  await answer('count', { data: { total: 1 } });
  expect(now(getInboxItems)?.find(({ id }) => id === item?.id)?.lastReadAt).toBeDefined();
});

it('sends several read marks at once, without cancelling any', async () => {
  const { answer, requests } = heldRequests();
  const mark = (refId: string, type: 'MESSAGE' | 'CIVLANE') =>
    markInboxItemAsReadOrUnreadWithAsyncAuth(undefined, refId, 'A', type);
  const marks = Promise.all([mark('1', 'MESSAGE'), mark('2', 'MESSAGE'), mark('1', 'CIVLANE')]);
  await settled();
  for (const path of ['message/read', 'message/read', 'action-item/read']) await answer(path, {});
  await marks;
  expect(requests.map(({ body }) => body)).toEqual(
    ['1', '2', '1'].map((refId) => ({ refId, agency: 'A', readAt: null })),
  );
});

it('ignores a late answer for the previous user, and sends no request if nobody is signed in', async () => {
  const { answer, requests } = heldRequests();
  void store.dispatch(refreshInboxItemRequest());
  await settled();
  await signInAs('senior');
  await answer('v1', { data: items(0) });
  expect([now(getInboxItems), now(isLoading)]).toEqual([undefined, false]);

  await signOut();
  await store.dispatch(getActionAndUpdateItemsAndUnreadCountRequest());
  await expect(store.dispatch(getActionAndUpdateItemsAndUnreadCountRequest(false))).rejects.toContain('L0');
  expect([requests.length, currentPage()]).toEqual([1, 'inboxListingPage_New']);
});
