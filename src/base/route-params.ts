import type { StackNavigationProp } from '@react-navigation/stack';
import type { RouteName } from './route-table';

/** The parameters of a route that contains a navigator: which of its screens to open. */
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

/** Can open any route of the app, with the parameters that the route declares. */
export type ScreenNavigation = StackNavigationProp<AllRoutes>;

/**
 * The props of a screen. Any parameter may be missing or have another type, because links and messages can open every
 * route, with any parameters or none.
 */
export interface RouteScreenProps<Name extends RouteName> {
  navigation: ScreenNavigation;
  route: { key: string; name: Name; params?: Partial<ParamsOf<Name>> };
}
