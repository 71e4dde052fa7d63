import { onboardedKindoraItem } from '@/base/preference-item';
import { resetToMainBottomTabs } from '@/base/root-routes';

/** Runs after onboarding, for instance to open a link with which the app was started. */
export type NavigationCallback = () => unknown;

export async function finishOnboarding(navigationCallback?: NavigationCallback): Promise<void> {
  await onboardedKindoraItem.save(true);
  resetToMainBottomTabs();
  await navigationCallback?.();
}
