import { EserviceContentId } from '@/digital-service/eservice-ids';
import { constructEServiceScreenNameId } from '@/digital-service/screen-names';
import { bookmarkButton } from '@/navigation/helpers/header-buttons';
import { MASTHEAD_STYLE } from '@/navigation/helpers/navigation-helpers';
import type { ScreenEntry, ScreenMap } from '@/navigation/helpers/screen-map';
import { BookmarkedCentresPage } from './preschool-search/bookmarks/bookmarked-centres-page';
import { ResultDetailsPage } from './preschool-search/details/result-details-page';
import { DisclaimerPage } from './preschool-search/entry/disclaimer-page';
import { NoResultPage } from './preschool-search/entry/no-result-page';
import { RecordiaDetailsPage } from './preschool-search/entry/recordia-details-page';
import { FeesAndChargesPage } from './preschool-search/fees/fees-and-charges-page';
import { PrefilterCitizenshipPage } from './preschool-search/prefilter/prefilter-citizenship-page';
import { PrefilterLevelPage } from './preschool-search/prefilter/prefilter-level-page';
import { PrefilterTypePage } from './preschool-search/prefilter/prefilter-type-page';
import { ResultsMapViewPage } from './preschool-search/results/results-map-view-page';
import { ResultsPage } from './preschool-search/results/results-page';
import { SearchPage } from './preschool-search/search/search-page';
import { interestRegistrationScreens } from './registration/registration-screens';

/** A placeholder. Each page replaces it with a working button: see `useBookmarksInHeader`. */
const headerRight = () => bookmarkButton();

const mastheadWithBookmarks = {
  titleOptions: { title: '' },
  options: { headerStyle: MASTHEAD_STYLE, headerRight },
} satisfies Partial<ScreenEntry>;

export const preschoolScreens = {
  psBookmarkPage: {
    get component() {
      return BookmarkedCentresPage;
    },
    titleOptions: { title: '' },
    options: { headerStyle: MASTHEAD_STYLE },
  },
  psDisclaimerPage: {
    get component() {
      return DisclaimerPage;
    },
    ...mastheadWithBookmarks,
    setScreenName: () => `psDisclaimerPage${constructEServiceScreenNameId(EserviceContentId.service24)}`,
  },
  psPrefilterLevelPage: {
    get component() {
      return PrefilterLevelPage;
    },
    ...mastheadWithBookmarks,
  },
  psPrefilterTypePage: {
    get component() {
      return PrefilterTypePage;
    },
    ...mastheadWithBookmarks,
  },
  psPrefilterCitizenshipPage: {
    get component() {
      return PrefilterCitizenshipPage;
    },
    ...mastheadWithBookmarks,
  },
  psSearchPage: {
    get component() {
      return SearchPage;
    },
    ...mastheadWithBookmarks,
  },
  psResultPage: {
    get component() {
      return ResultsPage;
    },
    titleOptions: { title: 'List of Results' },
    options: { headerRight },
  },
  psResultsMapViewPage: {
    get component() {
      return ResultsMapViewPage;
    },
    titleOptions: { title: 'Map' },
  },
  psNoResultPage: {
    get component() {
      return NoResultPage;
    },
    titleOptions: { title: 'List of Results' },
  },
  psResultDetailsPage: {
    get component() {
      return ResultDetailsPage;
    },
    titleOptions: { title: 'Details' },
  },
  psFeesAndChargesPage: {
    get component() {
      return FeesAndChargesPage;
    },
    titleOptions: { title: 'Fees and Charges' },
  },
  psRecordiaDetailsPage: {
    get component() {
      return RecordiaDetailsPage;
    },
    titleOptions: { title: 'Indication of Interest' },
  },
  ...interestRegistrationScreens,
} satisfies ScreenMap;
