import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamsOf } from './route-params';
import type { RouteName } from './route-table';

type AnyRoutes = Record<string, object | undefined>;

/** Filled by the navigation container when it mounts. */
export const navigationRef = createNavigationContainerRef<AnyRoutes>();

type Container = typeof navigationRef;

const COMMON_STACK = 'CommonStack';

interface RootNavigation {
  /**
   * Goes back to the screen if it is in the stack already, else adds it. Without `params`, an existing
   * screen keeps its own.
   */
  navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  /** Always adds a screen. */
  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  /** Replaces the state of the root stack. */
  reset: Container['resetRoot'];
  dispatch: Container['dispatch'];
  goBack: Container['goBack'];
  /** The focused route of the innermost navigator. */
  getRoute: Container['getCurrentRoute'];
  getState: Container['getRootState'];
}

/**
 * A common stack that has just been added to the root stack can't handle actions before its first render: they
 * would be lost, or change its first screen. Actions that lead into it wait until then. They are dropped if the
 * stack is removed first.
 */
function onceStackIsOpen(screen: string | undefined, act: () => void): void {
  const { routes = [], routeNames = [] } = navigationRef.getRootState() ?? {};
  const opening = routes.find(({ name, state }) => name === COMMON_STACK && !state);
  const leadsElsewhere = screen !== COMMON_STACK && (!screen || routeNames.includes(screen));
  if (!opening || leadsElsewhere) {
    act();
    return;
  }
  const stop = navigationRef.addListener('state', () => {
    const stack = navigationRef.getRootState()?.routes.find(({ key }) => key === opening.key);
    if (stack && !stack.state) return;
    stop();
    if (stack) act();
  });
}

const screenOf = (action: Parameters<Container['dispatch']>[0]): string | undefined => {
  const payload: { name?: string } = (typeof action === 'object' && action.payload) || {};
  return payload.name;
};

const operations: RootNavigation = {
  navigate: (name, params) => onceStackIsOpen(name, () => navigationRef.dispatch(CommonActions.navigate(name, params))),
  push: (name, params) => operations.dispatch(StackActions.push(name, params)),
  // `navigationRef.reset` would reset the innermost focused navigator instead.
  reset: (state) => navigationRef.resetRoot(state),
  dispatch: (action) => onceStackIsOpen(screenOf(action), () => navigationRef.dispatch(action)),
  goBack: () => navigationRef.goBack(),
  getRoute: () => navigationRef.getCurrentRoute(),
  getState: () => navigationRef.getRootState(),
};

/** To be used only while the navigation container is mounted. */
export const rootNavigation = (): RootNavigation => operations;
