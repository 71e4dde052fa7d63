import type { StackNavigationProp } from '@react-navigation/stack';
import type { RouteName } from './route-table';

/** What a route that holds a navigator is opened with: one of its own screens. */
export type NestedRoute = {
  [Name in RouteName]: { screen: Name; params?: ParamsOf<Name>; initial?: boolean };
}[RouteName];

/**
 * The parameters of each route. A feature adds its own beside its screens, with
 * `declare module '@/base/route-params'`; a route without an entry takes none.
 */
export interface RouteParams {
  CommonStack: NestedRoute;
  DevMenuStack: NestedRoute;
  MainBottomTab: NestedRoute;
  HomeStack: NestedRoute;
  ServiceStack: NestedRoute;
  ExploreStack: NestedRoute;
  AccountStack: NestedRoute;
}

export type ParamsOf<Name extends RouteName> = Name extends keyof RouteParams ? RouteParams[Name] : undefined;

type AllRoutes = { [Name in RouteName]: ParamsOf<Name> | undefined };

/** Opens any route of the app, with the parameters that it declares. */
export type ScreenNavigation = StackNavigationProp<AllRoutes>;

/**
 * What a screen gets. Every parameter may be missing, because links and messages open any route, also without them;
 * what they do bring is as they wrote it.
 */
export interface RouteScreenProps<Name extends RouteName> {
  navigation: ScreenNavigation;
  route: { key: string; name: Name; params?: Partial<ParamsOf<Name>> };
}
