import type { UserRatingsPages } from '@contracts/analytics/vocabulary';
import { userRatingsToggleConfigUrl } from '@/base/environment';
import { Logger } from '@/base/logger';
import { isRecord, ownMember } from '@/base/unknown-values';
import { retrieveConfigInParallel } from '@/shared/requests/remote-config-api-client';

/** Loads the configuration document that tells which pages may show the rating card. */
export const getUserRatingShouldShowToggles = (): Promise<unknown> =>
  retrieveConfigInParallel(userRatingsToggleConfigUrl);

export function shouldShowUserRatingsOnPage(page: UserRatingsPages | undefined, toggles: unknown): boolean {
  if (page && isRecord(toggles)) return Boolean(ownMember(toggles, page));
  if (page) Logger.warn(`Error occured when fetching user ratings toggle for ${page}`);
  return false;
}
