import { useEffect, useRef } from 'react';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Snackbar, SnackbarContent } from '@/design-system';
import { getBookmarkedCentresDetailsRequest } from '../bookmark-loading';
import { BookmarkActionType, PreschoolBookmarkSelectors, undoRemoveBookmark } from '../bookmark-slice';

/** Shows a snackbar whenever a bookmark is added or removed while the page is open. */
export function BookmarkEventSnackbar() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const lastEvent = useAppSelector(PreschoolBookmarkSelectors.getLastEvent);
  const bar = useRef<Snackbar>(null);
  const toldEvent = useRef(lastEvent);

  useEffect(() => {
    if (lastEvent === toldEvent.current) return;
    toldEvent.current = lastEvent;
    if (lastEvent) bar.current?.show();
  }, [lastEvent]);

  function undo() {
    dispatch(undoRemoveBookmark());
    bar.current?.dismiss();
  }

  const action =
    lastEvent?.action === BookmarkActionType.ADD
      ? { actionLabel: 'View list', onPressAction: () => void dispatch(getBookmarkedCentresDetailsRequest()) }
      : { actionLabel: 'Undo', onPressAction: undo };
  return (
    <Snackbar ref={bar} theme={theme} testID="bookmark-snackbar" waitsForScreenReader>
      {lastEvent && <SnackbarContent theme={theme} iconName="bookmark" message={lastEvent.message} {...action} />}
    </Snackbar>
  );
}
