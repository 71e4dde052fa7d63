import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { AccountPage } from './account/account-page';

/** The tab of the user's own things. */
export const accountScreens = {
  accountPage: {
    get component() {
      return AccountPage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
