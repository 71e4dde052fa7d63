import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import { useAppSelector, useFlag } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import { navigateToRoute } from '@/base/root-routes';
import { FeatureStatus, featureDecisions } from '@/config/feature-config';
import { Text, ThemeSelector, ViewStyles } from '@/design-system';
import { inEnglish, useTranslation } from '@/i18n/translate';
import { ServicesKeys } from '@/i18n/translation-keys';
import { withTabScrollToTop } from '@/navigation/helpers/bottom-tab-pages';
import { BOTTOM_TAB_HEIGHT } from '@/navigation/helpers/sizes';
import { withStickyNav } from '@/navigation/helpers/sticky-nav';
import { os } from '@/platform/device';
import { PullToRefresh } from '@/platform/ui/pull-to-refresh';
import { LoginRequiredText } from '@/shared/widgets/login-required-text';
import { TryAgainComponent } from '@/shared/widgets/try-again-component';
import { FeedbackAlertBox } from './feedback-alert-box';
import { DigitalServiceIconBtnList } from './service-icons';
import { useServiceCatalog } from './use-service-catalog';

const StickyScrollView = withStickyNav(withTabScrollToTop()(ScrollView));

const searchButton = {
  name: 'search',
  marginLeft: os === 'ios' ? -16 : -20,
  action: () => navigateToRoute('digitalServiceSearchPage'),
} as const;

/**
 * Shows all groups of services. While a flag turns the landing page off, this is the first page of the services tab.
 */
export function ServiceCatalog({ isAboveTabs = false }: { isAboveTabs?: boolean }) {
  const theme = useAppSelector(getTheme);
  const { bottom } = useSafeAreaInsets();
  const { eserviceGroups, hasLoaded, hasFailed, isRefreshing, refresh } = useServiceCatalog();
  const description = useTranslation(ServicesKeys.description);
  const hasLandingPage = useFlag('ENABLE_DIGITAL_SERVICES_V2');
  const isSearchEnabled = useFlag('ESERVICE_SEARCH_TOGGLE');
  const isFeedbackWanted = useAppSelector(() => featureDecisions().ESERVICE_FEEDBACK_ALERT() === FeatureStatus.SHOW);
  const { Background } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Primary;
  return (
    <StickyScrollView
      theme={theme}
      showBackButton={isAboveTabs || hasLandingPage}
      customLeftButtonProp={isSearchEnabled && !hasLandingPage ? searchButton : undefined}
      hideYOffset={10}
      refreshControl={
        <PullToRefresh refreshing={isRefreshing} onRefresh={() => void refresh()} progressViewOffset={50} />
      }
      style={{ backgroundColor: Background }}
      contentContainerStyle={[styles.content, { paddingBottom: 40 + BOTTOM_TAB_HEIGHT + bottom }]}
    >
      <Text.H1 theme={theme} accessibilityRole="header">
        {inEnglish(ServicesKeys.title)}
      </Text.H1>
      <Text.H3 theme={theme} weight="light" style={styles.description}>
        {hasLandingPage ? 'View all services, and get quick access to the ones you need.' : description}
      </Text.H3>
      {!hasLandingPage && <LoginRequiredText theme={theme} loginIcon={styles.lock} loginTitle={styles.loginNotice} />}
      {hasFailed ? (
        <TryAgainComponent onRefresh={refresh} containerStyle={styles.failure} />
      ) : (
        <View style={styles.grid}>
          <DigitalServiceIconBtnList
            hasLoaded={hasLoaded}
            eserviceGroups={eserviceGroups}
            style={styles.cell}
            theme={theme}
          />
        </View>
      )}
      {isFeedbackWanted && !hasLandingPage && <FeedbackAlertBox theme={theme} />}
    </StickyScrollView>
  );
}

/** The catalogue as a page above the tabs. */
export const ServiceCatalogPage = () => <ServiceCatalog isAboveTabs />;

const styles = StyleSheet.create({
  content: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 58 },
  description: { marginTop: 8 },
  loginNotice: { marginTop: 16 },
  lock: { width: 16, height: 16 },
  // Wider than the rest of the page, so that long words fit into a third of the width.
  grid: { flexDirection: 'row', flexWrap: 'wrap', marginTop: 24, marginHorizontal: -16 },
  failure: { marginTop: 24 },
  cell: { width: '33%', alignItems: 'center', marginBottom: 16 },
});
