import { useLayoutEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { bookmarkButton } from '@/navigation/helpers/header-buttons';
import { getBookmarkedCentresDetailsRequest } from '../bookmark-loading';
import { PreschoolBookmarkSelectors } from '../bookmark-slice';

/** Adds a button to the page's header that opens the bookmarked centres. It has a badge if there are any. */
export function useBookmarksInHeader(navigation: Pick<ScreenNavigation, 'setOptions'>, isShown = true): void {
  const dispatch = useAppDispatch();
  const showBadge = useAppSelector(PreschoolBookmarkSelectors.getBookmarkCentreCodes).length > 0;
  useLayoutEffect(() => {
    const button = () => bookmarkButton(() => dispatch(getBookmarkedCentresDetailsRequest()), showBadge);
    navigation.setOptions({ headerRight: isShown ? button : undefined });
  }, [navigation, dispatch, showBadge, isShown]);
}
