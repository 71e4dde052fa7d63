import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { LanguageSelectionPage } from './language-selection-page';
import { OnboardingPage } from './onboarding-page';

export const onboardingScreens = {
  onboardingPage: { component: OnboardingPage, options: { headerShown: false } },
  languageSelectionPage: { component: LanguageSelectionPage, options: { headerShown: false } },
} satisfies ScreenMap;
