import { NavigationContainer } from '@react-navigation/native';
import { act, render } from '@testing-library/react';
import type { ComponentType } from 'react';
import { NavigationManager } from '@/base/navigation-manager';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { createBareStack } from '@/base/testing/bare-stack';
import type { ScreenProps } from '../widgets/screen-component';

const Root = createBareStack();
const Empty = () => null;

/** The screen "home" in the app's navigation container, with empty error pages to go to. */
export function renderHome(Home: ComponentType<ScreenProps> = Empty): void {
  const reportChange = () => NavigationManager.updateScreenChange(undefined, navigationRef.getCurrentRoute()?.name);
  render(
    <NavigationContainer ref={navigationRef} onStateChange={reportChange}>
      <Root.Navigator initialRouteName="home">
        <Root.Screen name="home" component={Home} />
        <Root.Screen name="noConnectionPage" component={Empty} />
        <Root.Screen name="genericErrorPage" component={Empty} />
      </Root.Navigator>
    </NavigationContainer>,
  );
}

export const openRoutes = () =>
  rootNavigation()
    .getState()
    ?.routes.map(({ name }) => name);

interface ErrorPageParams {
  refreshPage?: () => unknown;
  onBackCallback?: () => unknown;
}
export const errorPageParams = (): ErrorPageParams => rootNavigation().getRoute()?.params ?? {};

/** Lets answers arrive and screens change. */
export const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 10)));

export async function pressRetry(): Promise<void> {
  act(() => void errorPageParams().refreshPage?.());
  await settle();
}
