import type { AppState } from '@/base/store';

/**
 * What the profile's pages show of other features. Nearly every feature needs the profile, so that the profile can't need
 * them: the app connects them at its start.
 */
export const connections = {
  hasBenefits: (_state: AppState): boolean => false,
  getTotalUnreadInboxCounts: (_state: AppState): number => 0,
  /** The profile has yet to be introduced to the user. */
  isAnnouncementDue: (_state: AppState): boolean => false,
  setAnnouncementShown: async (): Promise<unknown> => undefined,
  /** The user belongs to those who may open the developer menu. */
  isDeveloper: (): boolean => false,
};

export function connectProfilePages(given: Partial<typeof connections>): void {
  Object.assign(connections, given);
}
