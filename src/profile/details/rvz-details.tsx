import { ProfileNewContentType, ProfileNewIndividualContentType } from '@contracts/analytics/vocabulary';
import { StyleSheet, View } from 'react-native';
import { type TrackerConfig, withComponentTracker } from '@/analytics/with-component-tracker';
import { formatCurrency } from '@/base/format-currency';
import { navigateToRoute } from '@/base/root-routes';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import type { ToggleShowStatus } from '../contents-row';
import { filterRvzBalances } from '../display-helpers';
import DonutChartWithData from '../donut-chart-with-data';
import { useCardTitle } from '../labels';
import type { RvzBalanceDetails, RvzContributions } from '../profile-details';
import { RVZ_MEMBER_PORTAL_URL } from '../web-addresses';
import { HyperLinkInFinancesPage } from './hyper-link-in-finances-page';
import { MaskableCard } from './maskable-card';
import { MASKED_AMOUNT, RvzContribution } from './rvz-contribution';

interface RvzDetailsProps {
  theme?: Theme;
  rvzBalanceDetails?: RvzBalanceDetails | null;
  rvzContributions: RvzContributions;
  toggleShowStatus: ToggleShowStatus;
}

const trackerConfig: TrackerConfig = {
  isTracking: true,
  analyticsParams: {
    itemId: ProfileNewIndividualContentType.RVZ_DETAILS,
    contentType: ProfileNewContentType.FINANCES_SECTION,
  },
};

interface RvzBalanceWithDetailsProps {
  theme?: Theme;
  circleColor: string;
  title: string;
  amount: number;
  /** Masks the amount when true, despite the name. */
  showAmount: boolean;
}

function RvzBalanceWithDetails({ theme, circleColor, title, amount, showAmount }: RvzBalanceWithDetailsProps) {
  return (
    <View style={styles.balance}>
      <View style={[styles.circle, { backgroundColor: circleColor }]} />
      <Text.H4 theme={theme} style={styles.balanceTitle}>
        {title}
      </Text.H4>
      <Text.H4 theme={theme} numberOfLines={1} style={styles.amount}>
        {showAmount ? MASKED_AMOUNT : formatCurrency(amount)}
      </Text.H4>
    </View>
  );
}

interface LatestContributionProps {
  theme?: Theme;
  rvzContribution: RvzContributions[number];
  maskAmount: boolean;
  testID?: string;
}

function LatestContribution({ theme, rvzContribution, maskAmount, testID }: LatestContributionProps) {
  const label = useTranslation(ProfileKeys.labelLatestContribution);
  const { Border } = ThemeSelector.getThemeStyle(theme).ViewColors.Page.Secondary;
  return (
    <View testID={testID} style={styles.latest}>
      <Text.Body theme={theme}>{label}</Text.Body>
      <View style={[styles.box, { borderColor: Border }]}>
        <RvzContribution
          theme={theme}
          rvzContributions={rvzContribution}
          toMaskAmount={maskAmount}
          index={0}
          isSemibold
        />
      </View>
    </View>
  );
}

const openMemberPortal = () =>
  void navigateToWebView(undefined, RVZ_MEMBER_PORTAL_URL, {
    screenName: 'external@.<view_rvz_balances_login_page>',
    displaySubtitle: true,
  });

/** Shows the balances of the retirement fund, with links to related pages. Renders nothing if there is no balance. */
const RvzDetails = withComponentTracker()(function RvzDetails(props: RvzDetailsProps) {
  const { theme, rvzBalanceDetails, rvzContributions, toggleShowStatus } = props;
  const history = useCardTitle(ProfileKeys.labelViewContributionHistory);
  const portal = useCardTitle(ProfileKeys.labelLoginToRvzAccount);
  if (!rvzBalanceDetails || filterRvzBalances(rvzBalanceDetails.rvzBalances).length === 0) return null;

  const isMasked = !toggleShowStatus.isShow;
  const [latest] = rvzContributions;
  return (
    <MaskableCard
      theme={theme}
      titleKey={ProfileKeys.labelRvzBalances}
      toggleShowStatus={toggleShowStatus}
      calledIn="RVZ_BALANCES"
      testID="rvz-balances-card"
      trackerConfig={trackerConfig}
      items={[
        <View key="chart" style={styles.item}>
          <DonutChartWithData
            theme={theme}
            rvzBalanceDetails={rvzBalanceDetails}
            maskValue={isMasked}
            innerRadius={4}
            outerRadius={7}
            styles={styles.chart}
            donutStyle={styles.donut}
          />
        </View>,
        ...rvzBalanceDetails.rvzBalances.map(({ color, title: account, amount }) => (
          <RvzBalanceWithDetails
            key={color}
            theme={theme}
            circleColor={color}
            title={account}
            amount={amount}
            showAmount={isMasked}
          />
        )),
        latest && (
          <LatestContribution
            key="latest"
            theme={theme}
            rvzContribution={latest}
            maskAmount={isMasked}
            testID="latest-contribution"
          />
        ),
        <HyperLinkInFinancesPage
          key="history"
          theme={theme}
          {...history}
          onPress={() => navigateToRoute('rvzContributionHistoryPage', { rvzContributions })}
        />,
        <HyperLinkInFinancesPage key="portal" theme={theme} {...portal} loginRequired onPress={openMemberPortal} />,
      ]}
    />
  );
});
export default RvzDetails;

const CHART_SIZE = 75;

const styles = StyleSheet.create({
  item: { paddingVertical: 20 },
  chart: { height: CHART_SIZE },
  donut: { width: CHART_SIZE },
  balance: { flexDirection: 'row', alignItems: 'center', paddingVertical: 20 },
  circle: { width: 16, height: 16, borderRadius: 8, marginRight: 8 },
  balanceTitle: { flex: 1, marginRight: 10 },
  amount: { maxWidth: '70%', textAlign: 'right' },
  latest: { gap: 12, paddingVertical: 20 },
  box: { padding: 16, borderWidth: 1, borderRadius: 4 },
});
