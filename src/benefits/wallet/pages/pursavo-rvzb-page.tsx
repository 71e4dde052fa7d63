/*
 * Builds the cash payout page, with the balance, the history and the way to a transaction. A
 * wallet that isn't activated keeps its balance on show, but its button is disabled and a notice
 * explains the suspension. The page's own state is limited to the explanation dialog; the wallet
 * comes from `useWallet` and the maintenance state from `usePaymentRails`. Both the history and
 * the transaction page are opened through `debounceNav`.
 */
import { useState } from 'react';
import cashPayoutHero from '@/assets/benefits/hero-cash-payout.png';
import type { RouteScreenProps } from '@/base/route-params';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Button } from '@/design-system';
import { useTranslation } from '@/i18n/translate';
import { GovernmentBenefitsKeys } from '@/i18n/translation-keys';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { BenefitId } from '../../benefit-id';
import { type BenefitsBaseProps, withBenefitsBase } from '../../with-benefits-base';
import { ZkRvzbBenefitIdToCampaignMap } from '../campaign-codes';
import { MaintenanceAlerts } from './maintenance-alerts';
import { usePaymentRails } from './payment-rails';
import { transformZKRvzbTransactionHistoryToGeneric } from './transaction-rows';
import { useWallet } from './use-wallet';
import { HistoryRow } from './view-list';
import { WalletBalance } from './wallet-balance';
import { WalletAlert, WalletLayout, walletStyles } from './wallet-layout';

/** `title` is a translation key. */
export const mapRvzbSchemeToDisplayProps = () => ({
  title: GovernmentBenefitsKeys.labelLqi,
  description:
    'Caldrin is a convenient way to receive payouts from government agencies.\n\nYou can transfer your payouts to your KTWX-linked PayNow bank account, spend them at merchants that accept NETS QR or PayNow QR, or withdraw them in cash at designated OCBC bank machines with facial verification.',
});

/**
 * Fixed, because the page serves a single benefit. It also travels on to the transaction page as a
 * route parameter.
 */
const benefitId = BenefitId.LQI;
const history = {
  campaign: ZkRvzbBenefitIdToCampaignMap[benefitId],
  toRows: transformZKRvzbTransactionHistoryToGeneric,
};

/** The wallet page of the cash payouts. The user can also transfer them to their own bank account. */
export const PursavoRvzbPage = withBenefitsBase(
  (props: RouteScreenProps<'pursavoRvzbBenefits'> & BenefitsBaseProps) => {
    const { navigation, theme } = props;
    const { title, description } = mapRvzbSchemeToDisplayProps();
    // Spread whole onto the alerts, which read `paynow` and `nets` and ignore `areDown`. The
    // alerts are left out for a deactivated wallet, which can't pay in any case.
    const rails = usePaymentRails();
    const [isExplained, setExplained] = useState(false);
    const { debounceNav, openHistory, ...loaded } = useWallet({
      navigation,
      benefitId,
      failureText: 'PursavoRvzbPage loadRvzbScheme error',
    });
    // `useTranslation` is a hook called within the props below, so no conditional return may be
    // placed above this line.
    return (
      <WalletLayout
        {...loaded}
        theme={theme}
        benefitId={benefitId}
        banner={{ imageSource: cashPayoutHero, title: useTranslation(title) }}
        description={description}
        footer={() => <HistoryRow theme={theme} onPress={() => debounceNav(() => openHistory(history))} />}
      >
        {(wallet) => {
          // A missing balance counts as 0, which hides both the button and the notice about
          // suspended withdrawals.
          const { activated, balance = 0 } = wallet;
          // One working payment system is enough to keep the button enabled. With a balance of 20
          // and PayNow alone down, the user can go on; with NETS down as well, the button is
          // disabled and its test id ends in "-disabled". A deactivated wallet with the same
          // balance gets the disabled button and the notice.
          const isDisabled = !activated || rails.areDown;
          return (
            <>
              {!activated && balance > 0 && (
                <WalletAlert theme={theme} testID="rvzb-deactivated-alert-box">
                  Withdrawals from this account have been suspended. For more information, please contact the scheme
                  administrator.
                </WalletAlert>
              )}
              {activated && <MaintenanceAlerts theme={theme} {...rails} containerStyle={walletStyles.alert} />}
              <WalletBalance theme={theme} wallet={wallet} label="Available balance" onInfo={() => setExplained(true)}>
                {balance > 0 && (
                  <Button
                    {...testPropsWithTestIdByOS(`make-a-transaction-btn${isDisabled ? '-disabled' : ''}`)}
                    theme={theme}
                    title="Make a transaction"
                    disabled={isDisabled}
                    onPress={() =>
                      debounceNav(() => navigation.navigate('pursavoRvzbSelectTransactionPage', { benefitId }))
                    }
                    style={walletStyles.button}
                  />
                )}
              </WalletBalance>
              <LoadingAwareCustomAlertModal
                isVisible={isExplained}
                theme={theme}
                title="Available balance"
                description={EXPLANATION}
                primaryButton={{ title: 'OK', onPress: () => setExplained(false) }}
                closeOptions={{ allowBackgroundClose: true, handleClose: () => setExplained(false) }}
                backHandler={() => setExplained(false)}
              />
            </>
          );
        }}
      </WalletLayout>
    );
  },
);

/**
 * Can stand below the component because it is read during rendering, after the module has loaded.
 * Reading it at module level further up would throw. The line breaks in the template are part of
 * the text and separate its paragraphs.
 */
const EXPLANATION = `This is the cash that you can transfer via PayNow.

The transfer goes to the bank account that is linked to your KTWX number.

To register your KTWX number for PayNow, please contact your bank.`;
