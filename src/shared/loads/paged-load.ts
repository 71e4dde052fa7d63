import { newestOnly } from './newest-only';

export interface PagedState<Item> {
  readonly items: readonly Item[];
  readonly loading: 'first' | 'more' | null;
  readonly hasMore: boolean;
}

export interface Page<Item> {
  readonly items: readonly Item[];
  /** An empty page ends the list in any case. */
  readonly isLast: boolean;
}

interface Options<Query, Item> {
  /** `page` counts from 0. */
  fetchPage(query: Query, page: number): Promise<Page<Item>>;
  /** Told of every new state: pass it to `setState`, or dispatch it. */
  onChange(state: PagedState<Item>): void;
  /** What makes an item itself. A page may repeat items of an earlier one; they are shown once. */
  keyOf?(item: Item): unknown;
}

export interface PagedLoad<Query> {
  /** Starts over with the first page of this query. Until it arrives the items stay as they are. */
  refresh(query: Query): Promise<void>;
  /** Adds the next page. Does nothing while a page is under way, or after the last one. */
  more(): Promise<void>;
  /** Forgets everything, also what is under way: another user, a screen that has gone. */
  reset(): void;
}

/**
 * A list that grows by pages:
 *
 *     const events = pagedLoad({
 *       fetchPage: async (filter: EventFilter, page) => {
 *         const { items, total } = await client.getEvents(filter, page);
 *         return { items, isLast: (page + 1) * PAGE_SIZE >= total };
 *       },
 *       onChange: (state) => dispatch(eventsChanged(state)),
 *       keyOf: (event) => event.id,
 *     });
 *
 *     await events.refresh(filter); // first show, new filter, pull to refresh
 *     await events.more();          // end of the list reached
 *
 * Both fail as `fetchPage` fails, once the flags are cleared. A page counts when it has arrived, so after a failure the
 * next call asks for the same page again. Answers to an earlier query are dropped.
 */
export function pagedLoad<Query, Item>({ fetchPage, onChange, keyOf }: Options<Query, Item>): PagedLoad<Query> {
  const initialState: PagedState<Item> = { items: [], loading: null, hasMore: false };
  const newest = newestOnly();
  let state = initialState;
  let current: { readonly query: Query; arrivedPages: number } | undefined;

  const change = (changes: Partial<PagedState<Item>>) => {
    state = { ...state, ...changes };
    onChange(state);
  };

  function merged(items: readonly Item[], added: readonly Item[]): readonly Item[] {
    if (!keyOf) return [...items, ...added];
    const byKey = new Map<unknown, Item>();
    for (const item of [...items, ...added]) if (!byKey.has(keyOf(item))) byKey.set(keyOf(item), item);
    return [...byKey.values()];
  }

  async function loadNext(list: { readonly query: Query; arrivedPages: number }): Promise<void> {
    const isFirst = list.arrivedPages === 0;
    change({ loading: isFirst ? 'first' : 'more' });
    try {
      const answer = await newest(() => fetchPage(list.query, list.arrivedPages));
      if (!answer) return;
      const { items, isLast } = answer.value;
      list.arrivedPages += 1;
      change({
        items: merged(isFirst ? [] : state.items, items),
        loading: null,
        hasMore: !isLast && items.length > 0,
      });
    } catch (error) {
      change({ loading: null, hasMore: true });
      throw error;
    }
  }

  return {
    refresh(query) {
      current = { query, arrivedPages: 0 };
      return loadNext(current);
    },
    async more() {
      if (current && state.hasMore && !state.loading) await loadNext(current);
    },
    reset() {
      newest.drop();
      current = undefined;
      change(initialState);
    },
  };
}
