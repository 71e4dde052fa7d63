import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { ExplorePage } from './explore-page';

/** The tab of what there is to read and to visit. */
export const explorePageScreens = {
  explorePage: {
    get component() {
      return ExplorePage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
