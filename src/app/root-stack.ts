import { biometricAuthBackgroundScreen } from '@/auth/biometric-auth-background-screen';
import { navAnimBugScreens } from '@/dev-menu/nav-anim-bug-page';
import { errorPagesScreens } from '@/error-pages/error-pages-screens';
import { commonStackNavigator } from '@/navigation/common-stack';
import { createQelNavigator, NavigatorType } from '@/navigation/create-qel-navigator';
import { devMenuNavigator } from '@/navigation/dev-menu-stack';
import { basicModalScreens } from '@/navigation/helpers/basic-modal';
import { qelTransitionPresets } from '@/navigation/helpers/navigation-helpers';
import { profileAnnouncementScreen } from '@/profile/profile-announcement-screen';
import { startScreens } from './start-page';

export const root = createQelNavigator(
  { name: 'RootStack', type: NavigatorType.STACK },
  {
    mode: 'modal',
    initialRouteName: 'appStart',
    screenOptions: { headerShown: false, ...qelTransitionPresets.SLIDE_UP },
  },
)(
  startScreens,
  basicModalScreens,
  errorPagesScreens,
  profileAnnouncementScreen,
  biometricAuthBackgroundScreen,
  navAnimBugScreens,
)(commonStackNavigator, devMenuNavigator);
