import { CurrencyUtils } from '@contracts/core/currency-utils';
import { type StyleProp, StyleSheet, type TextStyle, View, type ViewStyle } from 'react-native';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { dayParameters, filterRvzBalances } from './display-helpers';
import { DonutChart } from './donut-chart';
import type { RvzBalanceDetails } from './profile-details';

interface DonutChartWithDataProps {
  rvzBalanceDetails: RvzBalanceDetails;
  maskValue?: boolean;
  theme?: Theme;
  innerRadius?: number;
  outerRadius?: number;
  /** Styles the box around the chart. */
  styles?: StyleProp<ViewStyle>;
  donutStyle?: StyleProp<ViewStyle>;
  /** Styles the total. */
  textStyle?: StyleProp<TextStyle>;
  testID?: string;
}

const MASK = '•'.repeat(10);

function totalOf({ rvzBalances }: RvzBalanceDetails): string {
  const sum = filterRvzBalances(rvzBalances).reduce((total, amount) => total + Number(amount), 0);
  // Rounds to cents, because sums of floating-point numbers are inexact.
  return CurrencyUtils.convertNumberToCurrencyFormat(Math.round(sum * 100) / 100, { currencySymbolFormat: '' });
}

/** Shows the balances of the retirement fund as a donut chart, with their total and date. */
export default function DonutChartWithData(props: DonutChartWithDataProps) {
  const {
    rvzBalanceDetails,
    maskValue = false,
    theme,
    innerRadius,
    outerRadius,
    donutStyle,
    textStyle,
    testID,
  } = props;
  const { rvzBalances, lastUpdated } = rvzBalanceDetails;
  const date = useTranslation(ProfileKeys.labelLastRetrievedDate, dayParameters(lastUpdated));
  const { Background: neutral } = ThemeSelector.getThemeStyle(theme).ComponentColors.Slider.Track.Primary;
  return (
    <View style={styles.row} testID={testID}>
      <View style={[styles.chart, props.styles]}>
        <DonutChart
          style={donutStyle}
          innerRadius={innerRadius}
          outerRadius={outerRadius}
          data={rvzBalances.map(({ amount }) => amount)}
          colorScale={maskValue ? [neutral] : rvzBalances.map(({ color }) => color)}
        />
      </View>
      <View style={styles.texts}>
        <Text.H1 theme={theme} numberOfLines={1} ellipsizeMode="tail" style={textStyle}>
          {`$ ${maskValue ? MASK : totalOf(rvzBalanceDetails)}`}
        </Text.H1>
        <Text.XSmall theme={theme}>{date}</Text.XSmall>
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flex: 1, flexDirection: 'row' },
  chart: { alignItems: 'center', justifyContent: 'center', marginRight: 16 },
  texts: { flex: 1, justifyContent: 'center', paddingRight: 8 },
});
