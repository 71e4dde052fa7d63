import type { ContentSummaryApiDomain } from '@contracts/content/content-summaries';
import { useEffect, useEffectEvent, useState } from 'react';
import { navigateToRoute } from '@/base/root-routes';
import { redirectedLoads } from '@/shared/loads/redirected-loads';
import type { SummariesPage } from './listing-client';

export const PAGE_SIZE = 20;

interface Listing {
  readonly items: readonly ContentSummaryApiDomain[];
  /** On all pages. */
  readonly total: number;
  readonly hasMore: boolean;
}

/** A page may repeat items of an earlier one; they are shown once. A list asks for more whenever it gets another one. */
export function withPage({ items, total }: Listing, [added, newTotal]: SummariesPage, page: number): Listing {
  const known = new Set(items.map(({ id }) => id));
  const others = added.filter(({ id }) => !known.has(id) && known.add(id));
  return {
    items: others.length > 0 ? [...items, ...others] : items,
    total: added.length > 0 ? newTotal : total,
    hasMore: added.length > 0 && (page + 1) * PAGE_SIZE < newTotal,
  };
}

const EMPTY: Listing = { items: [], total: 0, hasMore: false };

/** `fetchPage` is asked anew for each page, and reads the filter as it is then. */
export function useContentListing(fetchPage: (page: number) => Promise<SummariesPage>) {
  /** Missing until the first page for the filter has arrived. */
  const [listing, setListing] = useState<Listing>();
  const [loads] = useState(redirectedLoads);

  function reload() {
    setListing(undefined);
    void loads.first({
      showLoadingModal: true,
      load: () => fetchPage(0),
      store: (answer) => setListing(withPage(EMPTY, answer, 0)),
      onBackCallback: () => navigateToRoute('HomeStack'),
    });
  }
  async function loadMore() {
    if (!listing?.hasMore) return;
    await loads.next({
      showLoadingModal: false,
      load: fetchPage,
      store: (answer, page) => setListing((it) => it && withPage(it, answer, page)),
    });
  }

  const open = useEffectEvent(reload);
  useEffect(() => {
    open();
    return loads.drop;
  }, [loads]);
  return { listing, reload, loadMore };
}
