/*
 * Shows two lists of services in tabs: the recent ones come from the store, the recommended ones
 * from a request that this widget makes. A skeleton is shown until both loads have ended and a
 * first tab can be chosen. If both fail, one retry section replaces the widget. If one fails, only
 * its tab shows a retry section, and the other list stays usable.
 */
import { HomepageContentType } from '@contracts/analytics/vocabulary';
import { EServiceApiDomain } from '@contracts/content/content-records';
import { QELLanguage } from '@contracts/core';
import { HomepageComponents } from '@contracts/personalise/homepage-components';
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { logger } from '@/base/logger';
import { getTheme } from '@/base/profile-state';
import { ThemeSelector } from '@/design-system';
import { digitalServicesActions, digitalServicesSelectors } from '@/digital-service/digital-services-slice';
import { generateRecommendedServicesRequest, getRecommendedServices } from '@/explore/recommendations';
import { StretchedSkeleton } from '@/explore/sections/content-loaders';
import { userProfileSelectors } from '@/profile/user-profile-slice';
import { LoadState } from '@/shared/loads/load-state';
import { TryAgainComponent, useIsFailureForced } from '@/shared/widgets/try-again-component';
import { useWidgetLoad } from '../use-widget-load';
import { POPULAR, RECENT, RecentPopularTab } from './recent-popular-tab';
import { PopularServiceContent, RecentServiceContent } from './service-lists';

const POPULAR_SERVICES = 3;

/** Loads the recommended services. Only reloads for other parenting moments, interests or experiments. */
function usePopularServices() {
  const audiences = useAppSelector(userProfileSelectors.getTransformedParentingMoments);
  const categories = useAppSelector(userProfileSelectors.getTransformedInterests);
  const { RECOMMENDATION_SYSTEM: experiment } = useAppSelector(userProfileSelectors.getUserExperiments);

  // The subject is a string, so the inputs are compared by content. A profile update that yields
  // new but equal arrays gives the same string and causes no request.
  const { loadState, answer, reload } = useWidgetLoad({
    subject: JSON.stringify([audiences, categories, experiment]),
    // Asks for English whatever the language of the profile is.
    load: () => {
      const request = generateRecommendedServicesRequest(QELLanguage.ENGLISH, POPULAR_SERVICES, audiences, categories);
      return getRecommendedServices(request, experiment);
    },
    logFailure: (error) => logger.warn('getServicesContent api failed', error),
  });
  // Undefined until there is an answer. The filter runs after the request for three items, so
  // fewer than three cards remain if the answer contains other types.
  const services = answer?.content.filter((item) => item instanceof EServiceApiDomain);
  return { loadState, services, reload };
}

/**
 * Both lists stay mounted, so `isTracking` tells the tracker which of them is on display.
 */
const trackerConfigOf = (itemId: string, isTracking: boolean) => ({
  isTracking,
  analyticsParams: {
    itemId,
    section: HomepageComponents.RECENT_POPULAR_SERVICES,
    contentType: HomepageContentType.SECTION,
  },
});

/** True from a failure until the next successful answer. */
function useIsMissing(loadState: LoadState): boolean {
  const [isMissing, setMissing] = useState(false);
  // ERROR gives true, the LOADING of a retry keeps it true, and a success gives false. A first
  // LOADING, with no failure before it, gives false.
  const isMissingNow = loadState === LoadState.ERROR || (isMissing && loadState === LoadState.LOADING);
  // Setting state during a render makes React repeat the render at once. The comparison ends this,
  // because the second pass finds both values equal.
  if (isMissingNow !== isMissing) setMissing(isMissingNow);
  return isMissingNow;
}

/**
 * Two tabs above one wide card. The second tab starts at 20 + 172 + 16 = 208 and ends at 380, like
 * the card with 20 + 360.
 */
const blocks = [
  { x: 20, y: 16, width: 172, height: 32 },
  { x: 208, y: 16, width: 172, height: 32 },
  { x: 20, y: 64, width: 360, height: 120 },
];

/** Shows the services that the user has opened recently, and recommended ones, in two tabs. */
export const RecentPopularServices = withComponentTracker()(function RecentPopularServices() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const recentAccesses = useAppSelector(digitalServicesSelectors.getDigitalServicesRecentAccesses);
  const recentLoadState = useAppSelector(digitalServicesSelectors.getRecentAccessLoadState);
  const popular = usePopularServices();
  const isFailureForced = useIsFailureForced();

  // The first tab is chosen once, when both lists have been loaded. After that, only the user changes it.
  const [isRecentTab, setIsRecentTab] = useState<boolean>();
  const loadStates = [recentLoadState, popular.loadState];
  // One failure isn't enough, since the other list can still be shown. Once a retry sets a list to
  // LOADING, this is false again unless the failure is forced.
  const hasFailed = isFailureForced || loadStates.every((it) => it === LoadState.ERROR);
  // A failed load counts as ended. With recent services ['1'] the Recent tab opens. With none, or
  // if their first load failed and left the list empty, Popular opens. The check for `undefined`
  // also stops the repeated render from choosing again.
  if (isRecentTab === undefined && !hasFailed && !loadStates.includes(LoadState.LOADING)) {
    setIsRecentTab(recentAccesses.length > 0);
  }

  // Keeps the retry section until the answer arrives. Otherwise the tab would say that there are no services.
  const isRecentMissing = useIsMissing(recentLoadState);
  const isPopularMissing = useIsMissing(popular.loadState);

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  // Reloads both lists, even when pressed in the tab of just one, so the list in the other tab can
  // change too.
  const retry = () => {
    void popular.reload();
    void dispatch(digitalServicesActions.fetchAndSetRecentAccesses());
  };
  // The early returns have to stay below all the hooks, because React needs the same hooks in each
  // render.
  if (hasFailed) return <TryAgainComponent onRefresh={retry} containerStyle={styles.retry} />;
  if (isRecentTab === undefined) return <StretchedSkeleton height={200} blocks={blocks} />;
  return (
    <View style={[styles.section, { backgroundColor: Background }]}>
      <RecentPopularTab isRecentTab={isRecentTab} setIsRecentTab={setIsRecentTab} />
      <View style={!isRecentTab && styles.hidden}>
        {isRecentMissing ? (
          <TryAgainComponent onRefresh={retry} />
        ) : (
          <RecentServiceContent
            recentAccesses={recentAccesses}
            accessible={isRecentTab}
            trackerConfig={trackerConfigOf(RECENT.SERVICES, isRecentTab)}
          />
        )}
      </View>
      <View style={isRecentTab && styles.hidden}>
        {isPopularMissing ? (
          <TryAgainComponent onRefresh={retry} />
        ) : (
          <PopularServiceContent
            servicesPageContent={popular.services}
            accessible={!isRecentTab}
            trackerConfig={trackerConfigOf(POPULAR.SERVICES, !isRecentTab)}
          />
        )}
      </View>
    </View>
  );
});

/**
 * `hidden` takes a list off the screen without unmounting it, so switching tabs doesn't build it
 * anew.
 */
const styles = StyleSheet.create({
  section: { paddingTop: 8, paddingHorizontal: 20 },
  hidden: { display: 'none' },
  retry: { margin: 20 },
});
