import { toggleBottomTab } from './bottom-nav-slice';
import { waitForBottomTabToHide } from './bottom-tab-hiding';
import { NavigationEvent, NavigationManager } from './navigation-manager';
import { addOptionsToParams, addParamsToParam, type NavigationPath, type NestedScreen } from './navigation-path';
import { navigationRef, rootNavigation } from './navigation-ref';
import type { ParamsOf } from './route-params';
import { navTree, type RouteName } from './route-table';
import { store } from './store';

/** Leaves a route of the root stack as the only one. */
export function resetToRoute<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void {
  rootNavigation().reset({ index: 0, routes: [{ name, params }] });
}

/** Goes back one screen; does nothing while no navigation container is mounted. */
export function navigateBack(): void {
  if (navigationRef.isReady() && navigationRef.canGoBack()) navigationRef.goBack();
}

/** Resolves when the next screen has come into view. */
export function asyncGoBack(): Promise<void> {
  return new Promise((resolve) => {
    NavigationManager.eventEmitter.once(NavigationEvent.SCREEN_CHANGE, () => resolve());
    rootNavigation().goBack();
  });
}

/** Modals with a masthead or without a header stay. */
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

/** The table's own paths lead somewhere, whatever parameters they carry. */
function follow([root, nested]: NavigationPath): void {
  const navigation: { navigate(name: string, params?: object): void } = rootNavigation();
  navigation.navigate(root, nested);
}

interface RouteOptions {
  /** The screen is the first one of its navigator; else the navigator keeps its own first screen below it. */
  initial?: boolean;
}

/** Opens any screen of the app. Without parameters, one that lies lower in the stack keeps those that it has. */
export const navigateToRoute = <Name extends RouteName>(
  name: Name,
  params?: ParamsOf<Name>,
  options?: RouteOptions,
): void => navigateFromOutside(name, params, options);

/**
 * The same for links, messages and web pages: nothing is known of the name, nor of the parameters, which the screen gets
 * as they came. Names that lead nowhere open `pageNotFound`.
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
