import { CommonActions, type NavigationProp, type NavigationState, type ParamListBase } from '@react-navigation/native';
import { type StackNavigationOptions, TransitionPresets } from '@react-navigation/stack';
import type { NativeScrollEvent, NativeSyntheticEvent } from 'react-native';
import { Theme, ThemeSelector } from '@/design-system';

export const qelTransitionPresets = {
  FADE: { cardStyleInterpolator: ({ current }) => ({ cardStyle: { opacity: current.progress } }) },
  SLIDE_HORIZONTAL: TransitionPresets.SlideFromRightIOS,
  SLIDE_UP: TransitionPresets.ModalSlideFromBottomIOS,
} satisfies Record<string, StackNavigationOptions>;

export const MASTHEAD_STYLE = { borderBottomColor: 'transparent' } as const;

/** For a page that extends to the lower edge of the screen, behind the system's own bar. Other pages end above it. */
export const TO_LOWER_EDGE = { cardStyle: { paddingBottom: 0 } } satisfies StackNavigationOptions;

/** For a page with a grey background: makes the strip behind the system's lower bar grey, too. */
export const SECONDARY_GROUND = {
  cardStyle: { backgroundColor: ThemeSelector.getThemeStyle(Theme.THEME_1).ViewColors.Page.Secondary.Background },
} satisfies StackNavigationOptions;

/**
 * Removes the screens for which `keep` returns false. The others keep their keys, and with them their state. The last
 * of them comes into view.
 */
export function cutStack(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>,
  keep: (route: NavigationState['routes'][number], index: number) => boolean,
): void {
  navigation.dispatch((state) => {
    const routes = state.routes.filter(keep);
    return CommonActions.reset(routes.length > 0 ? { ...state, routes, index: routes.length - 1 } : state);
  });
}

/**
 * Replaces the steps of a form with its final page, right above `start`, so that nobody can go back to a form that has
 * been sent. Pages that the user has opened above the last step meanwhile stay in view. Does nothing when that step
 * has been closed.
 */
export function replaceSteps(
  navigation: Pick<NavigationProp<ParamListBase>, 'dispatch'>,
  steps: { start: string; last: string },
  end: { name: string; key: string },
): void {
  navigation.dispatch((state) => {
    const indexOf = (page: string) => state.routes.findLastIndex(({ name }) => name === page);
    const last = indexOf(steps.last);
    if (last < 0) return CommonActions.reset(state);
    const below = state.routes.slice(0, Math.max(0, indexOf(steps.start)) + 1).filter(({ name }) => name !== end.name);
    const routes = [...below, end, ...state.routes.slice(last + 1)];
    return CommonActions.reset({ ...state, routes, index: routes.length - 1 });
  });
}

interface ScreenNavigation {
  getParent(): { setOptions(options: object): void } | undefined;
}

const SMALLEST_SCROLL = 5;
const scrolled = { offset: 0, show: true };

/** Hides the tab bar when the user scrolls down, and shows it again when they scroll up. */
export function hideTabBar(
  navigation: ScreenNavigation,
  { nativeEvent }: Pick<NativeSyntheticEvent<Pick<NativeScrollEvent, 'contentOffset'>>, 'nativeEvent'>,
): void {
  const offset = nativeEvent.contentOffset.y;
  const isDown = offset >= scrolled.offset;
  const isSmall = Math.abs(offset - scrolled.offset) < SMALLEST_SCROLL;
  scrolled.offset = offset;
  // Scrolling down can only hide the bar, scrolling up can only show it.
  if (isSmall || isDown !== scrolled.show || (isDown && offset <= 0)) return;
  scrolled.show = !isDown;
  navigation.getParent()?.setOptions({ tabBarVisible: scrolled.show });
}

export function throwDuplicateRouteError(screenName: string): never {
  throw new Error(`Screen with same route name already registered: ${screenName}`);
}
