import { DateUtils } from '@contracts/core';
import { StyleSheet, View } from 'react-native';
import { getFormattedString } from '@/base/dates/date-helpers';
import { formatCurrency } from '@/base/format-currency';
import { Text, type Theme, ThemeSelector } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { dayParameters } from '../display-helpers';
import type { RvzContributions } from '../profile-details';

export const MASKED_AMOUNT = `$ ${'•'.repeat(9)}`;

interface RvzContributionProps {
  theme?: Theme;
  /** A single contribution, despite the plural. */
  rvzContributions: RvzContributions[number];
  toMaskAmount: boolean;
  index: number;
  testID?: string;
  /** Whether the employer's name is semi-bold. */
  isSemibold?: boolean;
}

/** Reads a month like "2024-05" as a local date. West of Greenwich, a UTC date would be in the previous month. */
function monthParameters(month: string) {
  const firstDay = DateUtils.isoToLocalDate(`${month}-01`);
  const format = (pattern: string) => getFormattedString(firstDay, pattern);
  return { 'MMM YYYY': format('MMM yyyy'), YYYY: format('yyyy'), MM: format('MM') };
}

/** A contribution by an employer to the retirement fund, for one month. */
export function RvzContribution(props: RvzContributionProps) {
  const { theme, toMaskAmount, index, testID = 'rvz-contribution', isSemibold = false } = props;
  const { month, date, employer, amount } = props.rvzContributions;
  const paidFor = useTranslation(ProfileKeys.labelFinancesForMonth, monthParameters(month));
  const creditedOn = useTranslation(ProfileKeys.labelFinancesCreditedOn, dayParameters(date));
  const { TextStyles, TextColors } = ThemeSelector.getThemeStyle(theme);
  const small = [TextStyles.formLabel, { color: TextColors.Secondary }];
  return (
    <View testID={`${testID}-${index}`}>
      <Text.H5 theme={theme} style={small}>
        {paidFor}
      </Text.H5>
      <View style={styles.line}>
        <Text.H4 theme={theme} weight={isSemibold ? undefined : 'regular'} style={styles.employer}>
          {employer}
        </Text.H4>
        <Text.H4 theme={theme} style={styles.amount}>
          {toMaskAmount ? MASKED_AMOUNT : formatCurrency(amount) || '$ '}
        </Text.H4>
      </View>
      <Text.H5 theme={theme} style={small}>
        {creditedOn}
      </Text.H5>
    </View>
  );
}

const styles = StyleSheet.create({
  line: { flexDirection: 'row' },
  employer: { flex: 2 },
  amount: { flex: 1, marginLeft: 12, textAlign: 'right' },
});
