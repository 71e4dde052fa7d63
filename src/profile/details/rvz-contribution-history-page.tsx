import { ProfileNewIndividualContentType } from '@contracts/analytics/vocabulary';
import { StyleSheet, View } from 'react-native';
import type { TrackerConfig } from '@/analytics/with-component-tracker';
import { withPageTracker } from '@/analytics/with-page-tracker';
import { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import type { Theme } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { NoListView } from '@/shared/widgets/no-list-view';
import type { RvzContributions } from '../profile-details';
import { ProfilePage } from '../profile-page';
import {
  isShowAtFinancesPageRvzContributionHistorySelector,
  toggleIsShowAtFinancesPageRvzContributionHistory,
} from '../profile-summary-slice';
import { MaskableCard } from './maskable-card';
import { RvzContribution } from './rvz-contribution';
import { useLeaveBelowL2 } from './use-leave-below-l2';

declare module '@/base/route-params' {
  interface RouteParams {
    rvzContributionHistoryPage: { rvzContributions: RvzContributions };
  }
}

const { RVZ_CONTRIBUTION_HISTORY } = ProfileNewIndividualContentType;

const trackerConfig: TrackerConfig = {
  isTracking: true,
  analyticsParams: { itemId: RVZ_CONTRIBUTION_HISTORY, contentType: RVZ_CONTRIBUTION_HISTORY },
};

function HistoryCard({ theme, rvzContributions }: { theme: Theme; rvzContributions: RvzContributions }) {
  const dispatch = useAppDispatch();
  const isShow = useAppSelector(isShowAtFinancesPageRvzContributionHistorySelector);
  return (
    <MaskableCard
      theme={theme}
      titleKey={ProfileKeys.labelRvzContributionHistoryMonths}
      toggleShowStatus={{ isShow, onPress: () => dispatch(toggleIsShowAtFinancesPageRvzContributionHistory()) }}
      calledIn="RVZ_CONTRIBUTION_HISTORY"
      testID="contribution-history-card"
      trackerConfig={trackerConfig}
      items={rvzContributions.map((contribution, index) => (
        <View key={index} style={styles.row}>
          <RvzContribution theme={theme} rvzContributions={contribution} toMaskAmount={!isShow} index={index} />
        </View>
      ))}
    />
  );
}

function Page({ navigation, route }: RouteScreenProps<'rvzContributionHistoryPage'>) {
  const theme = useAppSelector(getTheme);
  const title = useTranslation(ProfileKeys.titleRvzContributionHistory);
  const noneFound = useTranslation(ProfileKeys.labelNoContributionFound);
  const noneLately = useTranslation(ProfileKeys.descNoRvzContributions);
  const given = route.params?.rvzContributions;
  // A deep link can pass anything.
  const rvzContributions: RvzContributions = Array.isArray(given) ? given : [];
  usePageInstead(navigation, !Array.isArray(given), 'profileSummaryPage');
  useLeaveBelowL2(TEMP_SUBSCRIPTION_KEYS.RVZ_CONTRIBUTION_HISTORY_PAGE);
  return (
    <ProfilePage theme={theme} title={title}>
      {rvzContributions.length > 0 ? (
        <HistoryCard theme={theme} rvzContributions={rvzContributions} />
      ) : (
        <NoListView theme={theme} headerText={noneFound} bodyText={noneLately} testID="contribution-history" />
      )}
    </ProfilePage>
  );
}

export const RvzContributionHistoryPage = withPageTracker()(withBiometricAuth(Page));

const styles = StyleSheet.create({ row: { paddingVertical: 20 } });
