import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { EmploymentPage } from './pages/employment-page';
import { LanguagePreferencePage } from './pages/language-preference-page';
import { ProfileSummaryPage } from './pages/summary/profile-summary-page';

/** The pages that the account tab leads to. */
export const profileScreens = {
  profileSummaryPage: {
    get component() {
      return ProfileSummaryPage;
    },
    options: { headerShown: false },
  },
  employmentPage: {
    get component() {
      return EmploymentPage;
    },
    options: { headerShown: false },
  },
  languagePreferencePage: {
    get component() {
      return LanguagePreferencePage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
