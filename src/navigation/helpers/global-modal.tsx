/*
 * Draws the dialogs kept in the store above the current page. The store holds a list and a flag:
 * the flag decides whether anything is drawn, and the last entry is the one on screen. The back
 * key and a failed render both end in the same dismiss action.
 */
import { useEffect } from 'react';
import { StyleSheet, View } from 'react-native';
import { commonSelectors, dismissGlobalModal } from '@/base/common-slice';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { ThemeSelector } from '@/design-system';
import { addBackHandler, BackKeyLayer } from '@/platform/back-button';
import { ErrorBoundary } from '@/shared/widgets/error-boundary';

/** Shows the latest of the dialogs that code has opened with `showGlobalModal`, without navigating. */
export function GlobalModal() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const modals = useAppSelector(commonSelectors.globalModalChildren) ?? [];
  const isShowing = useAppSelector(commonSelectors.isGlobalModalShowing) ?? false;

  // The handler exists only while a dialog shows, because returning true consumes the press and
  // would otherwise block the back key on every page. The effect returns what `addBackHandler`
  // gives back as its cleanup.
  useEffect(() => {
    if (!isShowing) return;
    return addBackHandler(() => {
      dispatch(dismissGlobalModal());
      return true;
    }, BackKeyLayer.DIALOG);
  }, [dispatch, isShowing]);

  if (!isShowing) return null;
  const { Background, Shadow } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  // The key changes with the number of dialogs, so a failure in one doesn't carry over to the
  // next. It also mounts contents afresh: going from one dialog to two and back to one loses the
  // first one's local state.
  return (
    // The page below takes no presses while a dialog is open, so a dialog that fails to render has to be dismissed.
    <ErrorBoundary key={modals.length} name="A global modal" onFailure={() => dispatch(dismissGlobalModal())}>
      <View style={styles.layer} accessibilityViewIsModal>
        <View testID="global-modal-backdrop" style={[StyleSheet.absoluteFill, styles.backdrop]} />
        <View style={[styles.box, { backgroundColor: Background, shadowColor: Shadow }]}>{modals.at(-1)}</View>
      </View>
    </ErrorBoundary>
  );
}

/**
 * The opacity sits on the backdrop, a sibling of the box, since on the layer it would fade the
 * dialog too.
 */
const styles = StyleSheet.create({
  layer: { ...StyleSheet.absoluteFill, alignItems: 'center', justifyContent: 'center' },
  backdrop: { backgroundColor: 'black', opacity: 0.8 },
  box: {
    width: '90%',
    padding: 40,
    borderRadius: 8,
    shadowOffset: { width: 0, height: 2 },
    shadowOpacity: 0.25,
    shadowRadius: 4,
    elevation: 5,
  },
});
