import { useState } from 'react';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { isBottomNavAnnouncementPending } from '../bottom-nav-announcement';
import { useIsSplashOver } from '../use-home-appearances';
import { campaignView } from './announcement-rules';
import {
  announcementViewTrackerSelectors,
  updateAnnouncementViewTracker,
  viewedOnceMore,
} from './announcement-view-tracker-slice';
import { CampaignAnnouncementModal } from './campaign-announcement-modal';
import { CampaignAnnouncementModalWithPagination } from './campaign-announcement-modal-with-pagination';

/**
 * Tells signed-in users of the reports about their neighbourhood: twice at most, on different days. The home page draws
 * it once its first appearance is over.
 */
export function CampaignAnnouncement() {
  const dispatch = useAppDispatch();
  const isOn = useFlag('CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE');
  const isNovember = useFlag('CIVLANE_CAMPAIGN_ANNOUNCEMENT_NOV');
  const tracked = useAppSelector(announcementViewTrackerSelectors.getAnnouncementViewTracker);
  // As they were when the page opened: what is closed now counts from the next time on.
  const [earlierViews] = useState(tracked);
  const [isDismissed, setDismissed] = useState(false);
  const { title, viewCount, isRecentlyViewed } = campaignView(earlierViews, isNovember);
  const isLoginFinished = useAppSelector(userProfileSelectors.isLoginFinished);
  const isOtherPending = useAppSelector(isBottomNavAnnouncementPending);
  const isSplashOver = useIsSplashOver();

  const isWanted = isOn && isLoginFinished && !isRecentlyViewed;
  if (!isWanted || isDismissed || isOtherPending || !isSplashOver) return null;
  const handleDismiss = () => {
    setDismissed(true);
    dispatch(updateAnnouncementViewTracker(viewedOnceMore(title, viewCount)));
  };
  const Modal = isNovember ? CampaignAnnouncementModalWithPagination : CampaignAnnouncementModal;
  return <Modal onDismiss={handleDismiss} />;
}
