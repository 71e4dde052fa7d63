import type { AppState } from '@/base/store';

/**
 * Data from other features that the profile's pages show. Nearly every feature imports the profile, so the profile
 * can't import them. The app sets these functions at start-up.
 */
export const connections = {
  hasBenefits: (_state: AppState): boolean => false,
  getTotalUnreadInboxCounts: (_state: AppState): number => 0,
  /** Whether the user still has to see the modal that introduces the profile. */
  shouldShowAnnouncement: (_state: AppState): boolean => false,
  setAnnouncementShown: async (): Promise<unknown> => undefined,
  /** Whether the user may open the developer menu. */
  isDeveloper: (): boolean => false,
};

export function connectProfilePages(given: Partial<typeof connections>): void {
  Object.assign(connections, given);
}
