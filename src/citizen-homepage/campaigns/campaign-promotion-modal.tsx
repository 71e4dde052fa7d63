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
import type { CampaignSummary } from './campaign-client';
import { type ActiveCampaign, campaignConfig } from './campaign-config';
import { CampaignContent } from './campaign-content';
import { CampaignService } from './campaign-service';
import { TrackedAlertModal, type TrackerPause } from './tracked-alert-modal';

interface CampaignPromotionModalProps {
  theme: Theme;
  /** "EN", "ZH", "MS" or "TA". */
  languageCode: string;
  userProfile: Pick<UserProfile, 'ageGroup'>;
  trackerConfig?: TrackerPause;
}

/** Promotes a campaign in a modal above the home page, once after each start of the app or login. */
export function CampaignPromotionModal({ userProfile, ...props }: CampaignPromotionModalProps) {
  const dispatch = useAppDispatch();
  return (
    <CampaignPromotion
      {...props}
      ageGroup={userProfile.ageGroup}
      isModalDismissed={useAppSelector(homePageSelectors.isCampaignPromotionDismissed)}
      dismissModal={() => dispatch(dismissCampaignPromotionAction())}
    />
  );
}

interface CampaignPromotionProps extends Omit<CampaignPromotionModalProps, 'userProfile'> {
  ageGroup: UserProfile['ageGroup'];
  /** Whether a promotion has already been shown since the start of the app. */
  isModalDismissed: boolean;
  /** Called when the promotion is shown. */
  dismissModal?: () => void;
}

interface PromotedCampaign {
  campaign: ActiveCampaign;
  campaignSummary: CampaignSummary;
}

/** Keeps the campaign with its texts, because another one may be running when the user taps the button. */
async function findPromotion(languageCode: string, ageGroup: string | null): Promise<PromotedCampaign | null> {
  const campaign = await campaignConfig.get();
  const campaignSummary =
    campaign && (await CampaignService.fetchActiveCampaignSummary(languageCode, ageGroup, campaign));
  return campaignSummary && { campaign, campaignSummary };
}

/** The promotion to show. It is loaded once, when the page opens. */
function usePromotion(props: CampaignPromotionProps): PromotedCampaign | null {
  const [promotion, setPromotion] = useState<PromotedCampaign | null>(null);
  const atFirst = useRef(props).current;
  useEffect(() => {
    const { isModalDismissed, languageCode, ageGroup, dismissModal } = atFirst;
    if (isModalDismissed) return;
    let isOpen = true;
    findPromotion(languageCode, ageGroup).then(
      (found) => {
        if (!found || !isOpen) return;
        setPromotion(found);
        dismissModal?.();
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

function openCampaignPage({ campaign, campaignSummary }: PromotedCampaign, languageCode: string): void {
  const { campaignId, campaignWebLink } = campaign;
  const query = `campaignId=${encodeURIComponent(campaignId)}&lng=${encodeURIComponent(languageCode)}`;
  navigateToWebViewWithSso(
    campaignSummary.summaryTitle,
    `${QELDomain}${campaignWebLink}?${query}`,
    getExternalScreenName(`campaign.${campaignId}`),
  ).catch((error) => Logger.warn(`The campaign's page was not opened: ${reasonOf(error)}`));
}

/** The promotion itself. Its caller remembers that it has been shown. */
export function CampaignPromotion(props: CampaignPromotionProps) {
  const { languageCode, theme, trackerConfig } = props;
  const promotion = usePromotion(props);
  const isTurn = useIsTurn();
  const [isClosed, setClosed] = useState(false);
  const isSubmitted = useRef(false);
  if (!promotion) return null;
  const { campaignSummary } = promotion;

  const handleSubmit = () => {
    if (!isSubmitted.current) return;
    isSubmitted.current = false;
    openCampaignPage(promotion, languageCode);
  };
  const handleCloseWithSubmitted = (submitted = false) => {
    isSubmitted.current = submitted;
    setClosed(true);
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
        title={campaignSummary.summaryTitle}
        description={campaignSummary.summaryDescription}
        buttonText={campaignSummary.callToActionText}
        imageUrl={campaignSummary.heroImageUrl}
        handleSubmit={() => handleCloseWithSubmitted(true)}
        handleClose={() => handleCloseWithSubmitted()}
        theme={theme}
      />
    </TrackedAlertModal>
  );
}
