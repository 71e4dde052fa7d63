import type { QueryEServiceRecentSearchApiDomain } from '@contracts/content/recent-searches';
import { useState } from 'react';
import { attempt } from '@/base/attempt';
import { Logger } from '@/base/logger';
import { newestOnly } from '@/shared/loads/newest-only';
import { clearServiceRecentSearch, getServiceRecentSearches } from '../../recent-services-client';

/** The services that the user has opened from the search. There are none for a guest. */
export function useRecentSearches() {
  const [recentSearches, setRecentSearches] = useState<readonly QueryEServiceRecentSearchApiDomain[]>([]);
  const [newest] = useState(newestOnly);
  return {
    recentSearches,
    async load() {
      try {
        const answer = await newest(getServiceRecentSearches);
        if (answer) setRecentSearches(answer.value?.eserviceRecentSearch ?? []);
      } catch (error) {
        Logger.debug('The recent searches could not be loaded', error);
        setRecentSearches([]);
      }
    },
    resetRecentSearchAndState: () =>
      attempt('Clearing the recent searches', async () => {
        await clearServiceRecentSearch();
        newest.drop();
        setRecentSearches([]);
      }),
  };
}
