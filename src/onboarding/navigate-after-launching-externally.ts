import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { Logger } from '@/base/logger';
import { rootNavigation } from '@/base/navigation-ref';
import { onboardedKindoraItem } from '@/base/preference-item';
import { resetToMainBottomTabs, resetToOnboarding } from '@/base/root-routes';
import { appConfig } from '@/config/app-config';
import { Cat } from '@/config/flag-service';
import { isShowingUpgradePrompt } from '@/config/upgrade-prompt';
import { matchesAny } from '@/shared/web-pages/addresses';

interface OnboardingDecision {
  showOnboarding: boolean;
  /** Whether onboarding asks the user to log in. */
  showLoginLabel: boolean;
}

/** Guests are welcomed at every launch, signed-in users until they have finished onboarding once. */
export async function kindoraOnboardingChecker(): Promise<OnboardingDecision> {
  const level = authenticator.currentAuthLevel;
  Logger.info(`[OnboardingKindora] Fetched user authLevel = ${JSON.stringify(level.value)}`);
  switch (level) {
    case AuthLevel.L0:
      return { showOnboarding: true, showLoginLabel: true };
    case AuthLevel.L1:
    case AuthLevel.L2:
      return { showOnboarding: (await onboardedKindoraItem.load()) !== true, showLoginLabel: false };
    default:
      Logger.info(`[OnboardingKindora] User does not have any valid auth level token ${JSON.stringify(level.value)}`);
      return { showOnboarding: true, showLoginLabel: true };
  }
}

/** Whether a link's target may open before the user has been through onboarding. */
export async function getShouldAppearBeforeOnboard(url?: string): Promise<boolean> {
  if (!url) return false;
  const { settings } = await appConfig.getAppConfig();
  return matchesAny(url, settings.doNotRequireAppLoginUrlPaths);
}

const ONBOARDING_PAGES: readonly (string | undefined)[] = ['appStart', 'onboardingPage', 'languageSelectionPage'];

/**
 * Without the tabs, as on the page that a lost connection leaves alone, a target would open above onboarding. And when the
 * start has run again, an error page may lie above its white page by now, and would lead back to it.
 */
function isInApp(): boolean {
  const { routes = [] } = rootNavigation().getState() ?? {};
  const open = [...routes, rootNavigation().getRoute()].map((route) => route?.name);
  return open.includes('CommonStack') && !open.some((name) => ONBOARDING_PAGES.includes(name));
}

/**
 * Where every launch ends, be it a plain start, a link or a notification: leads to onboarding or the main tabs, and runs
 * what the launch was for at the right time.
 */
export async function navigateAfterLaunchingExternally(callback?: () => unknown, url?: string): Promise<void> {
  if (isShowingUpgradePrompt() || Cat.isInMaintenancePage()) return;

  const { showOnboarding, showLoginLabel } = await kindoraOnboardingChecker();
  if (showOnboarding) {
    const beforeOnboard = await getShouldAppearBeforeOnboard(url);
    resetToOnboarding(showLoginLabel, () => (beforeOnboard ? undefined : callback?.()));
    if (!beforeOnboard) return;
  } else if (!isInApp()) {
    resetToMainBottomTabs();
  }
  await callback?.();
}
