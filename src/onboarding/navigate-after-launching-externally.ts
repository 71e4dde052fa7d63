import { AuthLevel } from '@/auth/auth-level';
import { authenticator } from '@/auth/authenticator';
import { countOpening } from '@/base/latest-opening';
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

/** Guests see the onboarding at every launch, known users only until they have finished it once. */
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

/** Whether a link may open before the user has finished onboarding. */
export async function getShouldAppearBeforeOnboard(url?: string): Promise<boolean> {
  if (!url) return false;
  const { settings } = await appConfig.getAppConfig();
  return matchesAny(url, settings.doNotRequireAppLoginUrlPaths);
}

const ONBOARDING_PAGES: readonly (string | undefined)[] = ['appStart', 'onboardingPage', 'languageSelectionPage'];

/**
 * Whether links can open above the main tabs. When `noConnectionPage` is the only page, a link would create the common
 * stack with onboarding as its first screen. And when the start page has run again, an error page may lie above it, and
 * would lead back to a white screen.
 */
function isInApp(): boolean {
  const { routes = [] } = rootNavigation().getState() ?? {};
  const open = [...routes, rootNavigation().getRoute()].map((route) => route?.name);
  return open.includes('CommonStack') && !open.some((name) => ONBOARDING_PAGES.includes(name));
}

/**
 * Every launch of the app ends here, whether by its icon, a link or a notification. Opens onboarding or the main tabs,
 * and runs `callback`, which opens the link or notification, at the right time.
 */
export async function navigateAfterLaunchingExternally(callback?: () => unknown, url?: string): Promise<void> {
  if (isShowingUpgradePrompt() || Cat.isInMaintenancePage()) return;
  // During the start, the target that has launched the app opens. A link that has arrived since is the later one.
  if (callback && isInApp()) countOpening();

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
