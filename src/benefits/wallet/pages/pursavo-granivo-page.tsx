/*
 * Builds the food credits page on the shared wallet layout. `useWallet` supplies the loaded
 * values, and the layout hands the wallet to a render function, which shows the balance or, if the
 * wallet isn't activated, a notice with a contact address. Paying takes two steps: the scan button
 * opens the declaration, and agreeing to it opens the scanner. The history row is passed as the
 * footer in both cases.
 */
import { useState } from 'react';
import foodCreditsHero from '@/assets/benefits/hero-food-credits.png';
import { navigateToRoute } from '@/base/root-routes';
import type { RouteScreenProps } from '@/base/route-params';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { PaymentSystem, usePaymentMaintenance } from '@/benefits/wallet/payment-maintenance';
import { Text } from '@/design-system';
import { openEmail } from '@/shared/device/links';
import { LoadingAwareCustomAlertModal } from '@/shared/widgets/loading-aware-custom-alert-modal';
import { BenefitId } from '../../benefit-id';
import { type BenefitsBaseProps, withBenefitsBase } from '../../with-benefits-base';
import { ZkGranivoBenefitIdToCampaignMap } from '../campaign-codes';
import { MaintenanceAlerts } from './maintenance-alerts';
import { FOOD_COMMUNITY } from './scheme-contacts';
import { transformZKGranivoTransactionHistoryToGeneric } from './transaction-rows';
import { useWallet } from './use-wallet';
import { HistoryRow } from './view-list';
import { ScanButton, WalletBalance } from './wallet-balance';
import { WalletAlert, WalletLayout, walletStyles } from './wallet-layout';

/**
 * Uses no hooks, so it can also be called outside a component. The line break in the title splits
 * the name in the banner.
 */
export const mapGranivoSchemeToDisplayProps = () => ({
  title: 'Granivo \nCredits',
  description: `These credits are provided by the ${FOOD_COMMUNITY.name} to help you with your monthly food and grocery needs.\n\nUse them at merchants that accept NETS QR payment.`,
});

/**
 * The page serves a single benefit, so the id is fixed here and the route parameters aren't
 * consulted.
 */
const benefitId = BenefitId.GRANIVO;
/**
 * Built once when the module loads, since nothing in it depends on the wallet or the user.
 */
const history = {
  campaign: ZkGranivoBenefitIdToCampaignMap[benefitId],
  toRows: transformZKGranivoTransactionHistoryToGeneric,
  showInfo: true,
};

/** The wallet page of the food credits. Before each scan, the user must promise not to buy alcohol or cigarettes. */
export const PursavoGranivoPage = withBenefitsBase(
  (props: RouteScreenProps<'pursavoGranivoBenefits'> & BenefitsBaseProps) => {
    const { navigation, theme } = props;
    const { title, description } = mapGranivoSchemeToDisplayProps();
    // This wallet pays by NETS alone, so no PayNow state is passed to the alerts. The notice code
    // labels every system other than PayNow as "NETS", which is why this one reads correctly there
    // too. During maintenance the scan button stays visible but is disabled.
    const nets = usePaymentMaintenance(PaymentSystem.DBS_NETS);
    // One value serves both dialogs, so they can't be open at the same time. Undefined means that
    // neither is.
    const [dialog, setDialog] = useState<'tooltip' | 'declaration'>();
    // What remains in `loaded` is spread onto the layout before the page's own props, so `theme`,
    // `benefitId` and the others written there win over a loaded value of the same name.
    const { debounceNav, openHistory, ...loaded } = useWallet({
      navigation,
      benefitId,
      failureText: 'PursavoGranivoPage loadGranivoScheme error',
    });
    const close = () => setDialog(undefined);
    // Runs when the user agrees to the declaration. The dialog is closed before leaving, since it
    // would still be open on return if this page stays mounted beneath the scanner.
    const scan = () => {
      close();
      navigateToRoute('pursavoQrCodeScannerPage', { benefitId });
    };
    // A missing balance counts as 0 and hides the scan button, so a wallet with 0 credits shows
    // its balance but offers no way to the declaration.
    return (
      <WalletLayout
        {...loaded}
        theme={theme}
        benefitId={benefitId}
        banner={{ imageSource: foodCreditsHero, title }}
        description={description}
        footer={() => <HistoryRow theme={theme} onPress={() => openHistory(history, debounceNav)} />}
      >
        {(wallet) =>
          wallet.activated ? (
            <>
              <MaintenanceAlerts theme={theme} nets={nets} containerStyle={walletStyles.alert} />
              <WalletBalance
                theme={theme}
                wallet={wallet}
                label="Available balance"
                onInfo={() => setDialog('tooltip')}
                testIDs={{ label: 'granivo-detail', expiry: 'granivo-detail-expires' }}
              >
                {(wallet.balance ?? 0) > 0 && (
                  <ScanButton
                    theme={theme}
                    title="Scan NETS QR to pay"
                    disabled={Boolean(nets.isUnderMaintenance)}
                    testID="granivo-scan-qrcode"
                    onPress={() => setDialog('declaration')}
                  />
                )}
              </WalletBalance>
              <LoadingAwareCustomAlertModal
                isVisible={dialog === 'tooltip'}
                theme={theme}
                title="Credits will expire on the last day of the month. Any remaining balance will be forfeited."
                primaryButton={{ title: 'OK', onPress: close }}
                closeOptions={{ allowBackgroundClose: true, handleClose: close }}
                backHandler={close}
              />
              <LoadingAwareCustomAlertModal
                isVisible={dialog === 'declaration'}
                theme={theme}
                title="I will not use Granivo Credits to buy alcohol or cigarettes."
                description="I understand that these credits are meant to help with food and groceries, and will be discontinued if I use them for any other purpose."
                isButtonsInOneRow
                primaryButton={{ title: 'Agree', onPress: scan }}
                secondaryButton={{ title: 'Disagree', design: 'light', onPress: close }}
                backHandler={close}
              />
            </>
          ) : (
            <WalletAlert theme={theme} testID="granivo-deactivated-alert-box">
              Your credits are suspended and cannot be used. Please contact {FOOD_COMMUNITY.name}{' '}
              <Text.Hyperlink
                {...testPropsWithTestIdByOS('email-link')}
                theme={theme}
                onPress={() => void openEmail(FOOD_COMMUNITY.email)}
              >
                {FOOD_COMMUNITY.email}
              </Text.Hyperlink>{' '}
              for more details.
            </WalletAlert>
          )
        }
      </WalletLayout>
    );
  },
);
