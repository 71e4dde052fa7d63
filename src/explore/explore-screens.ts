/*
 * Registers the explore page as a screen without a header, and reads its component only on access.
 */
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { ExplorePage } from './explore-page';

export const explorePageScreens = {
  explorePage: {
    get component() {
      return ExplorePage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
