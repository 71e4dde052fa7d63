import type { QELLanguage } from '@contracts/core';
import { ScrollView, type ScrollViewProps, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { withScrollableTracker } from '@/analytics/with-scrollable-tracker';
import statusBarBackground from '@/assets/citizen-homepage/home-status-bar.png';
import { configCatSelector } from '@/base/config-cat-slice';
import { useAppSelector } from '@/base/hooks';
import { rootNavigation } from '@/base/navigation-ref';
import { Button, type Theme } from '@/design-system';
import { getDevMenuStateSelector, showDevMenu } from '@/dev-menu/dev-menu-slice';
import { withTabScrollToTop } from '@/navigation/helpers/bottom-tab-pages';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { PullToRefresh } from '@/platform/ui/pull-to-refresh';
import type { UserProfile } from '@/profile/user-profile-slice';
import { NAV_BAR_HEIGHT } from './banner/banner-scroll';
import { withStickyNavKindora } from './banner/with-sticky-nav-kindora';
import { MaintenanceBanner } from './maintenance-banner';
import { HomepageSequence } from './sequence/homepage-sequence';
import { useGrowingPage } from './sequence/use-growing-page';
import { useHomeContent } from './use-home-content';
import { ActionItemsSkeleton } from './widgets/action-items/action-items-panel';

const HomeScrollView = withStickyNavKindora<ScrollViewProps>(
  withScrollableTracker({ flex: 1 })(withTabScrollToTop()(ScrollView)),
);

interface ScrollableContentProps {
  theme: Theme;
  languageCode: QELLanguage;
  userProfile: UserProfile;
}

/** A component of its own, so that an answer of the flag service doesn't re-render the whole page. */
function AnnouncedMaintenance({ theme }: { theme: Theme }) {
  return <MaintenanceBanner theme={theme} configCatKeys={useAppSelector(configCatSelector.getConfigCatKeys)} />;
}

export function ScrollableContent({ theme, languageCode, userProfile }: ScrollableContentProps) {
  const { bottom } = useSafeAreaInsets();
  // Testers can turn off their floating button. This button then opens the developer menu instead.
  const hasDevMenuButton = useAppSelector((state) => getDevMenuStateSelector(state) && showDevMenu());
  const { homepageOrder, key, isRefreshing, handleRefreshing } = useHomeContent();
  const { drawn, handlers } = useGrowingPage(homepageOrder?.length ?? 0);
  const tabBarHeight = BOTTOM_TAB_HEIGHT + bottom;
  return (
    <View style={styles.page}>
      <HomeScrollView
        {...handlers}
        theme={theme}
        statusBarBackground={statusBarBackground}
        refreshControl={
          <PullToRefresh
            refreshing={isRefreshing}
            onRefresh={() => void handleRefreshing(1000)}
            progressViewOffset={NAV_BAR_HEIGHT + 3}
          />
        }
        contentContainerStyle={{ paddingTop: NAV_BAR_HEIGHT, paddingBottom: hasDevMenuButton ? 0 : tabBarHeight }}
      >
        <AnnouncedMaintenance theme={theme} />
        {homepageOrder ? (
          <HomepageSequence
            key={key}
            homepageOrder={homepageOrder}
            drawnSections={drawn}
            languageCode={languageCode}
            userProfile={userProfile}
            theme={theme}
          />
        ) : (
          <ActionItemsSkeleton />
        )}
      </HomeScrollView>
      {hasDevMenuButton && (
        <Button
          title="DEV MENU NAV"
          theme={theme}
          testID="dev-overlay-view"
          onPress={() => rootNavigation().navigate('DevMenuStack', { screen: 'developerMenu' })}
          style={{ marginBottom: tabBarHeight }}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ page: { flex: 1 } });
