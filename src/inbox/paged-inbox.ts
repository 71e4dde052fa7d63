import type { InboxItem, InboxItemType } from '@contracts/notification/inbox-items';
import type { Dispatch, UnknownAction } from '@reduxjs/toolkit';
import { orNothing } from '@/base/async-errors';
import { type AppState, type AppThunk, dispatchTogether } from '@/base/store';
import { featureConfig } from '@/config/feature-config';
import type { Token } from '@/shared/storage/token-storage';
import { type Answer, getNextOrder, isOvertaken, overtake, takes } from './answer-order';
import { actionsFor, askInbox, backToHome, type LoadOptions } from './fill-inbox';
import { fetchUnreadInboxCountV2, getInboxItems } from './inbox-client';
import { filterToInboxItemType, type InboxTypeFilter } from './inbox-rules';
import {
  type InboxList,
  inboxSelectors,
  refreshFilteredInboxListAction,
  refreshInboxListAction,
  setFilteredInboxItems,
  setInboxIsLoading,
  setInboxItems,
} from './inbox-slice';
import { withMarks } from './read-marks';
import { shownItems } from './shown-items';

// Loads the whole inbox, or one of its categories, page by page. While a page is in flight, the user may delete a
// message, refresh the list or open another category. Late items can still be added, because a list leaves out deleted
// items and those that it already has. But a late answer may lack items, so it never replaces the list, and its page is
// loaded again.

export const PAGE_SIZE = 8;

export interface PagedInbox {
  readonly list: InboxList;
  readonly typeFilter?: InboxItemType[];
  /** False if the list belongs to another category by now. */
  isOpen(): boolean;
  getItems(state: AppState): readonly InboxItem[] | undefined;
  getNextPage(state: AppState): number | null;
  add(items: readonly InboxItem[], nextPage?: number | null): UnknownAction;
  replace(items: readonly InboxItem[]): UnknownAction;
}

export const wholeInbox: PagedInbox = {
  list: 'inboxItems',
  isOpen: () => true,
  getItems: inboxSelectors.getInboxItems,
  getNextPage: inboxSelectors.getNextPage,
  add: setInboxItems,
  replace: refreshInboxListAction,
};

let openCategory: InboxTypeFilter | undefined;

export const inboxOf = (category: InboxTypeFilter): PagedInbox => ({
  list: 'filteredInboxItems',
  typeFilter: [filterToInboxItemType[category]],
  isOpen: () => category === openCategory,
  getItems: inboxSelectors.getFilteredInboxItems,
  getNextPage: inboxSelectors.getNextFilteredPage,
  add: (items, nextPage) => setFilteredInboxItems(category, items, nextPage),
  replace: refreshFilteredInboxListAction,
});

/** Late answers for other categories are ignored from now on. */
export function openInboxOf(category: InboxTypeFilter): PagedInbox {
  openCategory = category;
  return inboxOf(category);
}

export const getOpenInbox = () => openCategory && inboxOf(openCategory);

let loadsUnderWay = 0;

/**
 * Stores the answer by the actions that `toActions` returns. Keeps `isLoading` true until the last of these loads has
 * ended, successfully or not.
 */
async function whileLoading<T>(
  dispatch: Dispatch,
  load: Promise<Answer<T> | null>,
  toActions: (answer: Answer<T>) => UnknownAction[],
): Promise<T | undefined> {
  loadsUnderWay += 1;
  dispatch(setInboxIsLoading(true));
  let actions: UnknownAction[] = [];
  try {
    const answer = await load;
    if (answer) actions = toActions(answer);
    return answer?.value;
  } finally {
    loadsUnderWay -= 1;
    if (loadsUnderWay === 0) actions.push(setInboxIsLoading(false));
    dispatchTogether(dispatch, ...actions);
  }
}

function fetchPage({ list, typeFilter }: PagedInbox, page: number, limit: number, state: AppState, token: Token) {
  // Deletions since the first page was loaded have moved up the rest of the server's list.
  const offset = page && Math.max(0, page * limit - inboxSelectors.getDeletedCount(state, list));
  return getInboxItems({ typeFilter, limit, offset }, token);
}

const isFull = (items: readonly unknown[] | undefined, limit: number) => items !== undefined && items.length >= limit;

/** The page to load next, or null at the end. Undefined for a reload of the first page, which only adds new items. */
function pageAfter(page: number, limit: number, { order, value }: Answer<readonly unknown[]>) {
  if (page === 0) return undefined;
  // After a deletion or a refresh, the offset may have been wrong: load the same page again.
  if (isOvertaken('nextPage', order)) return page;
  return isFull(value, limit) ? page + 1 : null;
}

/** Adds a page. The whole inbox gets its counts, too. Resolves to whether more pages may follow. */
export const loadInboxPage =
  (inbox: PagedInbox, page: number, limit: number, options?: LoadOptions): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const nextPage = inbox.getNextPage(getState());
    // After a refresh, the list would have a gap before this page.
    const hasGap = () => page > 0 && inbox.getNextPage(getState()) !== nextPage;
    const load = askInbox(
      (token) =>
        Promise.all([
          fetchPage(inbox, page, limit, getState(), token),
          inbox === wholeInbox ? orNothing(fetchUnreadInboxCountV2(token)) : undefined,
        ]),
      options,
    );
    const loaded = await whileLoading(dispatch, load, ({ order, value: [items, unreadInboxCounts] }) => {
      const actions = actionsFor({ order, value: { unreadInboxCounts } });
      if (!inbox.isOpen() || hasGap()) return actions;
      const answer = { order, value: items };
      return [inbox.add(withMarks(answer), pageAfter(page, limit, answer)), ...actions];
    });
    return isFull(loaded?.[0], limit);
  };

/** Loads the list from the start. Resolves to whether more pages may follow. */
export const refreshInbox =
  (inbox: PagedInbox, limit: number, inBackground?: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const load = askInbox((token) => fetchPage(inbox, 0, limit, getState(), token), {
      onBackCallback: backToHome,
      inBackground,
    });
    const loaded = await whileLoading(dispatch, load, (answer) => {
      if (!inbox.isOpen()) return [];
      const items = withMarks(answer);
      // Another refresh or a deletion has overtaken this answer, so items may be missing in it.
      if (!takes(inbox.list, answer.order)) return [inbox.add(items)];
      // Pages in flight continue the previous list, so they will be loaded again.
      overtake('nextPage');
      return [inbox.replace(items)];
    });
    return isFull(loaded, limit);
  };

/** The id of the last visible item. Undefined if the user sees none. */
export const getEnd = (inbox: PagedInbox, state: AppState): string | undefined =>
  shownItems(inbox.getItems(state) ?? [], featureConfig.isEstateNoticesEnabled).at(-1)?.id;

/**
 * Loads the next page. Sometimes a page adds nothing visible: its items are switched off, or already in the list. The
 * list component reports its end only once for the same last item, so the next page is loaded at once.
 */
export const loadMoreOfInbox =
  (inbox: PagedInbox, options?: LoadOptions): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const end = getEnd(inbox, getState());
    while (inbox.isOpen() && getEnd(inbox, getState()) === end) {
      const page = inbox.getNextPage(getState());
      const hasMore = page !== null && (await dispatch(loadInboxPage(inbox, page, PAGE_SIZE, options)));
      // While a message is being deleted, no page is complete: the same one would be loaded again and again.
      if (!hasMore || isOvertaken('nextPage', getNextOrder())) return;
    }
  };
