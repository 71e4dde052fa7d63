/*
 * Shows the explore page as one scroll view of sections, with a dropdown for jumping between them
 * if guides are turned on. `useRefresh` holds the time of the last update, and a new time makes
 * the sections load again, after a pull to refresh or through `AnotherDay`. In the other
 * direction, each section reports through `setToShow` whether it has content, and the dropdown
 * lists only those that do. The scroll and layout events go to the dropdown's hook, whose
 * `visibleContentType` becomes the selected entry.
 */
import { useIsFocused } from '@react-navigation/native';
import { type ComponentType, memo, useCallback, useEffect, useRef, useState } from 'react';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import { checkL2AuthLevel } from '@/auth/async-auth';
import { authenticator } from '@/auth/authenticator';
import { attempt } from '@/base/attempt';
import { useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { Shadow, Text, ThemeSelector, ViewStyles } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { MenuKeys } from '@/i18n/translation-keys';
import { withShowBottomTabOnFocus, withTabScrollToTop } from '@/navigation/helpers/bottom-tab-pages';
import { withPageMasthead } from '@/navigation/helpers/page-masthead';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { browserProps } from '@/platform/ui/browser-extras';
import { PullToRefresh } from '@/platform/ui/pull-to-refresh';
import { useLoadedDay } from '@/shared/loads/use-loaded-day';
import { ExploreContentType, ExploreContentTypeDisplayMap } from './explore-content-type';
import type { ExploreSectionProps } from './explore-section';
import { ArticleCard, EventCard, GovSchemeCard, GuideCard } from './explore-sections';
import { Dropdown } from './section-dropdown';
import { useExploreDropdownScrollState } from './use-explore-dropdown-scroll-state';

/**
 * Built once, outside the page. A component created during a render would be a new type each time,
 * and React would mount the whole content again.
 */
const ExploreScrollView = withPageMasthead<ScrollViewProps>(
  withScrollableTracker({ flex: 1 })(withTabScrollToTop(0)(ScrollView)),
  { title: MenuKeys.labelExplore, translation: true, hideLeftButton: true },
);

interface Section {
  kind: ExploreContentType;
  Card: ComponentType<ExploreSectionProps>;
}

// Memoized, because the page renders again whenever another section scrolls into view.
const guides: Section = { kind: ExploreContentType.GUIDE, Card: memo(GuideCard) };
/**
 * In the same order as `ExploreContentType`. `stacked` adds up the heights in that order, so a
 * different order here would give wrong positions.
 */
const alwaysThere: readonly Section[] = [
  { kind: ExploreContentType.GOVSCHEME, Card: memo(GovSchemeCard) },
  { kind: ExploreContentType.EVENT, Card: memo(EventCard) },
  { kind: ExploreContentType.ARTICLE, Card: memo(ArticleCard) },
];

const REFRESH_MS = 1000;

/** Shows the refresh indicator for a second only. After that, each section shows its own loading state. */
function useRefresh() {
  const [isRefreshing, setRefreshing] = useState(false);
  const [lastUpdate, setLastUpdate] = useState(() => new Date());
  useEffect(() => {
    if (!isRefreshing) return undefined;
    // The new time is set only when the indicator goes away, so the sections start to load one
    // second after the pull. A second pull within that second changes nothing here, as
    // `isRefreshing` is already true and the timer runs on.
    const timer = setTimeout(() => {
      setRefreshing(false);
      setLastUpdate(new Date());
    }, REFRESH_MS);
    // Stops the timer if the page is unmounted within the second.
    return () => clearTimeout(timer);
  }, [isRefreshing]);
  return {
    isRefreshing,
    lastUpdate,
    refresh() {
      setRefreshing(true);
      // Rows that already have content don't open a login when they refresh. So the refresh itself offers one.
      void attempt('Logging in', checkL2AuthLevel);
    },
    // Waits for the session check before it sets the new time, so that the sections don't load
    // with an outdated login level.
    async loadAnew() {
      // The session may have ended overnight.
      await attempt('Checking the session', () => authenticator.fetchAndSaveAuthLevel());
      setLastUpdate(new Date());
    },
  };
}

/** A component of its own, so that a change of tabs doesn't re-render the whole page. */
function AnotherDay({ loadAnew }: { loadAnew: () => void }) {
  useLoadedDay(useIsFocused(), loadAnew);
  return null;
}

function useShownSections(sections: readonly Section[]) {
  // Holds the hidden kinds rather than the shown ones, so a section counts as shown until it
  // reports that it's empty.
  const [hidden, setHidden] = useState<readonly ExploreContentType[]>([]);
  // Must stay the same function between renders. It's a prop of the memoized cards and a
  // dependency of the effect in `ExploreSection` that calls it.
  const setToShow = useCallback(
    (kind: ExploreContentType, isShown: boolean) =>
      setHidden((kinds) => {
        // True if nothing changes: the kind is hidden and should be, or is shown and should be.
        // Returning the same array then spares a render. For example, "event" with `isShown` false
        // is added to an empty list once, and a second such report returns the list as it is.
        if (kinds.includes(kind) !== isShown) return kinds;
        return isShown ? kinds.filter((it) => it !== kind) : [...kinds, kind];
      }),
    [],
  );
  // Affects only the dropdown. The page still renders the cards of hidden sections, because a card
  // has to stay mounted to load again and report that it has content after all.
  return { shown: sections.filter(({ kind }) => !hidden.includes(kind)), setToShow };
}

/**
 * A constant, so that the dropdown gets the same array at each render.
 */
const notListed = [ExploreContentType.ON_THIS_PAGE];

/** The first page of the explore tab, with sections for guides, schemes, events and articles. */
function Page() {
  const theme = useAppSelector(getTheme);
  const hasGuides = useFlag('EXPLORE_GUIDES_TOGGLE');
  const title = useTranslation(MenuKeys.labelExplore);
  const { bottom } = useSafeAreaInsets();
  const scrollView = useRef<ScrollView>(null);
  const { isRefreshing, lastUpdate, refresh, loadAnew } = useRefresh();
  // The same flag adds the dropdown, which has to remain the second child of the scroll view:
  // `stickyHeaderIndices` refers to it by its index, 1.
  const sections = hasGuides ? [guides, ...alwaysThere] : alwaysThere;
  const { shown, setToShow } = useShownSections(sections);
  const dropdown = useExploreDropdownScrollState({ scrollViewRef: scrollView });
  // Runs when the user ends a drag, or in browsers turns the wheel or lifts a finger. From then
  // on, the user's own scrolling may change the selected entry again.
  const unlock = () => dropdown.setLockVisibleContentUpdate(false);

  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <ExploreScrollView
      // Needed even without the dropdown: in browsers, the scroll view can't get a ref later.
      ref={scrollView}
      refreshControl={<PullToRefresh refreshing={isRefreshing} onRefresh={refresh} />}
      style={{ backgroundColor: Background }}
      contentContainerStyle={{ paddingBottom: 40 + BOTTOM_TAB_HEIGHT + bottom }}
      {...(hasGuides && {
        onScroll: dropdown.onHandleScroll,
        onScrollEndDrag: unlock,
        // Browsers don't report the end of a drag.
        ...browserProps({ onWheel: unlock, onTouchEnd: unlock }),
        stickyHeaderIndices: [1],
        scrollOffsetToShowMasthead: dropdown.SCROLL_OFFSET_TO_SHOW_MASTHEAD,
      })}
    >
      <Text.H1 theme={theme} accessibilityRole="header" style={styles.title}>
        {title}
      </Text.H1>
      {hasGuides && (
        <Dropdown
          theme={theme}
          data={shown.map(({ kind }) => ({ key: kind, value: ExploreContentTypeDisplayMap[kind] }))}
          currentSelected={ExploreContentTypeDisplayMap[dropdown.visibleContentType]}
          omittedInDropdown={notListed}
          onItemSelect={dropdown.onChangeValue}
          showBorderTop={dropdown.showBorderTop}
        />
      )}
      <Shadow position="bottom" theme={theme} />
      {sections.map(({ kind, Card }) => (
        <View
          key={kind}
          testID={`explorepage-section-${kind}`}
          onLayout={(event) => dropdown.onHandleLayout(event, kind)}
        >
          <Card theme={theme} lastUpdate={lastUpdate} setToShow={setToShow} />
        </View>
      ))}
      <AnotherDay loadAnew={loadAnew} />
    </ExploreScrollView>
  );
}

export const ExplorePage = withPageTracker({ hasBottomNav: true })(withShowBottomTabOnFocus(Page));

const styles = StyleSheet.create({
  title: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingBottom: 16 },
});
