/*
 * Supplies the four cards of the explore page, each of which loads its contents and passes them to
 * `ExploreSection` with its texts, picture and analytics names. A card takes `lastUpdate` out of
 * its props and gives it to `useRowUpdate`, once per row. The resulting time goes into the row's
 * query, so a new time from the page reloads all rows, while a retry reloads just its own. Query
 * and refresh function then travel together as one row, from which `ExploreSection` works out the
 * loading state and whether to show anything.
 */
import { ExploreSections } from '@contracts/analytics/vocabulary';
import { ContentType } from '@contracts/content/content-enumerations';
import { useNavigation } from '@react-navigation/native';
import { useCallback, useSyncExternalStore } from 'react';
import articlesBackground from '@/assets/explore/articles-background.png';
import eventsBackground from '@/assets/explore/events-background.png';
import guidesBackground from '@/assets/explore/guides-background.png';
import schemesBackground from '@/assets/explore/schemes-background.png';
import { waitForBottomTabToHide } from '@/base/bottom-tab-hiding';
import { navigateToRoute } from '@/base/root-routes';
import { useTranslation } from '@/i18n/translate';
import { ExploreKeys, HomeKeys, MenuKeys } from '@/i18n/translation-keys';
import {
  useGetPreferredGuides,
  useGetPreferredSummaries,
  useGetRecommendedGuides,
  useGetRecommendedSummaries,
} from './content-queries';
import { ExploreContentType, ExploreContentTypeDisplayMap } from './explore-content-type';
import { ExploreSection, type ExploreSectionProps, useRowUpdate } from './explore-section';
import { openGuidesLandingPage } from './guides-landing-page';

/**
 * The numbers of items to ask for in a row. `EventCard` passes no size, so neither applies to
 * events.
 */
const RECOMMENDED_SIZE = 5;
const LATEST_SIZE = 3;

/**
 * Takes the route first and returns the `openAll` function that a section expects.
 */
const opens = (route: 'articles' | 'governmentSchemes' | 'events') => (log: () => void) =>
  waitForBottomTabToHide(() => {
    // Logged inside the callback, so a tap counts only once the list really opens.
    log();
    navigateToRoute(route);
  });

/**
 * Whether the page was in view at its last render, or has come into view since. `useIsFocused` would re-render the page
 * whenever the user leaves it or comes back. This hook re-renders it only after a render out of view, because a load may
 * be due then.
 */
function useIsInViewForLoads(): boolean {
  const navigation = useNavigation();
  // Read during the render and kept by the snapshot function below until the next render.
  const wasInView = navigation.isFocused();
  // Must stay the same between renders, or `useSyncExternalStore` would subscribe anew after each
  // one. `addListener` returns the function that unsubscribes, as React expects.
  const subscribe = useCallback((onChange: () => void) => navigation.addListener('focus', onChange), [navigation]);
  // After a render in view, the result stays true even when the user leaves, so React sees no
  // change. After a render out of view it's false, and the next focus event turns it to true,
  // which causes the one render that lets a load start.
  return useSyncExternalStore(subscribe, () => wasInView || navigation.isFocused());
}

/**
 * Loads both rows for one type of content. Each row has its own update time, so if only the latest
 * articles have failed, their retry button doesn't request the recommended ones again.
 */
function useSummaryRows(type: ContentType, page: Date) {
  const focused = useIsInViewForLoads();
  const [recommendedUpdate, refreshRecommended] = useRowUpdate(page);
  const [latestUpdate, refreshLatest] = useRowUpdate(page);
  const recommended = useGetRecommendedSummaries({
    contentTypes: [type],
    contentSize: RECOMMENDED_SIZE,
    lastUpdate: recommendedUpdate,
    focused,
  });
  // The only row with contents for guests, who get no recommendations.
  const latest = useGetPreferredSummaries({ type, size: LATEST_SIZE, lastUpdate: latestUpdate });
  return {
    recommended: { query: recommended, refresh: refreshRecommended },
    latest: { query: latest, refresh: refreshLatest },
  };
}

/**
 * The hooks are called within the props here, so they still need to run at every render, in the
 * same order. Don't put them behind a condition.
 */
