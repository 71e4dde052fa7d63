import { toggleBottomTab } from './bottom-nav-slice';
import { waitForBottomTabToHide } from './bottom-tab-hiding';
import { NavigationEvent, NavigationManager } from './navigation-manager';
import { addOptionsToParams, addParamsToParam, type NestedScreen } from './navigation-path';
import { navigationRef, rootNavigation } from './navigation-ref';
import { navTree } from './route-table';
import { store } from './store';

const resetTo = (name: string, params?: object) => rootNavigation().reset({ index: 0, routes: [{ name, params }] });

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

export const resetToAppStart = (): void => resetTo('appStart');

export function resetToMainBottomTabs(): void {
  store.dispatch(toggleBottomTab(true));
  resetTo('CommonStack', { screen: 'MainBottomTab' });
}

export function resetToOnboarding(showLoginLabel = true, navigationCallback?: () => unknown): void {
  resetTo('CommonStack', { screen: 'onboardingPage', params: { showLoginLabel, navigationCallback } });
}

export function navigateToNoConnectionPage(
  reset = false,
  goBackBeforeRetry = false,
  disableBackPress = false,
  refreshPage?: () => unknown,
): void {
  const params = { goBackBeforeRetry, refreshPage, disableBackPress };
  if (reset) resetTo('noConnectionPage', params);
  else rootNavigation().navigate('noConnectionPage', params);
}

/**
 * Opens any screen by its route name. With `initial` the screen is the first one of its navigator, else the navigator
 * keeps its own first screen below it. Names that lead nowhere open `pageNotFound`.
 */
export function navigateToRoute(name: string, params?: object, { initial = false }: { initial?: boolean } = {}): void {
  const entry = navTree[name];
  if (!entry || !NavigationManager.screens[name]) {
    rootNavigation().navigate('pageNotFound');
    return;
  }
  const path = addParamsToParam(params, entry);
  addOptionsToParams({ initial }, path);

  const [root, target] = path;
  const navigate = () => rootNavigation().navigate(root, target);
  const page: NestedScreen | undefined = entry[1];
  const keepsTabBar = root !== 'CommonStack' || page?.screen === 'MainBottomTab' || page?.screen === 'webViewPage';
  if (keepsTabBar) navigate();
  else waitForBottomTabToHide(navigate);
}
