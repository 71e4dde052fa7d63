import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, render } from '@testing-library/react';
import { navigationRef, rootNavigation } from '@/base/navigation-ref';
import { injectReducer } from '@/base/store';
import { TestFrame } from '@/navigation/helpers/testing/test-frame';
import { ProfileReducer } from '@/profile/profile-slice';
import { onboardingScreens } from '../onboarding-screens';

const Root = createStackNavigator();
const Common = createStackNavigator();
const Empty = () => null;
const { onboardingPage, languageSelectionPage } = onboardingScreens;

const CommonStack = () => (
  <Common.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
    <Common.Screen name="MainBottomTab" component={Empty} />
    <Common.Screen name="onboardingPage" component={onboardingPage.component} />
    <Common.Screen name="languageSelectionPage" component={languageSelectionPage.component} />
    <Common.Screen name="webViewPage" component={Empty} />
  </Common.Navigator>
);

/** The app's stacks as far as onboarding moves in them, on the start page. */
export function renderApp(): void {
  injectReducer({ profile: ProfileReducer });
  render(
    <TestFrame>
      <NavigationContainer ref={navigationRef}>
        <Root.Navigator screenOptions={{ headerShown: false, animation: 'none' }}>
          <Root.Screen name="appStart" component={Empty} />
          <Root.Screen name="CommonStack" component={CommonStack} />
          <Root.Screen name="underMaintenance" component={Empty} />
        </Root.Navigator>
      </NavigationContainer>
    </TestFrame>,
  );
}

export const currentPage = () => rootNavigation().getRoute()?.name;

/** Lets promises settle and screens change. */
export const settle = () => act(() => new Promise((resolve) => setTimeout(resolve, 20)));