export function ArticleCard({ lastUpdate, ...props }: ExploreSectionProps) {
  return (
    <ExploreSection
      {...props}
      {...useSummaryRows(ContentType.RESOURCE, lastUpdate)}
      kind={ExploreContentType.ARTICLE}
      title={useTranslation(MenuKeys.articles)}
      subtitle={useTranslation(HomeKeys.recommendedForYou)}
      latestTitle={useTranslation(ExploreKeys.latestArticles)}
      picture={articlesBackground}
      names={{
        section: ExploreSections.ARTICLES,
        recommended: ExploreSections.ARTICLES_RECOMMENDED,
        latest: ExploreSections.ARTICLES_LATEST,
      }}
      openAll={opens('articles')}
    />
  );
}

/**
 * What the page calls `govScheme` is the type `BENEFIT` in requests.
 */
export function GovSchemeCard({ lastUpdate, ...props }: ExploreSectionProps) {
  return (
    <ExploreSection
      {...props}
      {...useSummaryRows(ContentType.BENEFIT, lastUpdate)}
      kind={ExploreContentType.GOVSCHEME}
      title={useTranslation(ExploreKeys.governmentSchemesTitle)}
      subtitle={useTranslation(HomeKeys.recommendedForYou)}
      latestTitle={useTranslation(ExploreKeys.latestSchemes)}
      picture={schemesBackground}
      names={{
        section: ExploreSections.GOV_SCHEMES,
        recommended: ExploreSections.GOV_SCHEMES_RECOMMENDED,
        latest: ExploreSections.GOV_SCHEMES_LATEST,
      }}
      openAll={opens('governmentSchemes')}
    />
  );
}

/**
 * Raises an alert if the location can't be found, but not if the user has refused the permission.
 * Kept outside the card, so that it's the same object at each render.
 */
const onlyWhenNotFound = { permissionErrorAlert: false, unableToGetLocationErrorAlert: true };

/**
 * Has no row of latest contents. The section therefore disappears as soon as this one query has
 * finished without results or an error.
 */
export function EventCard({ lastUpdate, ...props }: ExploreSectionProps) {
  const [rowUpdate, refresh] = useRowUpdate(lastUpdate);
  const query = useGetRecommendedSummaries({
    contentTypes: ContentType.EVENT,
    useLocation: true,
    errorAlertOptions: onlyWhenNotFound,
    lastUpdate: rowUpdate,
    focused: useIsInViewForLoads(),
  });
  return (
    <ExploreSection
      {...props}
      recommended={{ query, refresh }}
      kind={ExploreContentType.EVENT}
      title={useTranslation(MenuKeys.events)}
      subtitle={useTranslation(HomeKeys.upcomingEvents)}
      picture={eventsBackground}
      names={{ section: ExploreSections.EVENTS, recommended: ExploreSections.EVENTS }}
      openAll={opens('events')}
    />
  );
}

/**
 * Doesn't use `useSummaryRows`, because guides have queries of their own. Its two titles are fixed
 * texts, since they are the same in every language.
 */
export function GuideCard({ lastUpdate, ...props }: ExploreSectionProps) {
  const [recommendedUpdate, refreshRecommended] = useRowUpdate(lastUpdate);
  const [latestUpdate, refreshLatest] = useRowUpdate(lastUpdate);
  const recommended = useGetRecommendedGuides({
    contentSize: RECOMMENDED_SIZE,
    lastUpdate: recommendedUpdate,
    focused: useIsInViewForLoads(),
  });
  const latest = useGetPreferredGuides({ size: LATEST_SIZE, lastUpdate: latestUpdate });
  return (
    <ExploreSection
      {...props}
      recommended={{ query: recommended, refresh: refreshRecommended }}
      latest={{ query: latest, refresh: refreshLatest }}
      kind={ExploreContentType.GUIDE}
      title={ExploreContentTypeDisplayMap.guide}
      subtitle={useTranslation(HomeKeys.recommendedForYou)}
      latestTitle="Latest guides"
      picture={guidesBackground}
      names={{
        section: ExploreSections.GUIDES,
        recommended: ExploreSections.GUIDES_RECOMMENDED,
        latest: ExploreSections.GUIDES_LATEST,
      }}
      openAll={(log) => {
        // Logs at once and, unlike `opens`, doesn't wait for the bottom tab to hide.
        log();
        openGuidesLandingPage();
      }}
      cardBgColor="#f8f8f8"
    />
  );
}
