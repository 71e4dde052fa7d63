import { createNavigationContainerRef } from '@react-navigation/native';

/** Any route name with any parameters: the screens are known only to the features. */
type AnyRoutes = Record<string, object | undefined>;

/** Filled by the navigation container when it mounts. */
export const navigationRef = createNavigationContainerRef<AnyRoutes>();

type Container = typeof navigationRef;

export interface RootNavigation {
  navigate(name: string, params?: object): void;
  /** Replaces the state of the root stack. */
  reset: Container['resetRoot'];
  dispatch: Container['dispatch'];
  goBack: Container['goBack'];
  /** The focused leaf route. */
  getRoute: Container['getCurrentRoute'];
  getState: Container['getRootState'];
}

const operations: RootNavigation = {
  navigate: (name, params) => navigationRef.navigate(name, params),
  // The container's own `reset` would go to the innermost navigator in view.
  reset: (state) => navigationRef.resetRoot(state),
  dispatch: (action) => navigationRef.dispatch(action),
  goBack: () => navigationRef.goBack(),
  getRoute: () => navigationRef.getCurrentRoute(),
  getState: () => navigationRef.getRootState(),
};

/** To be used only while the navigation container is mounted. */
export const rootNavigation = (): RootNavigation => operations;
