import { configCatSelector } from '@/base/config-cat-slice';
import type { AppState } from '@/base/store';
import {
  AnnouncementScreenNames,
  featureAnnouncementSelectors,
} from '@/feature-announcement/feature-announcements-slice';

/** The introduction of the tab bar comes first: until it is known to be over, nothing else speaks up on the home page. */
export const isBottomNavAnnouncementPending = (state: AppState): boolean => {
  if (!configCatSelector.getConfigCatKeys(state).FEATURE_ANNOUNCEMENT) return false;
  if (!featureAnnouncementSelectors.hasFetchedAnnouncements(state)) return true;
  return featureAnnouncementSelectors.shouldShowAnnouncementFactory(state)(AnnouncementScreenNames.BOTTOM_NAV);
};
