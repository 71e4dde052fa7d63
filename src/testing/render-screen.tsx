import { NavigationContainer } from '@react-navigation/native';
import { act, configure, fireEvent, render, screen } from '@testing-library/react';
import { createElement } from 'react';
import { NavigationManager } from '@/base/navigation-manager';
import type { NavigationPath, NestedScreen } from '@/base/navigation-path';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import type { ParamsOf } from '@/base/route-params';
import { navTree, type RouteName } from '@/base/route-table';
import { createQelNavigator, type NavigatorModule, NavigatorType } from '@/navigation/create-qel-navigator';
import { basicModalScreens } from '@/navigation/helpers/basic-modal';
import { GlobalModal } from '@/navigation/helpers/global-modal';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { settled } from './settled';
import { TestFrame } from './test-frame';

// By default, an error prints the whole page with its wrappers and styles. The texts alone are easier to read.
configure({
  getElementError: (message) =>
    new Error(`${message?.split('\n')[0]}\nThe page says: ${textsIn(document.body).join(' | ')}`),
});
const textsIn = (node: Node): string[] =>
  node.nodeType === Node.TEXT_NODE ? [node.textContent ?? ''] : [...node.childNodes].flatMap(textsIn);

/** The names of the navigators that contain a screen, from the root stack inwards, and the screen's own name. */
function chainOf([root, nested]: NavigationPath): string[] {
  const chain = [root];
  for (let step: NestedScreen | undefined = nested; step?.screen; step = step.params) chain.push(step.screen);
  return chain;
}
const chains = Object.values(navTree).flatMap((path) => (path ? [chainOf(path)] : []));

const Empty = () => null;

/** Creates the app's navigators with all their routes. Only the given screens are real, all others are empty pages. */
function createNavigator(name: string, depth: number, screens: ScreenMap): NavigatorModule {
  const own = chains.filter((chain) => chain.length === depth + 1 && (depth === 0 || chain[depth - 1] === name));
  const names = own.map((chain) => chain[depth] ?? '');
  const parents = names.filter((route) => chains.some((chain) => chain[depth] === route && chain.length > depth + 1));
  const pages = names.filter((route) => !parents.includes(route));
  const isTabs = name === 'MainBottomTab';
  return createQelNavigator(
    { name, type: isTabs ? NavigatorType.BOTTOM_TAB : NavigatorType.STACK },
    { screenOptions: { headerShown: depth > 0, animation: 'none' } },
    { headerShown: false },
  )(Object.fromEntries(pages.map((page) => [page, screens[page] ?? { component: Empty, options: { title: '' } }])))(
    ...parents.map((parent) => createNavigator(parent, depth + 1, screens)),
  );
}

interface State {
  index?: number;
  routes: { name: string; params?: object; state?: State }[];
}

/** Creates the navigation state for a path. As in the app, pages of the common stack lie above the tabs. */
function stateOf([name = '', ...inner]: string[], params?: object): State {
  if (inner.length === 0) return { routes: [{ name, params }] };
  const state = stateOf(inner, params);
  const hasTabsBelow = name === 'CommonStack' && inner[0] !== 'MainBottomTab';
  return { routes: [{ name, state: hasTabsBelow ? { routes: [{ name: 'MainBottomTab' }, ...state.routes] } : state }] };
}

/**
 * Renders the app's navigators, and opens a route. All pages in `screens` are real, so that a test can navigate between
 * them. All others are empty. Modals show their contents.
 */
export async function renderScreen<Name extends RouteName>(
  screens: ScreenMap,
  name: Name,
  params?: Partial<ParamsOf<Name>>,
): Promise<void> {
  const { navModule } = createNavigator('RootStack', 0, { ...basicModalScreens, ...screens });
  const path = navTree[name];
  const reportChange = () => NavigationManager.updateScreenChange(undefined, currentPage());
  render(
    <TestFrame>
      <NavigationContainer
        ref={navigationRef}
        navigationInChildEnabled
        initialState={path && stateOf(chainOf(path), params)}
        onStateChange={reportChange}
      >
        {navModule.RootStack && createElement(navModule.RootStack.component)}
      </NavigationContainer>
      <GlobalModal />
    </TestFrame>,
  );
  await settled();
}

/** The name of the route in view. */
export const currentPage = (): string | undefined => rootNavigation().getRoute()?.name;

/** The names of all routes in the current stack. The last one is in view. */
export function openRoutes(): string[] {
  let state: State | undefined = rootNavigation().getState();
  let routes: State['routes'] = [];
  while (state) {
    routes = state.routes;
    state = routes[state.index ?? 0]?.state;
  }
  return routes.map(({ name }) => name);
}

/** Presses the button with this name, or an element with another role. */
export async function press(name: string | RegExp, role = 'button'): Promise<void> {
  await settled();
  fireEvent.click(screen.getByRole(role, { name }));
  await settled();
}

interface ErrorPageParams {
  refreshPage?: () => unknown;
  goBackBeforeRetry?: boolean;
  onBackCallback?: () => unknown;
}
/** The parameters of the error page in view. */
export const errorPageParams = (): ErrorPageParams => rootNavigation().getRoute()?.params ?? {};

/** Does what the "Try again" button of the error page in view does. */
export async function pressRetry(): Promise<void> {
  const { refreshPage, goBackBeforeRetry } = errorPageParams();
  if (!refreshPage) throw new Error(`${currentPage()} has no retry`);
  act(() => {
    if (goBackBeforeRetry) rootNavigation().goBack();
    void refreshPage();
  });
  await settled();
}
