import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { CitizenHomepage } from './citizen-homepage';

export const citizenHomepageScreens = {
  citizenHomepage: {
    get component() {
      return CitizenHomepage;
    },
    setScreenName: () => 'home',
    options: { headerShown: false },
  },
} satisfies ScreenMap;
