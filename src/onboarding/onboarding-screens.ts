import { TO_LOWER_EDGE } from '@/navigation/helpers/navigation-helpers';
import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { LanguageSelectionPage } from './language-selection-page';
import { OnboardingPage } from './onboarding-page';

export const onboardingScreens = {
  onboardingPage: {
    get component() {
      return OnboardingPage;
    },
    options: { headerShown: false, ...TO_LOWER_EDGE },
  },
  languageSelectionPage: {
    get component() {
      return LanguageSelectionPage;
    },
    options: { headerShown: false },
  },
} satisfies ScreenMap;
