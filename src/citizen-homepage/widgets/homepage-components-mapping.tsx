import type { QELLanguage } from '@contracts/core';
import type { HomepageComponents } from '@contracts/personalise/homepage-components';
import type { ReactNode } from 'react';
import type { TrackerConfig } from '@/analytics/with-component-tracker';
import type { Theme } from '@/design-system';
import type { UserProfile } from '@/profile/user-profile-slice';
import { ActionItemsPanel } from './action-items/action-items-panel';
import { Appointments } from './appointments/appointments';
import { BenefitsPanel } from './benefits/benefits-panel';
import CustomizeInterestCard from './profile-cards/customize-interest-card';
import { JorvaneGenerationCard, ZelmoraGenerationCard } from './profile-cards/generation-benefit-card';
import { QELCarousel } from './remote-items/qel-carousel';
import { SpecialCampaign } from './remote-items/special-campaign';
import { GovernmentSchemesCard, SeniorDiscountsCard, SeniorEventsCard } from './senior-cards/senior-cards';
import { CivlaneBanner } from './services/civlane-banner';
import { RecentPopularServices } from './services/recent-popular-services';
import { ServiceBundles } from './services/service-bundles';

/** The props that each section of the home page can use. */
interface HomeWidgetProps {
  theme: Theme;
  languageCode: QELLanguage;
  userProfile: UserProfile;
  isSenior: boolean;
  /** Whether the action items are the first section, right below the banner. */
  isDisplayedAtTop: boolean;
  /** Tracks the impressions of the whole section. */
  trackerConfig: TrackerConfig;
}

/**
 * Renders each section. `HomepageSequence` decides which ones are shown, and where. Only refer to components inside
 * these functions, so that their modules run when they are first rendered.
 */
export const HomepageComponentsMapping: {
  readonly [key in HomepageComponents]?: (props: HomeWidgetProps) => ReactNode;
} = {
  ACTION_ITEMS: ({ theme, isDisplayedAtTop, trackerConfig }) => (
    <ActionItemsPanel theme={theme} isDisplayedAtTop={isDisplayedAtTop} trackerConfig={trackerConfig} />
  ),
  APPOINTMENTS: ({ theme, isSenior, trackerConfig }) => (
    <Appointments theme={theme} isSenior={isSenior} trackerConfig={trackerConfig} />
  ),
  BENEFIT_SUPPORT: ({ trackerConfig }) => <BenefitsPanel trackerConfig={trackerConfig} />,
  SENIOR_EVENTS_BANNER: ({ theme }) => <SeniorEventsCard theme={theme} />,
  GOVERNMENT_SCHEMES: ({ theme }) => <GovernmentSchemesCard theme={theme} />,
  SENIOR_DISCOUNTS: ({ theme }) => <SeniorDiscountsCard theme={theme} />,
  CUSTOMISE_INTEREST: ({ theme, userProfile, trackerConfig }) => (
    <CustomizeInterestCard theme={theme} userProfile={userProfile} trackerConfig={trackerConfig} />
  ),
  ZG_CARD: ({ trackerConfig }) => <ZelmoraGenerationCard trackerConfig={trackerConfig} />,
  JG_CARD: ({ trackerConfig }) => <JorvaneGenerationCard trackerConfig={trackerConfig} />,
  RECENT_POPULAR_SERVICES: ({ trackerConfig }) => <RecentPopularServices trackerConfig={trackerConfig} />,
  CIVLANE_BANNER: ({ trackerConfig }) => <CivlaneBanner trackerConfig={trackerConfig} />,
  SERVICES: ({ trackerConfig }) => <ServiceBundles trackerConfig={trackerConfig} />,
  SPECIAL_CAMPAIGN: ({ theme, languageCode, trackerConfig }) => (
    <SpecialCampaign theme={theme} activeLanguage={languageCode} trackerConfig={trackerConfig} />
  ),
  CAROUSEL: ({ theme, languageCode, trackerConfig }) => (
    <QELCarousel theme={theme} activeLanguage={languageCode} isSenior={false} trackerConfig={trackerConfig} />
  ),
  SENIOR_CAROUSEL: ({ theme, languageCode, trackerConfig }) => (
    <QELCarousel
      theme={theme}
      activeLanguage={languageCode}
      isSenior
      carouselStyle={{ marginTop: 16 }}
      trackerConfig={trackerConfig}
    />
  ),
};
