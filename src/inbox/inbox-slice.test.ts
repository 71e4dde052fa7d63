import { DateUtils } from '@contracts/core';
import { InboxActionItem, InboxActionItemEntry, InboxItem, InboxMessage } from '@contracts/notification/inbox-items';
import type { UnknownAction } from '@reduxjs/toolkit';
import { expect, it } from 'vitest';
import { login } from '@/base/global-actions';
import {
  INITIAL_STATE,
  InboxReducer,
  type InboxState,
  locallyArchiveFilteredInboxItemAction,
  locallyArchiveInboxItemAction,
  locallySetActionItemReadAtAction,
  locallySetInboxItemReadAtAction,
  locallySetMessageReadAtAction,
  refreshFilteredInboxListAction,
  refreshInboxListAction,
  setFilteredInboxItems,
  setInboxItems,
  setUnreadInboxCounts,
} from './inbox-slice';

const onDay = (day: number) => DateUtils.toZonedDateTime(`2024-03-${String(day).padStart(2, '0')}T10:00`) ?? undefined;

/** An item that was sent on the given day of March. */
const item = (day: number, more: Partial<InboxItem> = {}) =>
  new InboxItem({
    id: `of ${day}`,
    type: 'MESSAGE',
    entries: [new InboxActionItemEntry({ timestamp: onDay(day) })],
    ...more,
  });
const items = (...days: number[]) => days.map((day) => item(day));

const after = (...actions: UnknownAction[]) => actions.reduce(InboxReducer, INITIAL_STATE);
const idsIn = (list: InboxState['inboxItems']) => list?.map(({ id }) => Number(id.slice(3)));

it('adds further pages to a list, and replaces the list on a refresh', () => {
  const state = after(setInboxItems(items(9, 8)), setInboxItems(items(8, 7), 2));
  expect([idsIn(state.inboxItems), state.nextPage.inboxItems]).toEqual([[9, 8, 7], 2]);
  // Without new items the state stays the same object, so that no component renders again.
  expect(InboxReducer(state, setInboxItems(items(7), 2))).toBe(state);
  const refreshed = InboxReducer(state, refreshInboxListAction(items(10)));
  expect([idsIn(refreshed.inboxItems), refreshed.nextPage.inboxItems]).toEqual([[10], 1]);
});

it('adds new items at the top', () => {
  const state = after(setInboxItems(items(8, 7)), setInboxItems(items(5), 2), setInboxItems(items(9, 8)));
  expect([idsIn(state.inboxItems), state.nextPage.inboxItems]).toEqual([[9, 8, 7, 5], 2]);
});

it('stores only one category at a time', () => {
  const others = after(setFilteredInboxItems('Others', items(9)), setFilteredInboxItems('Others', items(8)));
  expect(idsIn(others.filteredInboxItems)).toEqual([9, 8]);
  const application = item(5, { type: 'BIRTH_REGISTRATION' });
  const applications = InboxReducer(others, setFilteredInboxItems('Applications', [application]));
  expect(applications.filteredInboxItems).toEqual([application]);
  // The item was deleted on the page of another category.
  const undone = InboxReducer(applications, locallyArchiveFilteredInboxItemAction(undefined, item(8)));
  expect(undone.filteredInboxItems).toEqual([application]);
});

