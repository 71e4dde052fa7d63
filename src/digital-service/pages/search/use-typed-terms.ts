import { EServiceSearchActions } from '@contracts/analytics/vocabulary';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useState } from 'react';
import { followAppState, onAppBackground } from '@/base/app-listeners';
import type { ScreenNavigation } from '@/base/route-params';
import { logAbandonedTerms } from './search-terms';

/**
 * Collects what the user types into the search input. Logs it if the user leaves the page or the app without opening a
 * service.
 */
export function useTypedTerms(navigation: ScreenNavigation) {
  const [terms] = useState(() => {
    let searchInputs: readonly string[] = [];
    return {
      add(input: string) {
        searchInputs = [...searchInputs, input.trim()];
      },
      /** Returns the collected texts, and starts again. */
      take(): readonly string[] {
        const taken = searchInputs;
        searchInputs = [];
        return taken;
      },
    };
  });

  useEffect(
    () =>
      navigation.addListener('beforeRemove', () =>
        logAbandonedTerms(terms.take(), EServiceSearchActions.BACK_SEARCH_PAGE),
      ),
    [navigation, terms],
  );
  useFocusEffect(
    useCallback(() => {
      const logTerms = () => logAbandonedTerms(terms.take(), EServiceSearchActions.BACKGROUND_APP_SEARCH);
      return followAppState(onAppBackground(logTerms));
    }, [terms]),
  );
  return terms;
}
