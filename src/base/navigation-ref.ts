import { CommonActions, createNavigationContainerRef, StackActions } from '@react-navigation/native';
import type { ParamsOf } from './route-params';
import type { RouteName } from './route-table';

type AnyRoutes = Record<string, object | undefined>;

/** Filled by the navigation container when it mounts. */
export const navigationRef = createNavigationContainerRef<AnyRoutes>();

type Container = typeof navigationRef;

const COMMON_STACK = 'CommonStack';

interface RootNavigation {
  /** Returns to a screen that lies lower in the stack; without parameters it keeps those that it has. */
  navigate<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  /** Always adds a screen. */
  push<Name extends RouteName>(name: Name, params?: ParamsOf<Name>): void;
  /** Replaces the state of the root stack. */
  reset: Container['resetRoot'];
  dispatch: Container['dispatch'];
  goBack: Container['goBack'];
  /** The focused leaf route. */
  getRoute: Container['getCurrentRoute'];
  getState: Container['getRootState'];
}

/**
 * A common stack that has just been put into the root stack takes no actions until it is drawn: they would be lost, or
 * change what it opens with. So what leads into it waits that long, and is dropped when the stack goes before.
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
  // The container's own `reset` would go to the innermost navigator in view.
  reset: (state) => navigationRef.resetRoot(state),
  dispatch: (action) => onceStackIsOpen(screenOf(action), () => navigationRef.dispatch(action)),
  goBack: () => navigationRef.goBack(),
  getRoute: () => navigationRef.getCurrentRoute(),
  getState: () => navigationRef.getRootState(),
};

/** To be used only while the navigation container is mounted. */
export const rootNavigation = (): RootNavigation => operations;
