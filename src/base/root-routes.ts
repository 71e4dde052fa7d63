import { toggleBottomTab } from './bottom-nav-slice';
import { waitForBottomTabToHide } from './bottom-tab-hiding';
import { NavigationEvent, NavigationManager } from './navigation-manager';
import { addOptionsToParams, addParamsToParam, type NavigationPath, type NestedScreen } from './navigation-path';
import { navigationRef, rootNavigation } from './navigation-ref';
import type { ParamsOf } from './route-params';
import { navTree, type RouteName } from './route-table';
import { store } from './store';

/** Replaces the whole root stack with one route. */
export function resetToRoute<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void {
  rootNavigation().reset({ index: 0, routes: [{ name, params }] });
}

/** Goes back one screen; does nothing while no navigation container is mounted. */
export function navigateBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Goes back one screen, and resolves when that screen is in view. */
export function asyncGoBack(): Promise<void> {
  return new Promise((resolve) => {
    NavigationManager.eventEmitter.once(NavigationEvent.SCREEN_CHANGE, () => resolve());
    rootNavigation().goBack();
  });
}

/** Closes all `basicModal` screens. Modals with a masthead or without a header stay open. */
export function dismissAllModals(): void {
  const state = rootNavigation().getState();
  const routes = state?.routes.filter(({ name }) => name !== 'basicModal');
  if (state && routes?.length) rootNavigation().reset({ ...state, routes, index: routes.length - 1 });
}

export const resetToAppStart = (): void => resetToRoute('appStart');

export function resetToMainBottomTabs(): void {
  store.dispatch(toggleBottomTab(true));
  resetToRoute('CommonStack', { screen: 'MainBottomTab' });
}

export function resetToOnboarding(showLoginLabel = true, navigationCallback?: () => unknown): void {
  resetToRoute('CommonStack', { screen: 'onboardingPage', params: { showLoginLabel, navigationCallback } });
}

export function navigateToNoConnectionPage(
  reset = false,
  goBackBeforeRetry = false,
  disableBackPress = false,
  refreshPage?: () => unknown,
): void {
  const params = { goBackBeforeRetry, refreshPage, disableBackPress };
  if (reset) resetToRoute('noConnectionPage', params);
  else rootNavigation().navigate('noConnectionPage', params);
}

/** Navigates without a type check: the route table contains only paths that exist. */
function follow([root, nested]: NavigationPath): void {
  const navigation: { navigate(name: string, params?: object): void } = rootNavigation();
  navigation.navigate(root, nested);
}

interface RouteOptions {
  /** True: the screen becomes the first one of its navigator. False: the navigator's own first screen lies below it. */
  initial?: boolean;
}

/** Opens any screen of the app. Without `params`, a screen that is in the stack already keeps its own. */
export const navigateToRoute = <Name extends RouteName>(
  name: Name,
  params?: ParamsOf<Name>,
  options?: RouteOptions,
): void => navigateFromOutside(name, params, options);

/**
 * Like `navigateToRoute`, for links, messages and web pages. Their route names and parameters are unchecked, and the
 * screen gets the parameters as they are. An unknown name opens `pageNotFound`.
 */
export function navigateFromOutside(name: string, params?: object, { initial = false }: RouteOptions = {}): void {
  const entry = navTree[name];
  if (!entry || !NavigationManager.screens[name]) {
    rootNavigation().navigate('pageNotFound');
    return;
  }
  const path = addParamsToParam(params, entry);
  addOptionsToParams({ initial }, path);

  const page: NestedScreen | undefined = entry[1];
  const keepsTabBar = entry[0] !== 'CommonStack' || page?.screen === 'MainBottomTab' || page?.screen === 'webViewPage';
  if (keepsTabBar) follow(path);
  else waitForBottomTabToHide(() => follow(path));
}
