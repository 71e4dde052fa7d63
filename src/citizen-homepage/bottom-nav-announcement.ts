import { configCatSelector } from '@/base/config-cat-slice';
import type { AppState } from '@/base/store';
import {
  AnnouncementScreenNames,
  featureAnnouncementSelectors,
} from '@/feature-announcement/feature-announcements-slice';

/** Whether the introduction of the tab bar may still open. Other announcements on the home page wait for it. */
export const isBottomNavAnnouncementPending = (state: AppState): boolean => {
  if (!configCatSelector.getConfigCatKeys(state).FEATURE_ANNOUNCEMENT) return false;
  if (!featureAnnouncementSelectors.hasFetchedAnnouncements(state)) return true;
  return featureAnnouncementSelectors.shouldShowAnnouncementFactory(state)(AnnouncementScreenNames.BOTTOM_NAV);
};
