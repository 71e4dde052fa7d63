import { citizenHomepageScreens } from '@/citizen-homepage/citizen-homepage-screens';
import { serviceKeyScreens } from '@/digital-service/pages/service-page-screens';
import { explorePageScreens } from '@/explore/explore-screens';
import { accountScreens } from '@/profile/account-screens';
import { bottomTabBarOptions } from './bottom-tab-container';
import { createQelNavigator, NavigatorType } from './create-qel-navigator';
import { qelTransitionPresets } from './helpers/navigation-helpers';

const { STACK, BOTTOM_TAB } = NavigatorType;

export const homeNavigator = createQelNavigator(
  { name: 'HomeStack', type: STACK },
  { screenOptions: qelTransitionPresets.SLIDE_HORIZONTAL },
)(citizenHomepageScreens)();

export const serviceNavigator = createQelNavigator(
  { name: 'ServiceStack', type: STACK },
  { initialRouteName: 'digitalServiceLandingPage', headerMode: 'float' },
)(serviceKeyScreens)();

export const exploreNavigator = createQelNavigator({ name: 'ExploreStack', type: STACK })(explorePageScreens)();

export const accountNavigator = createQelNavigator({ name: 'AccountStack', type: STACK })(accountScreens)();

/** The tabs in the order of the tab bar. The first one opens at the start. */
export const mainBottomTabNavigator = createQelNavigator(
  { name: 'MainBottomTab', type: BOTTOM_TAB },
  { tabBarOptions: bottomTabBarOptions },
  { headerShown: false },
)()(homeNavigator, serviceNavigator, exploreNavigator, accountNavigator);
