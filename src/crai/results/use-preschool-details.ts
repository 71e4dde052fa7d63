import { useCallback } from 'react';
import { useAppDispatch } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { setSelectedPreschoolDetails } from '@/preschool/preschool-search/selected-preschool-slice';
import type { SelectPreschool } from './result-item';

/** Loads a centre and opens the preschool search's page about it. */
export function usePreschoolDetails(navigation: ScreenNavigation): SelectPreschool {
  const dispatch = useAppDispatch();
  return useCallback(
    (institutionCode, distance, isEnteredFromCRAI, isKinderGarten) => {
      const openDetails = () =>
        navigation.navigate('CommonStack', {
          screen: 'psResultDetailsPage',
          params: { isEnteredFromBookmark: false, isEnteredFromCRAI, isKinderGarten },
        });
      void dispatch(setSelectedPreschoolDetails(institutionCode, distance ?? null, openDetails));
    },
    [dispatch, navigation],
  );
}
