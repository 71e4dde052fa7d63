import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { AccountPage } from './account/account-page';

/** The account tab. The pages that open from it are in `profileScreens`. */
export const accountScreens = {
  accountPage: {
    get component() {
      return AccountPage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
