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
 * Tells signed-in users that they can report issues in their neighbourhood. It is shown twice at most, on different
 * days. The home page renders this component when its first appearance has been handled.
 */
export function CampaignAnnouncement() {
  const dispatch = useAppDispatch();
  const isOn = useFlag('CIVLANE_CAMPAIGN_ANNOUNCEMENT_TOGGLE');
  const isNovember = useFlag('CIVLANE_CAMPAIGN_ANNOUNCEMENT_NOV');
  const tracked = useAppSelector(announcementViewTrackerSelectors.getAnnouncementViewTracker);
  // The views from before the page opened. If the user closes the modal now, that counts from the next time on.
  const [earlierViews] = useState(tracked);
  const [isDismissed, setDismissed] = useState(false);
  const { title, viewCount, isCampaignRecentlyViewed } = campaignView(earlierViews, isNovember);
  const isLoginFinished = useAppSelector(userProfileSelectors.isLoginFinished);
  const isOtherPending = useAppSelector(isBottomNavAnnouncementPending);
  const isSplashOver = useIsSplashOver();

  const isWanted = isOn && isLoginFinished && !isCampaignRecentlyViewed;
  if (!isWanted || isDismissed || isOtherPending || !isSplashOver) return null;
  const handleDismissCampaignModal = () => {
    setDismissed(true);
    dispatch(updateAnnouncementViewTracker(viewedOnceMore(title, viewCount)));
  };
  const Modal = isNovember ? CampaignAnnouncementModalWithPagination : CampaignAnnouncementModal;
  return <Modal onDismiss={handleDismissCampaignModal} />;
}
