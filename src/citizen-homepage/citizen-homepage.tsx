import { useMemo } from 'react';
import { View } from 'react-native';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { deepEqual } from '@/base/deep-equal';
import { useAppSelector } from '@/base/hooks';
import { getLanguage, getTheme } from '@/base/profile-state';
import { ThemeSelector } from '@/design-system';
import { withShowBottomTabOnFocus } from '@/navigation/helpers/bottom-tab-pages';
import { type UserProfile, userProfileSelectors } from '@/profile/user-profile-slice';
import { CampaignAnnouncement } from './campaigns/campaign-announcement';
import { CampaignPromotionModal } from './campaigns/campaign-promotion-modal';
import { ChpPauseIds } from './campaigns/tracked-alert-modal';
import { useHomePageWork } from './home-start-up';
import { ScrollableContent } from './scrollable-content';
import { HomePageContext } from './sequence/home-page-context';
import { useHomeAppearances, useIsSplashOver } from './use-home-appearances';

const promotionPause = { pauseId: ChpPauseIds.CAMPAIGN_PROMOTION_MODAL };

/** Compares profiles without `isDirty`. Each visit may send the preferences, which changes the flag but no section. */
const looksAlike = (one: UserProfile, other: UserProfile) =>
  one === other || deepEqual({ ...one, isDirty: false }, { ...other, isDirty: false });

function HomePage() {
  const userProfile = useAppSelector(userProfileSelectors.getUserProfile, looksAlike);
  const languageCode = useAppSelector(getLanguage);
  const theme = useAppSelector(getTheme);
  const { isHomepageContentReset, resetContent } = useHomeAppearances();
  const showCampaignModal = useIsSplashOver();
  const context = useMemo(() => ({ resetContent }), [resetContent]);
  useHomePageWork();

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <View style={{ flex: 1, backgroundColor: Background }}>
      {showCampaignModal && (
        <CampaignPromotionModal
          theme={theme}
          languageCode={languageCode}
          userProfile={userProfile}
          trackerConfig={promotionPause}
        />
      )}
      {isHomepageContentReset && <CampaignAnnouncement />}
      <HomePageContext.Provider value={context}>
        <ScrollableContent theme={theme} languageCode={languageCode} userProfile={userProfile} />
      </HomePageContext.Provider>
    </View>
  );
}

export const CitizenHomepage = withPageTracker({ hasBottomNav: true })(withShowBottomTabOnFocus(HomePage));
