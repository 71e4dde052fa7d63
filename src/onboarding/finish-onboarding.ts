import { onboardedKindoraItem } from '@/base/preference-item';
import { resetToMainBottomTabs } from '@/base/root-routes';

/** The navigation that waits until the user is through, such as a link's target. */
export type NavigationCallback = () => unknown;

export async function finishOnboarding(navigationCallback?: NavigationCallback): Promise<void> {
  await onboardedKindoraItem.save(true);
  resetToMainBottomTabs();
  await navigationCallback?.();
}
