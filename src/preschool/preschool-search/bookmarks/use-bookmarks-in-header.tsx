import { useLayoutEffect } from 'react';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import { bookmarkButton } from '@/navigation/helpers/header-buttons';
import { getBookmarkedCentresDetailsRequest } from '../bookmark-loading';
import { PreschoolBookmarkSelectors } from '../bookmark-slice';

/** Puts the way to the bookmarked centres into the page's header, with a badge as long as there are any. */
export function useBookmarksInHeader(navigation: Pick<ScreenNavigation, 'setOptions'>, isShown = true): void {
  const dispatch = useAppDispatch();
  const showBadge = useAppSelector(PreschoolBookmarkSelectors.getBookmarkCentreCodes).length > 0;
  useLayoutEffect(() => {
    const button = () => bookmarkButton(() => dispatch(getBookmarkedCentresDetailsRequest()), showBadge);
    navigation.setOptions({ headerRight: isShown ? button : undefined });
  }, [navigation, dispatch, showBadge, isShown]);
}
