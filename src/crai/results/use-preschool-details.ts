/*
 * Connects the button of a result with the preschool details, by dispatching the loading action
 * with the navigation as its callback.
 */
import { useCallback } from 'react';
import { useAppDispatch } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { setSelectedPreschoolDetails } from '@/preschool/preschool-search/selected-preschool-slice';
import type { SelectPreschool } from './result-item';

/** Returns a function that loads a preschool and opens its details. */
export function usePreschoolDetails(navigation: ScreenNavigation): SelectPreschool {
  const dispatch = useAppDispatch();
  // Keeps the function the same between renders. Otherwise each render of a list would defeat the
  // `memo` around `ResultItem`.
  return useCallback(
    (institutionCode, distance, isEnteredFromCRAI, isKinderGarten) => {
      const openDetails = () =>
        navigation.navigate('CommonStack', {
          screen: 'psResultDetailsPage',
          params: { isEnteredFromBookmark: false, isEnteredFromCRAI, isKinderGarten },
        });
      // The action takes `null` for an unknown distance, while the results use undefined.
      void dispatch(setSelectedPreschoolDetails(institutionCode, distance ?? null, openDetails));
    },
    [dispatch, navigation],
  );
}
