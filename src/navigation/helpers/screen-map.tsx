import type { NavigationAction } from '@contracts/core/navigation-action';
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { type Component, type ComponentType, useCallback } from 'react';
import { NavigationManager, type ScreenNameFn, type ScreenRoute } from '@/base/navigation-manager';

/** A screen as the navigators see it. They don't know the types of its parameters. */
export interface ScreenInNavigator {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}

/** Any component: only the feature knows which parameters its screen is opened with. */
type AnyScreen = ComponentType<never> | (new (props: never) => Component<unknown>);

export type ScreenOptions = StackNavigationOptions & {
  /** The test id of the tab's button, when the screen is a tab. */
  tabBarTestID?: string;
};

/**
 * Whether the user is on the target of a navigation action already. `sameName` is true if the action leads to a route
 * with the name of this one. Bivariant, so that a screen can type its route.
 */
type IsOnNavActionTargetPage = {
  bivariant(action: NavigationAction, route: ScreenRoute, sameName: boolean): boolean;
}['bivariant'];

export interface ScreenEntry {
  /** Read when the screen is first shown. A getter keeps the screen's modules from running before that. */
  readonly component: AnyScreen;
  /**
   * A function is called again only when the route changes. The parts of the header have to read the language and other
   * state themselves, because a change there doesn't render the header again.
   */
  options?: ScreenOptions | { bivariant(screen: ScreenInNavigator): ScreenOptions }['bivariant'];
  /** Returns the screen's name for the analytics. Without it, that is the route's name. */
  setScreenName?: ScreenNameFn;
  /** With `translation` title and subtitle are translation keys. */
  titleOptions?: { title: string; subtitle?: string; translation?: boolean };
  navBarOptions?: { hideDefaultBackBtn: boolean };
  isOnNavActionTargetPage?: IsOnNavActionTargetPage;
}

/** A feature's screens by their route names, in order. Each feature exports its own for the navigators. */
export type ScreenMap = Readonly<Record<string, ScreenEntry>>;

export interface WithScreenNameProps {
  /** Sets the analytics name of the current route, for screens that know it only when their data has loaded. */
  setScreenNameFn: (fn: ScreenNameFn) => void;
}

export function withScreenName<P extends { route: { name: string } }>(Screen: ComponentType<P & WithScreenNameProps>) {
  return function NamedScreen(props: P) {
    const { name } = props.route;
    const setScreenNameFn = useCallback((fn: ScreenNameFn) => NavigationManager.setScreenNameFn(name, fn), [name]);
    return <Screen {...props} setScreenNameFn={setScreenNameFn} />;
  };
}
