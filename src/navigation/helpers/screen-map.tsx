import type { NavigationAction } from '@contracts/core/navigation-action';
import type { NavigationProp, ParamListBase, RouteProp } from '@react-navigation/native';
import type { StackNavigationOptions } from '@react-navigation/stack';
import { type Component, type ComponentType, useCallback } from 'react';
import { NavigationManager, type ScreenNameFn, type ScreenRoute } from '@/base/navigation-manager';

/** A screen as the navigators see it, which know no route's parameters. */
export interface ScreenInNavigator {
  route: RouteProp<ParamListBase>;
  navigation: NavigationProp<ParamListBase>;
}

/** Any component: only the feature knows which parameters its screen is opened with. */
type AnyScreen = ComponentType<never> | (new (props: never) => Component<unknown>);

export type ScreenOptions = StackNavigationOptions & {
  /** Of the button in the tab bar, when the screen is a tab. */
  tabBarTestID?: string;
};

/** Whether the user already stands on the target of a navigation action. Written for the screen's own route. */
type IsOnNavActionTargetPage = {
  bivariant(action: NavigationAction, route: ScreenRoute, isSameRouteName: boolean): boolean;
}['bivariant'];

export interface ScreenEntry {
  /** Asked for when the screen is first shown. As a getter it keeps the screen's modules from running before that. */
  readonly component: AnyScreen;
  options?: ScreenOptions | { bivariant(screen: ScreenInNavigator): ScreenOptions }['bivariant'];
  /** The screen's name in the analytics; without it the route's. */
  setScreenName?: ScreenNameFn;
  /** With `translation` title and subtitle are translation keys. */
  titleOptions?: { title: string; subtitle?: string; translation?: boolean };
  navBarOptions?: { hideDefaultBackBtn: boolean };
  isOnNavActionTargetPage?: IsOnNavActionTargetPage;
}

/** What a feature exports for the navigators: its screens by their route names, in their order. */
export type ScreenMap = Readonly<Record<string, ScreenEntry>>;

export interface WithScreenNameProps {
  /** Gives the current route its analytics name, for screens that learn it only from their data. */
  setScreenNameFn: (fn: ScreenNameFn) => void;
}

export function withScreenName<P extends { route: { name: string } }>(Screen: ComponentType<P & WithScreenNameProps>) {
  return function NamedScreen(props: P) {
    const { name } = props.route;
    const setScreenNameFn = useCallback((fn: ScreenNameFn) => NavigationManager.setScreenNameFn(name, fn), [name]);
    return <Screen {...props} setScreenNameFn={setScreenNameFn} />;
  };
}