it('removes a deleted item from late answers, until the deletion is undone', () => {
  const message = item(8);
  const lists = after(setInboxItems(items(9, 8, 7)), setFilteredInboxItems('Others', items(9, 8)));
  const deleted = [locallyArchiveFilteredInboxItemAction(onDay(20), message), setInboxItems(items(8, 6))].reduce(
    InboxReducer,
    lists,
  );
  expect([idsIn(deleted.inboxItems), idsIn(deleted.filteredInboxItems)]).toEqual([[9, 7, 6], [9]]);
  expect(idsIn(InboxReducer(deleted, refreshInboxListAction(items(9, 8))).inboxItems)).toEqual([9]);

  const undone = InboxReducer(deleted, locallyArchiveInboxItemAction(undefined, message));
  expect(idsIn(undone.inboxItems)).toEqual([9, 8, 7, 6]);
  // A reload has already restored the item.
  expect(idsIn(InboxReducer(undone, locallyArchiveInboxItemAction(undefined, message)).inboxItems)).toEqual([
    9, 8, 7, 6,
  ]);
  const absent = InboxReducer(deleted, refreshFilteredInboxListAction());
  expect(InboxReducer(absent, locallyArchiveFilteredInboxItemAction(undefined, message)).filteredInboxItems).toBe(
    undefined,
  );
});

it('restores a message in its category, and in the whole inbox when its page has been loaded there', () => {
  const message = item(3);
  const deletion = locallyArchiveFilteredInboxItemAction(onDay(20), message);
  const undo = locallyArchiveFilteredInboxItemAction(undefined, message);
  const others = setFilteredInboxItems('Others', [message]);
  const undone = (...between: UnknownAction[]) => {
    const state = after(setInboxItems(items(9, 8)), others, deletion, ...between, undo, setInboxItems(items(7, 3), 2));
    return [idsIn(state.inboxItems), idsIn(state.filteredInboxItems)];
  };
  expect(undone()).toEqual([[9, 8, 7, 3], [3]]);
  // The reload after the deletion comes before the undo.
  expect(undone(setFilteredInboxItems('Others', []))).toEqual([[9, 8, 7, 3], [3]]);
  // This answer belongs to a request from before the deletion.
  expect(undone(refreshInboxListAction(items(9, 3)))).toEqual([[9, 7, 3], [3]]);
});

it.each([
  ['read', undefined, onDay(9), 4],
  ['unread again', onDay(9), undefined, 6],
  ['read before its latest entry', undefined, onDay(7), 5],
])('changes the unread total only once if an item in both lists is %s', (_, lastReadAt, readAt, total) => {
  const both = [item(8, { lastReadAt })];
  const lists = after(setInboxItems(both), setFilteredInboxItems('Others', both), setUnreadInboxCounts({ total: 5 }));
  const marked = InboxReducer(lists, locallySetInboxItemReadAtAction('of 8', readAt));
  expect(marked.unreadInboxCounts).toEqual({ total });
  expect([marked.inboxItems?.[0]?.lastReadAt, marked.filteredInboxItems?.[0]?.lastReadAt]).toEqual([readAt, readAt]);
  expect(both[0]?.lastReadAt).toBe(lastReadAt);
  // Unknown counts stay unknown.
  const uncounted = InboxReducer(lists, setUnreadInboxCounts(undefined));
  expect(InboxReducer(uncounted, locallySetInboxItemReadAtAction('of 8', readAt)).unreadInboxCounts).toBe(undefined);
});

it('lowers the unread counts of the first inbox generation, too', () => {
  const message = new InboxMessage({ id: 'm', timestamp: onDay(3) });
  const actionItem = new InboxActionItem({ id: 'a', entries: item(4).entries });
  const state: InboxState = {
    ...INITIAL_STATE,
    messages: [message],
    allActionItems: [actionItem],
    actionItemsRequiringAction: [actionItem],
    unreadInboxCounts: { total: 9, actionItems: 5, messages: 4 },
  };
  const marks = [locallySetMessageReadAtAction('m', onDay(4)), locallySetActionItemReadAtAction('a')];
  const marked = [...marks, ...marks].reduce(InboxReducer, state);
  expect(marked.unreadInboxCounts).toEqual({ total: 7, actionItems: 4, messages: 3 });
});

it('is reset when another user logs in', () => {
  const state = after(setInboxItems(items(9)), locallyArchiveInboxItemAction(onDay(10), item(9)));
  expect(InboxReducer(state, login(true))).toBe(state);
  expect(InboxReducer(state, login(false))).toBe(INITIAL_STATE);
});
