import { SECONDARY_GROUND } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { LanguagePreferencePage } from './account/language-preference-page';
import { EmploymentPage } from './details/employment-page';
import { FamilyPage } from './details/family-page';
import { FinancesPage } from './details/finances-page';
import { IdentityPage } from './details/identity-page';
import { RvzContributionHistoryPage } from './details/rvz-contribution-history-page';
import { ProfileSummaryPage } from './summary/profile-summary-page';

/** The pages that open from the account tab. */
export const profileScreens = {
  profileSummaryPage: {
    get component() {
      return ProfileSummaryPage;
    },
    options: { headerShown: false, ...SECONDARY_GROUND },
  },
  familyPage: {
    get component() {
      return FamilyPage;
    },
    options: { headerShown: false, ...SECONDARY_GROUND },
  },
  identityPage: {
    get component() {
      return IdentityPage;
    },
    options: { headerShown: false, ...SECONDARY_GROUND },
  },
  financesPage: {
    get component() {
      return FinancesPage;
    },
    options: { headerShown: false, ...SECONDARY_GROUND },
  },
  employmentPage: {
    get component() {
      return EmploymentPage;
    },
    options: { headerShown: false, ...SECONDARY_GROUND },
  },
  rvzContributionHistoryPage: {
    get component() {
      return RvzContributionHistoryPage;
    },
    options: { headerShown: false, ...SECONDARY_GROUND },
  },
  languagePreferencePage: {
    get component() {
      return LanguagePreferencePage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
