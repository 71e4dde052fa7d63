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

interface PagedLoad<Query> {
  /** Starts over with the first page of this query. Until it arrives, or if it fails, the list stays as it is. */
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
 *
 * A list asks for more whenever it gets other items while its end is in view. So a page that fails or brings nothing new
 * leaves the very same `items`, and a list whose first page has failed has no more: only `refresh` asks for that again.
 */
export function pagedLoad<Query, Item>({ fetchPage, onChange, keyOf }: Options<Query, Item>): PagedLoad<Query> {
  const initialState: PagedState<Item> = { items: [], loading: null, hasMore: false };
  const newest = newestOnly();
  let state = initialState;
  /** What `items` belongs to. */
  let shown: { readonly query: Query; readonly arrivedPages: number } | undefined;

  const change = (changes: Partial<PagedState<Item>>) => {
    state = { ...state, ...changes };
    onChange(state);
  };

  function merged(items: readonly Item[], added: readonly Item[]): readonly Item[] {
    const byKey = new Map<unknown, Item>(items.map((item, index) => [keyOf ? keyOf(item) : index, item]));
    for (const item of added) {
      const key = keyOf ? keyOf(item) : byKey.size;
      if (!byKey.has(key)) byKey.set(key, item);
    }
    return byKey.size > items.length ? [...byKey.values()] : items;
  }

  async function load(query: Query, page: number): Promise<void> {
    change({ loading: page === 0 ? 'first' : 'more' });
    try {
      const answer = await newest(() => fetchPage(query, page));
      if (!answer) return;
      const { items, isLast } = answer.value;
      shown = { query, arrivedPages: page + 1 };
      change({
        items: merged(page === 0 ? [] : state.items, items),
        loading: null,
        hasMore: !isLast && items.length > 0,
      });
    } catch (error) {
      change({ loading: null });
      throw error;
    }
  }

  return {
    refresh: (query) => load(query, 0),
    async more() {
      if (shown && state.hasMore && !state.loading) await load(shown.query, shown.arrivedPages);
    },
    reset() {
      newest.drop();
      shown = undefined;
      change(initialState);
    },
  };
}
