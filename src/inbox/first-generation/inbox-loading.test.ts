import { beforeEach, expect, it } from 'vitest';
import { defaultConfigCatKeys, updateConfigCatKeys } from '@/base/config-cat-slice';
import { injectReducer, store } from '@/base/store';
import { answerRequests, currentPage, errorPageParams, renderScreen, settled, signInAs } from '@/testing';
import { InboxReducer, inboxSelectors } from '../inbox-slice';
import { InboxApiClient } from './inbox-client';
import { getActionItemsMessagesInboxCountRequest } from './inbox-loading';

injectReducer({ inbox: InboxReducer });

beforeEach(async () => {
  await signInAs('parent');
  await renderScreen({}, 'inboxListingPage');
});

it('loads the lists and counts of its page, with the route that a flag selects', async () => {
  const requests = answerRequests(({ path }) => ({ data: path.includes('/count/') ? { total: 2 } : [{ id: path }] }));
  await store.dispatch(getActionItemsMessagesInboxCountRequest());
  store.dispatch(updateConfigCatKeys({ ...defaultConfigCatKeys, CHP_INBOX_TOGGLE: true }));
  await InboxApiClient.getActionItemsWithAsyncAuth({ limit: 50 });
  store.dispatch(updateConfigCatKeys(defaultConfigCatKeys));
  expect(requests.map(({ address }) => address.replace(/.*\/inbox\//, ''))).toEqual([
    'action-item/v1?limit=50',
    'message/v1?limit=50',
    'count/v1?readFilter=UNREAD',
    'action-item/v1/todos?limit=50',
  ]);
  const state = store.getState();
  expect(inboxSelectors.getAllActionItems(state)).toHaveLength(1);
  expect(inboxSelectors.getMessages(state)).toHaveLength(1);
  expect(inboxSelectors.getTotalUnreadInboxCounts(state)).toBe(2);
});

it('leads from the error page to the home page, because the inbox would only load again', async () => {
  answerRequests(() => ({ status: 503 }));
  void store.dispatch(getActionItemsMessagesInboxCountRequest());
  await settled();
  expect(currentPage()).toBe('genericErrorPage');
  errorPageParams().onBackCallback?.();
  await settled();
  expect(currentPage()).toBe('citizenHomepage');
});
