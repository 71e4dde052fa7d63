import { onboardingScreens } from '@/onboarding/onboarding-screens';
import { webViewScreens } from '@/webview/webview-screens';
import { createQelNavigator, NavigatorType } from './create-qel-navigator';
import { qelTransitionPresets } from './helpers/navigation-helpers';
import { mainBottomTabNavigator } from './main-tabs';

/** Every page that covers the tabs. */
export const commonStackNavigator = createQelNavigator(
  { name: 'CommonStack', type: NavigatorType.STACK },
  {
    initialRouteName: 'onboardingPage',
    screenOptions: { headerShown: true, ...qelTransitionPresets.SLIDE_HORIZONTAL },
    headerMode: 'float',
  },
  qelTransitionPresets.FADE,
)(
  onboardingScreens,
  webViewScreens,
)(mainBottomTabNavigator);
