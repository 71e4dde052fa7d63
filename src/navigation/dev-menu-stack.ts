/*
 * Builds the `DevMenuStack` stack navigator from two sets of screens; the empty last call nests no
 * further navigator.
 */
import { DesignPagesScreens } from '@/dev-menu/design-system/design-pages-screens';
import { devMenuScreens } from '@/dev-menu/dev-menu-screens';
import { createQelNavigator, NavigatorType } from './create-qel-navigator';

export const devMenuNavigator = createQelNavigator({ name: 'DevMenuStack', type: NavigatorType.STACK })(
  devMenuScreens,
  DesignPagesScreens,
)();
