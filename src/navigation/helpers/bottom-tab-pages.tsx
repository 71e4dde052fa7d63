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
 * Shows the tab bar when all transitions have ended. Does nothing if the bar is shown already: by then another page may
 * have asked it to hide, and be waiting for that.
 */
function showBottomTab() {
  if (bottomNavSelectors.getShouldShowBottomTab(store.getState())) return;
  return afterInteractions(() => toggle(true));
}

/** For the first page of a tab: shows the tab bar whenever the page gets the focus. */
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

/** For a scrolling page: another press on its tab scrolls it to the top. */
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

/** Like `withTabScrollToTop`, for a class component that has its scroll view in `scrollViewRef`. */
export const withTabScrollToTopProfilePage =
  (offset = 0) =>
  <P extends object>(Component: ComponentType<P & { ref?: Ref<ProfilePage> }>) =>
    function ScrollToTopProfilePage(props: P) {
      const page = useRef<ProfilePage>(null);
      const target = useRef({ scrollToTop: () => page.current?.scrollViewRef?.scrollToPosition(0, -offset) });
      useScrollToTop(target);
      return <Component {...props} ref={page} />;
    };
