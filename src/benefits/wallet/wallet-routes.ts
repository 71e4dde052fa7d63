import type { WalletPage } from '../wallets';
import type { GenericTransaction } from './generic-transaction';

interface OfBenefit {
  benefitId: string;
}

interface Confirmation extends OfBenefit {
  onCancelPage: WalletPage;
}

declare module '@/base/route-params' {
  interface RouteParams {
    benefitsTransactionHistory: OfBenefit & {
      title: string;
      transactionHistory: readonly GenericTransaction[];
      showInfo?: boolean;
    };
    pursavoQrCodeScannerPage: OfBenefit;
    pursavoQrFailedPage: OfBenefit & { errorCode: string; onScanAgain: () => unknown; onCancel: () => unknown };
    pursavoPaymentAmountPage: Confirmation;
    pursavoPaymentConfirmationPage: Confirmation & { isFixedAmount?: boolean };
    pursavoTransferConfirmationPage: Confirmation;
    pursavoPaymentSuccessPage: OfBenefit & {
      transaction: GenericTransaction;
      isPending: boolean;
      onDonePage: WalletPage;
      transferOrPayment: 'payment' | 'transfer';
      /** The page shows a credit transfer that a push message has reported. */
      isTransferCampaign?: boolean;
      /** Opened by a push message. */
      isFromPN?: boolean;
      onSeen?: () => unknown;
    };
    pursavoPaymentFailedPage: Confirmation & {
      errorCode: string;
      /** The key of the confirmation page that sent the payment. */
      confirmationKey?: string;
      swipeableReset?: () => unknown;
      transferOrPayment: 'payment' | 'transfer';
    };
    /** Needs either an open transfer or the amount of a new one. */
    pursavoCreditTransferPage: OfBenefit & { creditTransfer?: object; transferAmount?: number };
    pursavoCreditTransferAmountPage: OfBenefit;
    pursavoRvzbBenefits: OfBenefit;
    pursavoRvzbSelectTransactionPage: OfBenefit;
    /** A new `navActionTimestamp` makes the page load its wallet again. */
    pursavoQjBenefits: OfBenefit & { navActionTimestamp?: number };
    pursavoGranivoBenefits: OfBenefit;
    pursavoMVZBenefits: OfBenefit;
    pursavoXQWBenefits: OfBenefit;
  }
}
