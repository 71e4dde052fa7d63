import type { EServiceSearchResultApiDomain } from '@contracts/content/eservice-search';
import { useEffect, useState } from 'react';
import { debounce } from '@/base/debounce';
import { navigateToRoute } from '@/base/root-routes';
import { redirectedLoads } from '@/shared/loads/redirected-loads';
import { getServiceSearchResults } from '../../directory-client';

export const SHORTEST_TERM = 3;
const TYPING_PAUSE_MS = 300;
const PAGE_SIZE = 20;

interface SearchResults {
  /** What they answer to, trimmed and as it was typed. */
  readonly term: string;
  readonly typed: string;
  readonly items: readonly EServiceSearchResultApiDomain[];
  readonly total: number;
}

const NOTHING: SearchResults = { term: '', typed: '', items: [], total: 0 };

/** The services that match what the user types, page by page. */
export function useServiceSearch() {
  const [results, setResults] = useState(NOTHING);
  const [isSearching, setSearching] = useState(false);

  const [{ loads, search, drop }] = useState(() => {
    const loads = redirectedLoads();
    const search = debounce((typed: string) => {
      const term = typed.trim();
      setSearching(true);
      void loads.first({
        // The loading overlay would take the keyboard away from the input.
        showLoadingModal: false,
        load: () => getServiceSearchResults({ term }),
        store: ({ results: items, totalRecords: total }) => setResults({ term, typed, items, total }),
        onRetry: () => setSearching(true),
        onSuccess: () => setSearching(false),
        onFailure: () => setSearching(false),
        onBackCallback: () => navigateToRoute('digitalServiceCatalogPage'),
      });
    }, TYPING_PAUSE_MS);
    const drop = () => {
      search.cancel();
      loads.drop();
    };
    return { loads, search, drop };
  });
  useEffect(() => drop, [drop]);

  return {
    results,
    isSearching,
    /** Once the user pauses. */
    search,
    reset() {
      drop();
      setSearching(false);
      setResults(NOTHING);
    },
    async loadMore() {
      const { typed, items, total } = results;
      if (items.length >= total) return;
      await loads.next({
        showLoadingModal: false,
        load: async (page) => {
          const { results: more } = await getServiceSearchResults({
            term: typed,
            from: page * PAGE_SIZE,
            size: PAGE_SIZE,
          });
          // An empty page doesn't count, and is asked for again.
          return more.length > 0 ? more : null;
        },
        store: (more) => setResults((current) => ({ ...current, items: withNew(current.items, more) })),
      });
    },
  };
}

/** A list that changes between two pages may bring a service twice. */
function withNew(items: SearchResults['items'], more: SearchResults['items']): SearchResults['items'] {
  const known = new Set(items.map(({ uuid }) => uuid));
  return [...items, ...more.filter(({ uuid }) => !known.has(uuid))];
}
