import { createSelector } from '@reduxjs/toolkit';
import { StyleSheet, View } from 'react-native';
import { withComponentTracker } from '@/analytics/with-component-tracker';
import { useAppDispatch, useAppSelector, useFlag } from '@/base/hooks';
import { Logger } from '@/base/logger';
import { getTheme } from '@/base/profile-state';
import type { AppState } from '@/base/store';
import { reasonOf } from '@/base/unknown-values';
import { Text, ViewStyles } from '@/design-system';
import { StretchedSkeleton } from '@/explore/sections/content-loaders';
import { navigateToWebView } from '@/navigation/helpers/navigate-to-web-view';
import { STATEMENT_OF_BENEFITS_URL } from '@/profile/web-addresses';
import { useIsFailureForced } from '@/shared/widgets/try-again-component';
import { reloadStatementOfBenefits } from '../../home-loading';
import { StatementOfBenefitsCard } from './statement-of-benefits-card';

export const statementOfBenefitsSelectors = createSelector(
  [(state: AppState) => state.benefits?.statementOfBenefits],
  (statementOfBenefits) => ({ statementOfBenefits }),
);

/** False if a flag turns statements off, or if there is none yet, as at the beginning of a year. */
export function useHasStatement(): boolean {
  const isOffered = useFlag('STATEMENT_OF_BENEFITS_TOGGLE');
  const { statementOfBenefits } = useAppSelector(statementOfBenefitsSelectors);
  const isNone =
    statementOfBenefits?.isLoaded && !statementOfBenefits.error && statementOfBenefits.amount === undefined;
  return isOffered && !isNone;
}

const blocks = [
  { x: 20, y: 24, width: 180, height: 28 },
  { x: 20, y: 64, width: 340, height: 40 },
  { x: 20, y: 124, width: 360, height: 148 },
];

async function openStatement() {
  try {
    await navigateToWebView('Statement of benefits', STATEMENT_OF_BENEFITS_URL);
  } catch (error) {
    Logger.warn(`The statement of benefits was not opened: ${reasonOf(error)}`);
  }
}

/** Shows the total of the benefits that the user has received this year. */
export const StatementOfBenefitsPanel = withComponentTracker()(function StatementOfBenefitsPanel() {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const { statementOfBenefits } = useAppSelector(statementOfBenefitsSelectors);
  const isFailureForced = useIsFailureForced();
  if (!statementOfBenefits?.isLoaded) {
    return <StretchedSkeleton height={292} blocks={blocks} testID="statement-of-benefits-content-loader" />;
  }
  const { amount, year, error } = statementOfBenefits;
  return (
    <View style={styles.panel}>
      <Text.H3 theme={theme} weight="bold" accessibilityRole="header">
        Your benefits
      </Text.H3>
      <Text.Body theme={theme} style={styles.subtitle}>
        View all of your entitlements from the government or use your available credits
      </Text.Body>
      <StatementOfBenefitsCard
        amount={amount}
        year={year}
        error={error || isFailureForced}
        onCardPress={openStatement}
        onRefreshPress={() => dispatch(reloadStatementOfBenefits())}
      />
    </View>
  );
});

const styles = StyleSheet.create({
  panel: { paddingHorizontal: ViewStyles.Page.paddingHorizontal, paddingTop: 24, paddingBottom: 20 },
  subtitle: { marginTop: 4, marginBottom: 16 },
});
