import { onboardedKindoraItem } from '@/base/preference-item';
import { citizenHomepageScreens } from '@/navigation/tab-placeholders';
import { onboardingScreens } from '@/onboarding/onboarding-screens';
import { prepareVectorAnimations } from '@/platform/vector-animation';

/** Runs the modules of the screen that the start probably leads to, while the start page waits for its answers. */
export async function prepareFirstScreen(): Promise<void> {
  const [isOnboarded] = await Promise.all([onboardedKindoraItem.load(), prepareVectorAnimations()]);
  const screen = isOnboarded ? citizenHomepageScreens.citizenHomepage : onboardingScreens.onboardingPage;
  // Reading the component is what runs its module.
  if (!screen?.component) throw new Error('There is no first screen');
}
