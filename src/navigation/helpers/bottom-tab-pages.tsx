import { useFocusEffect, useScrollToTop } from '@react-navigation/native';
import { type ComponentType, type Ref, useCallback, useRef } from 'react';
import { bottomNavSelectors, setBottomTabVisbility, toggleBottomTab } from '@/base/bottom-nav-slice';
import { useAppSelector } from '@/base/hooks';
import { store } from '@/base/store';
import { afterInteractions } from '@/platform/host';

const setBottomTabVisibility = (value: boolean): void => {
  store.dispatch(setBottomTabVisbility(value));
};
const toggle = (value: boolean): void => {
  store.dispatch(toggleBottomTab(value));
};

export const useBottomTabContext = () => ({
  isBottomTabVisible: useAppSelector(bottomNavSelectors.getBottomTabVisbility) ?? true,
  setBottomTabVisibility,
  toggleBottomTab: toggle,
});

/**
 * Leaves a bar alone that is shown already: by the time the transitions have ended, a page that is about to open over
 * it may have asked it to hide, and waits for that.
 */
function showBottomTab() {
  if (bottomNavSelectors.getShouldShowBottomTab(store.getState())) return;
  return afterInteractions(() => toggle(true));
}

/** For the first page of a tab: the tab bar comes back with it. */
export function withShowBottomTabOnFocus<P extends object>(Component: ComponentType<P>) {
  return function TabPage(props: P) {
    useFocusEffect(showBottomTab);
    return <Component {...props} />;
  };
}

interface ScrollTarget {
  scrollTo(position: { x?: number; y?: number; animated?: boolean }): void;
}

function handOver<T>(ref: Ref<T> | undefined, instance: T | null): void {
  if (typeof ref === 'function') ref(instance);
  else if (ref) ref.current = instance;
}

/** For a scrolling page: a second press on its tab takes it back to its top. */
export const withTabScrollToTop =
  (offset = 0) =>
  <P extends object>(Component: ComponentType<P & { ref?: Ref<ScrollTarget> }>) =>
    function ScrollToTopPage({ ref, ...props }: P & { ref?: Ref<ScrollTarget> }) {
      const view = useRef<ScrollTarget>(null);
      const target = useRef({ scrollToTop: () => view.current?.scrollTo({ y: -offset, animated: true }) });
      useScrollToTop(target);
      const keep = useCallback(
        (instance: ScrollTarget | null) => {
          view.current = instance;
          handOver(ref, instance);
        },
        [ref],
      );
      return <Component {...(props as unknown as P)} ref={keep} />;
    };

interface ProfilePage {
  scrollViewRef?: { scrollToPosition(x: number, y: number): void } | null;
}

/** The same for a class page that keeps its scroll view in `scrollViewRef`. */
export const withTabScrollToTopProfilePage =
  (offset = 0) =>
  <P extends object>(Component: ComponentType<P & { ref?: Ref<ProfilePage> }>) =>
    function ScrollToTopProfilePage(props: P) {
      const page = useRef<ProfilePage>(null);
      const target = useRef({ scrollToTop: () => page.current?.scrollViewRef?.scrollToPosition(0, -offset) });
      useScrollToTop(target);
      return <Component {...props} ref={page} />;
    };
