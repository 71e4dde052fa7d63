import { configCatSelector } from '@/base/config-cat-slice';
import { LocalDate, LocalDateTime } from '@/base/dates/dates';
import type { AppState } from '@/base/store';
import { type AnnouncementView, announcementViewTrackerSelectors } from './announcement-view-tracker-slice';

export const ZVCampaignScreenNames = { OCT_CAMPAIGN: 'OCT_CAMPAIGN', NOV_CAMPAIGN: 'NOV_CAMPAIGN' } as const;

const MOST_VIEWS = 2;

function dayOf(dateTime: LocalDateTime | string | undefined): LocalDate | undefined {
  try {
    return LocalDateTime.parse(String(dateTime)).toLocalDate();
  } catch {
    return undefined;
  }
}

/** Returns the campaign that is running, and how often and how recently the user has seen it. */
export function campaignView(tracked: readonly AnnouncementView[], isNovember: boolean) {
  const title = isNovember ? ZVCampaignScreenNames.NOV_CAMPAIGN : ZVCampaignScreenNames.OCT_CAMPAIGN;
  const view = tracked.find((entry) => entry.title === title);
  const viewCount = view?.viewCount ?? 0;
  const lastDay = dayOf(view?.lastViewedDate);
  // If the clock has been set back, the last view counts as today's.
  const wasSeenToday = lastDay !== undefined && !lastDay.isBefore(LocalDate.now());
  return { title, viewCount, isCampaignRecentlyViewed: viewCount >= MOST_VIEWS || wasSeenToday };
}

/** Whether a signed-in user still has to see the announcement today. */
export function isAnnouncementDue(state: AppState): boolean {
  const flags = configCatSelector.getConfigCatKeys(state);
  const tracked = announcementViewTrackerSelectors.getAnnouncementViewTracker(state);
  return (
    flags.CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE &&
    !campaignView(tracked, flags.CIVLANE_CAMPAIGN_ANNOUNCEMENT_NOV).isCampaignRecentlyViewed
  );
}
