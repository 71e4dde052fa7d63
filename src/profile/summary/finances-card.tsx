import { StyleSheet, View } from 'react-native';
import { BaseCard } from '@/analytics/base-card';
import type { TrackableProps } from '@/analytics/with-component-tracker';
import type { ParamsOf } from '@/base/route-params';
import { Text, Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import type { ToggleShowStatus } from '../contents-row';
import { filterRvzBalances } from '../display-helpers';
import DonutChartWithData from '../donut-chart-with-data';
import { useCardTitle } from '../labels';
import type { AssessableIncome } from '../person-data/recordia-person';
import type { RvzBalanceDetails, RvzContributions } from '../profile-details';
import { ShowOrHideButton } from '../show-or-hide-button';

export interface FinancesCardProps extends TrackableProps {
  theme?: Theme;
  rvzBalanceDetails: RvzBalanceDetails | null;
  rvzContributions: RvzContributions;
  assessableIncome: AssessableIncome | null;
  toggleShowStatus: ToggleShowStatus;
  onHeaderClick: (route: 'financesPage', params: ParamsOf<'financesPage'>) => void;
}

type ContentProps = Pick<FinancesCardProps, 'theme' | 'toggleShowStatus'> & { rvzBalanceDetails: RvzBalanceDetails };

function Balances({ theme, rvzBalanceDetails, toggleShowStatus }: ContentProps) {
  const subheading = useTranslation(ProfileKeys.labelRvzBalances);
  const { TextColors, TextStyles } = ThemeSelector.getThemeStyle(theme);
  return (
    <View style={styles.item}>
      <Text.H5 theme={theme} style={{ color: TextColors.Secondary }}>
        {subheading}
      </Text.H5>
      <View style={styles.chart}>
        <DonutChartWithData
          theme={theme}
          rvzBalanceDetails={rvzBalanceDetails}
          maskValue={!toggleShowStatus.isShow}
          innerRadius={1}
          outerRadius={2}
          donutStyle={styles.donut}
          textStyle={TextStyles.h2}
        />
        <ShowOrHideButton
          theme={theme}
          isShow={toggleShowStatus.isShow}
          onClick={toggleShowStatus.onPress}
          calledIn="RVZ_BALANCES_PROFILE_SUMMARY"
        />
      </View>
      <View style={styles.legend}>
        {rvzBalanceDetails.rvzBalances.map(({ color, title }) => (
          <View key={color} style={[styles.entry, theme === Theme.THEME_2 && styles.seniorEntry]}>
            <View style={[styles.dot, { backgroundColor: color }]} />
            <Text.XSmall theme={theme} style={styles.entryText}>
              {title}
            </Text.XSmall>
          </View>
        ))}
      </View>
    </View>
  );
}

export function FinancesCard(props: FinancesCardProps) {
  const { theme, rvzBalanceDetails, rvzContributions, assessableIncome, toggleShowStatus, onHeaderClick } = props;
  const title = useCardTitle(ProfileKeys.labelFinances);
  const noInformation = useTranslation(ProfileKeys.descriptionNoInfo);
  const card = { theme, testID: 'finances-card', trackerConfig: props.trackerConfig };
  if (!rvzBalanceDetails || filterRvzBalances(rvzBalanceDetails.rvzBalances).length === 0) {
    return <BaseCard {...card} isDisabled headerProps={{ ...title, description: noInformation }} />;
  }
  const onClick = () => onHeaderClick('financesPage', { rvzBalanceDetails, rvzContributions, assessableIncome });
  return (
    <BaseCard
      {...card}
      headerProps={{ ...title, onClick }}
      items={[
        <Balances
          key="balances"
          theme={theme}
          rvzBalanceDetails={rvzBalanceDetails}
          toggleShowStatus={toggleShowStatus}
        />,
      ]}
    />
  );
}

const styles = StyleSheet.create({
  item: { paddingVertical: 20, gap: 12 },
  chart: { flexDirection: 'row', alignItems: 'center' },
  donut: { width: 50, height: 50 },
  legend: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 4 },
  /** Two columns. A long label takes the whole line. */
  entry: { flexDirection: 'row', alignItems: 'center', minWidth: '50%', maxWidth: '100%' },
  seniorEntry: { paddingRight: 8 },
  entryText: { flexShrink: 1 },
  dot: { width: 8, height: 8, borderRadius: 4, marginRight: 4 },
});
