import { EserviceContentId } from '@/digital-service/eservice-ids';
import { constructEServiceScreenNameId } from '@/digital-service/screen-names';
import { MASTHEAD_STYLE } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { CRAICategoriesPage } from './categories-page';
import { CraiNoResultsPage } from './results/no-results-page';
import { ResultsMapViewPage } from './results/results-map-view-page';
import { CraiResultsPage } from './results/results-page';
import { CRAISearchPage } from './search/search-page';

export const craiScreens = {
  craiCategoriesPage: {
    get component() {
      return CRAICategoriesPage;
    },
    setScreenName: () => `craiCategoriesPage${constructEServiceScreenNameId(EserviceContentId.service27)}`,
    // The page has a masthead of its own.
    options: { headerShown: false },
  },
  craiSearchPage: {
    get component() {
      return CRAISearchPage;
    },
    options: { headerShown: true, headerStyle: MASTHEAD_STYLE },
    titleOptions: { title: '' },
  },
  craiResultsPage: {
    get component() {
      return CraiResultsPage;
    },
    titleOptions: { title: 'List of Results' },
  },
  craiNoResultsPage: {
    get component() {
      return CraiNoResultsPage;
    },
    titleOptions: { title: 'No Results' },
    navBarOptions: { hideDefaultBackBtn: true },
  },
  craiResultsMapViewPage: {
    get component() {
      return ResultsMapViewPage;
    },
    titleOptions: { title: 'Map' },
  },
} satisfies ScreenMap;
