import { withPageTracker } from '@/analytics/with-page-tracker';
import { TEMP_SUBSCRIPTION_KEYS } from '@/auth/subscription-keys';
import { withBiometricAuth } from '@/auth/with-biometric-auth';
import { useAppDispatch, useAppSelector } from '@/base/hooks';
import { getTheme } from '@/base/profile-state';
import type { RouteScreenProps } from '@/base/route-params';
import { useTranslation } from '@/i18n/translate';
import { ProfileKeys } from '@/i18n/translation-keys';
import { usePageInstead } from '@/navigation/helpers/use-page-instead';
import { ProfilePage } from '../profile-page';
import {
  isShowAtFinancesPageIncomeCardSelector,
  isShowAtFinancesPageRvzBalancesCardSelector,
  toggleIsShowAtFinancesPageIncomeCard,
  toggleIsShowAtFinancesPageRvzBalancesCard,
} from '../profile-summary-slice';
import AnnualAssessableIncome from './annual-assessable-income';
import RvzDetails from './rvz-details';
import { useLeaveBelowL2 } from './use-leave-below-l2';

/** Loads nothing itself: the profile's summary page passes the amounts. */
function Page({ navigation, route }: RouteScreenProps<'financesPage'>) {
  const dispatch = useAppDispatch();
  const theme = useAppSelector(getTheme);
  const title = useTranslation(ProfileKeys.labelFinances);
  const areBalancesShown = useAppSelector(isShowAtFinancesPageRvzBalancesCardSelector);
  const isIncomeShown = useAppSelector(isShowAtFinancesPageIncomeCardSelector);
  const { rvzBalanceDetails, rvzContributions, assessableIncome } = route.params ?? {};
  usePageInstead(navigation, !Array.isArray(rvzContributions), 'profileSummaryPage');
  useLeaveBelowL2(TEMP_SUBSCRIPTION_KEYS.FINANCES_PAGE);
  return (
    <ProfilePage theme={theme} title={title}>
      <RvzDetails
        theme={theme}
        rvzBalanceDetails={rvzBalanceDetails}
        // A deep link can pass anything.
        rvzContributions={Array.isArray(rvzContributions) ? rvzContributions : []}
        toggleShowStatus={{
          isShow: areBalancesShown,
          onPress: () => dispatch(toggleIsShowAtFinancesPageRvzBalancesCard()),
        }}
      />
      <AnnualAssessableIncome
        theme={theme}
        assessableIncome={assessableIncome}
        toggleShowStatus={{
          isShow: isIncomeShown,
          onPress: () => dispatch(toggleIsShowAtFinancesPageIncomeCard()),
        }}
      />
    </ProfilePage>
  );
}

export const FinancesPage = withPageTracker()(withBiometricAuth(Page));
