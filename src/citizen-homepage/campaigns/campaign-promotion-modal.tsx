import { useEffect, useRef, useState } from 'react';
import { AuthLevel } from '@/auth/auth-level';
import { useAuthLevel } from '@/auth/use-auth-level';
import { QELDomain } from '@/base/environment';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { reasonOf } from '@/base/unknown-values';
import { getExternalScreenName } from '@/base/url-utilities';
import { getDisableAccessibilityProps, type Theme } from '@/design-system';
import { navigateToWebViewWithSso } from '@/navigation/helpers/navigate-to-web-view';
import { os } from '@/platform/device';
import type { UserProfile } from '@/profile/user-profile-slice';
import { isBottomNavAnnouncementPending } from '../bottom-nav-announcement';
import { dismissCampaignPromotionAction, homePageSelectors } from '../home-page-slice';
import { isAnnouncementDue } from './announcement-rules';
import { updateAnnouncementViewTracker, viewedOnceMore } from './announcement-view-tracker-slice';
import { CampaignContent } from './campaign-content';
import { CampaignService, type PromotedCampaign } from './campaign-service';
import { TrackedAlertModal, type TrackerPause } from './tracked-alert-modal';

interface CampaignPromotionModalProps {
  theme: Theme;
  /** "EN", "ZH", "MS" or "TA". */
  languageCode: string;
  userProfile: Pick<UserProfile, 'ageGroup'>;
  trackerConfig?: TrackerPause;
}

/** Promotes a campaign in a modal above the home page. Users see each campaign only once. */
export function CampaignPromotionModal({ userProfile, ...props }: CampaignPromotionModalProps) {
  const dispatch = useAppDispatch();
  return (
    <CampaignPromotion
      {...props}
      ageGroup={userProfile.ageGroup}
      isModalDismissed={useAppSelector(homePageSelectors.isCampaignPromotionDismissed)}
      dismissModal={() => dispatch(dismissCampaignPromotionAction())}
      onSeen={(campaignId) => dispatch(updateAnnouncementViewTracker(viewedOnceMore(campaignId)))}
    />
  );
}

interface CampaignPromotionProps extends Omit<CampaignPromotionModalProps, 'userProfile'> {
  ageGroup: UserProfile['ageGroup'];
  /** Whether a promotion has already been shown since the start of the app. */
  isModalDismissed: boolean;
  dismissModal: () => void;
  onSeen: (campaignId: string) => void;
}

/** The promotion to show. It is loaded once, when the page opens. */
function usePromotion(props: CampaignPromotionProps): PromotedCampaign | null {
  const [promotion, setPromotion] = useState<PromotedCampaign | null>(null);
  const atFirst = useRef(props).current;
  useEffect(() => {
    const { isModalDismissed, languageCode, ageGroup, dismissModal } = atFirst;
    if (isModalDismissed) return;
    let isOpen = true;
    CampaignService.fetchActiveCampaignSummary(languageCode, ageGroup).then(
      (found) => {
        if (!found || !isOpen) return;
        setPromotion(found);
        dismissModal();
      },
      (error) => Logger.debug(`No campaign is promoted: ${reasonOf(error)}`),
    );
    return () => {
      isOpen = false;
    };
  }, [atFirst]);
  return promotion;
}

/** Gives the announcement's modal time to close. iOS can't open another modal before that. */
const PAUSE_MS = 500;

/** Whether the promotion may open. The tab bar's introduction and the announcement come first, except for guests. */
function useIsTurn(): boolean {
  const isGuest = !useAuthLevel().isHigherOrEqualTo(AuthLevel.L1);
  const isOtherDue = useAppSelector((state) => isBottomNavAnnouncementPending(state) || isAnnouncementDue(state));
  const isFree = isGuest || !isOtherDue;
  const [isTurn, setTurn] = useState(isFree);
  useEffect(() => {
    const timer = setTimeout(() => setTurn(isFree), isFree ? PAUSE_MS : 0);
    return () => clearTimeout(timer);
  }, [isFree]);
  return isTurn && isFree;
}

function openCampaignPage({ campaign, summary }: PromotedCampaign, languageCode: string): void {
  const { campaignId, campaignWebLink } = campaign;
  const query = `campaignId=${encodeURIComponent(campaignId)}&lng=${encodeURIComponent(languageCode)}`;
  navigateToWebViewWithSso(
    summary.summaryTitle,
    `${QELDomain}${campaignWebLink}?${query}`,
    getExternalScreenName(`campaign.${campaignId}`),
  ).catch((error) => Logger.warn(`The campaign's page was not opened: ${reasonOf(error)}`));
}

function CampaignPromotion(props: CampaignPromotionProps) {
  const { languageCode, theme, trackerConfig, onSeen } = props;
  const promotion = usePromotion(props);
  const isTurn = useIsTurn();
  const [isClosed, setClosed] = useState(false);
  const isSubmitted = useRef(false);
  if (!promotion) return null;
  const { campaign, summary } = promotion;

  const handleSubmit = () => {
    if (!isSubmitted.current) return;
    isSubmitted.current = false;
    openCampaignPage(promotion, languageCode);
  };
  const close = (submitted: boolean) => () => {
    isSubmitted.current = submitted;
    setClosed(true);
    onSeen(campaign.campaignId);
    // iOS can't open a page while the modal is closing, so `onModalHide` opens it there.
    if (os === 'android') handleSubmit();
  };
  return (
    <TrackedAlertModal
      trackerConfig={trackerConfig}
      animation="none"
      theme={theme}
      isVisible={isTurn && !isClosed}
      style={{ containerStyle: { padding: 0, paddingBottom: 40 } }}
      backgroundAccessibility={getDisableAccessibilityProps()}
      onModalHide={handleSubmit}
      testID="campaign-promotion-alert-modal"
    >
      <CampaignContent
        title={summary.summaryTitle}
        description={summary.summaryDescription}
        buttonText={summary.callToActionText}
        imageUrl={summary.heroImageUrl}
        handleSubmit={close(true)}
        handleClose={close(false)}
        theme={theme}
      />
    </TrackedAlertModal>
  );
}
