import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { beforeEach, expect, it } from 'vitest';
import { setBottomTabVisbility, toggleBottomTab } from './bottom-nav-slice';
import { registerBottomTabBar } from './bottom-tab-hiding';
import { NavigationManager } from './navigation-manager';
import { navigationRef, rootNavigation } from './navigation-ref';
import {
  asyncGoBack,
  dismissAllModals,
  navigateBack,
  navigateFromOutside,
  navigateToNoConnectionPage,
  navigateToRoute,
  resetToAppStart,
  resetToMainBottomTabs,
  resetToOnboarding,
} from './root-routes';
import { store } from './store';

const Root = createStackNavigator();
const Common = createStackNavigator();
const Page = () => null;
const bare = { headerShown: false, animation: 'none' } as const;
const CommonStack = () => (
  <Common.Navigator screenOptions={bare}>
    {['MainBottomTab', 'onboardingPage', 'benefitsList', 'webViewPage'].map((name) => (
      <Common.Screen key={name} name={name} component={Page} />
    ))}
  </Common.Navigator>
);

const routeNames = () =>
  rootNavigation()
    .getState()
    ?.routes.map(({ name }) => name);
const current = () => rootNavigation().getRoute();

beforeEach(() => {
  for (const name of ['benefitsList', 'webViewPage', 'basicModal']) NavigationManager.addScreen(name);
  render(
    <NavigationContainer ref={navigationRef}>
      <Root.Navigator initialRouteName="appStart" screenOptions={bare}>
        {['appStart', 'basicModal', 'basicModalNoHeader', 'noConnectionPage', 'pageNotFound'].map((name) => (
          <Root.Screen key={name} name={name} component={Page} />
        ))}
        <Root.Screen name="CommonStack" component={CommonStack} />
      </Root.Navigator>
    </NavigationContainer>,
  );
});

it('resets the root stack, wherever the user is', () => {
  act(() => resetToMainBottomTabs());
  expect(current()?.name).toBe('MainBottomTab');
  act(() => navigateToNoConnectionPage(true, true));
  expect(routeNames()).toEqual(['noConnectionPage']);
  expect(current()?.params).toMatchObject({ goBackBeforeRetry: true, disableBackPress: false });
  act(() => resetToOnboarding(false));
  expect(current()).toMatchObject({ name: 'onboardingPage', params: { showLoginLabel: false } });
  act(() => resetToAppStart());
  expect(routeNames()).toEqual(['appStart']);
});

it.each([
  ['navigates', () => navigateToRoute('benefitsList'), 'benefitsList'],
  ['pushes', () => rootNavigation().dispatch(StackActions.push('webViewPage')), 'webViewPage'],
])('opens a page that the code %s to right after a reset, above the new first page', (_, open, page) => {
  act(() => {
    resetToOnboarding();
    open();
  });
  expect(current()?.name).toBe(page);
  act(() => navigateBack());
  expect(current()?.name).toBe('onboardingPage');
  act(() => {
    resetToMainBottomTabs();
    open();
    resetToAppStart();
  });
  expect(current()?.name).toBe('appStart');
});

it("opens a page above its stack's first page", () => {
  act(() => navigateFromOutside('benefitsList', { id: 'a' }));
  expect(current()).toMatchObject({ name: 'benefitsList', params: { id: 'a' } });
  act(() => navigateBack());
  expect(current()?.name).toBe('MainBottomTab');
});

it.each(['constructor', 'unheardOf', 'eventDetails'])('opens pageNotFound for %s', (name) => {
  act(() => navigateFromOutside(name));
  expect(current()?.name).toBe('pageNotFound');
});

it('hides the tab bar before a page opens over it', () => {
  const unregister = registerBottomTabBar();
  store.dispatch(setBottomTabVisbility(true));
  act(() => navigateToRoute('benefitsList'));
  expect(current()?.name).toBe('appStart');
  act(() => void store.dispatch(setBottomTabVisbility(false)));
  expect(current()?.name).toBe('benefitsList');
  store.dispatch(setBottomTabVisbility(true));
  act(() => navigateToRoute('webViewPage'));
  expect(current()?.name).toBe('webViewPage');
  unregister();
});

it('opens the page immediately if the tab bar is shown again before it was hidden', () => {
  const unregister = registerBottomTabBar();
  store.dispatch(setBottomTabVisbility(true));
  act(() => navigateToRoute('benefitsList'));
  act(() => void store.dispatch(toggleBottomTab(true)));
  expect(current()?.name).toBe('benefitsList');
  act(() => resetToAppStart());
  act(() => void store.dispatch(setBottomTabVisbility(false)));
  expect(current()?.name).toBe('appStart');
  unregister();
});

it('dismisses the plain modals only', () => {
  act(() => rootNavigation().navigate('basicModal'));
  act(() => rootNavigation().navigate('basicModalNoHeader'));
  act(() => rootNavigation().push('basicModal'));
  act(() => dismissAllModals());
  expect(routeNames()).toEqual(['appStart', 'basicModalNoHeader']);
});

it('resolves when the previous screen is in view', async () => {
  act(() => rootNavigation().navigate('basicModal'));
  let isBack = false;
  act(() => {
    asyncGoBack().then(() => {
      isBack = true;
    });
  });
  await Promise.resolve();
  expect(isBack).toBe(false);
  NavigationManager.updateScreenChange('basicModal', 'appStart');
  await Promise.resolve();
  expect(isBack).toBe(true);
});
