/*
 * Shows the balance of the credits and up to three ways to use it: scanning a code, transferring
 * credits, and moving a small balance to a bank account. The balance, the flags and the benefit
 * decide what is offered, while maintenance disables the scan button or the small transfer without
 * hiding them. A credit transfer first looks for an open one and then either continues it or
 * starts with the amount.
 */
import { CommonAnalyticsEvent, GeneralContentType } from '@contracts/analytics/vocabulary';
import { AsyncAuth } from '@/auth/async-auth';
import { AnalyticsLogger } from '@/base/analytics/analytics-logger';
import { attempt } from '@/base/attempt';
import { useFlag } from '@/base/hooks';
import { rememberPage } from '@/base/page-in-view';
import { navigateToRoute } from '@/base/root-routes';
import { testPropsWithTestIdByOS } from '@/base/test-props';
import { Button, Text, type Theme, ThemeSelector } from '@/design-system';
import { RetryCondition } from '@/shared/requests/async-action';
import { BenefitsApiClient } from '../../benefits-client';
import { isTransferableBenefit } from '../../wallets';
import { qjBenefitPayNowText } from '../wallet-texts';
import type { PaymentRails } from './payment-rails';
import type { QjDisplayProps } from './qj-display-props';
import type { Wallet } from './use-wallet';
import { ScanButton, WalletBalance } from './wallet-balance';
import { WalletAlert, walletStyles } from './wallet-layout';

/** Loads the user's open credit transfer, if there is one. */
const lookUpTransfer = (campaign: string) =>
  AsyncAuth.create((token) => BenefitsApiClient.getZkCreditTransferByUserId(token, { campaign }))
    .options({ showLoadingModal: true, retry: RetryCondition.NONE })
    .useCommonErrorHandler()
    .execute();

interface QjBalanceProps {
  theme: Theme;
  benefitId: string;
  display: QjDisplayProps;
  wallet: Wallet;
  rails: PaymentRails;
}

/** The balance of national-service credits, with buttons to pay or transfer. */
export function QjBalance({ theme, benefitId, display, wallet, rails }: QjBalanceProps) {
  const smallAmount = useFlag('QJ_KTWX_SELF_TRANSFER_AMOUNT');
  const hasTransfers = useFlag('QJ_55_CREDIT_TRANSFER');
  const { balance = 0, agencyWithCampaign: campaign } = wallet;
  // The limit itself still counts as small. With a flag of 5, balances of 0.01 and 5 qualify, but
  // 0 and 5.01 don't. A flag of 0 turns the notice off.
  const isSmall = balance > 0 && balance <= smallAmount;
  const isTransferable = isTransferableBenefit(benefitId) && hasTransfers;

  // The campaign is a parameter because it can be undefined on the wallet. The button is rendered
  // only when there is one.
  async function transferCredits(from: string) {
    // Logged ahead of the lookup, so a press counts even if the lookup fails.
    AnalyticsLogger.logEvent(CommonAnalyticsEvent.SELECT_CONTENT, {
      content_type: GeneralContentType.BENEFITS,
      item_id: 'credit_transfer_button',
    });
    // Has to come before the wait. Taken afterwards, it would refer to whatever page is open by
    // then, and the check below couldn't tell that the user has moved on.
    const isWanted = rememberPage();
    const creditTransfer = await lookUpTransfer(from);
    if (!isWanted()) return;
    if (creditTransfer) navigateToRoute('pursavoCreditTransferPage', { benefitId, creditTransfer });
    else navigateToRoute('pursavoCreditTransferAmountPage', { benefitId });
  }
  return (
    <WalletBalance
      theme={theme}
      wallet={wallet}
      label={display.labelBalance ?? 'Available credits'}
      expiryText={display.expiryText}
      lastUpdatedText={display.lastUpdatedText}
      testIDs={{ block: 'qj-detail-v2', expiry: 'qj-detail-expires-v2' }}
    >
      {isSmall && (
        <TransferNotice theme={theme} benefitId={benefitId} isDown={Boolean(rails.paynow.isUnderMaintenance)} />
      )}
      {balance > 0 && (
        <ScanButton
          theme={theme}
          title={display.scanBtnText ?? 'Scan QR code to pay'}
          disabled={rails.areDown}
          testID="qj-scan-qrcode"
          onPress={() => navigateToRoute('pursavoQrCodeScannerPage', { benefitId })}
        />
      )}
      {balance > 0 && isTransferable && campaign && (
        <Button
          {...testPropsWithTestIdByOS('credit-transfer-button')}
          theme={theme}
          design="secondary"
          title="Transfer credits"
          onPress={() => attempt('Looking up a credit transfer', () => transferCredits(campaign))}
          style={walletStyles.button}
        />
      )}
    </WalletBalance>
  );
}

interface TransferNoticeProps {
  theme: Theme;
  benefitId: string;
  /**
   * Concerns PayNow alone, as passed by `QjBalance`. Maintenance of NETS leaves the link usable.
   */
  isDown: boolean;
}

/** Offers to transfer a small balance to the user's own bank account. */
function TransferNotice({ theme, benefitId, isDown }: TransferNoticeProps) {
  // While PayNow is down, the link gets this colour and no press handler, so the text stays
  // readable but a tap does nothing.
  const { Disabled: color } = ThemeSelector.getThemeStyle(theme).TextColors;
  // `onCancelPage` carries the route name of the page that shows this notice.
  const transfer = () =>
    navigateToRoute('pursavoTransferConfirmationPage', { benefitId, onCancelPage: 'pursavoQjBenefits' });
  return (
    <WalletAlert theme={theme} testID="payment-alert-box">
      {`${qjBenefitPayNowText}\n`}
      <Text.Hyperlink theme={theme} {...(isDown ? { style: { color } } : { onPress: transfer })}>
        Transfer balance
      </Text.Hyperlink>
    </WalletAlert>
  );
}
