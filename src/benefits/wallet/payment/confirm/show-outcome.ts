import { countOpening } from '@/base/latest-opening';
import { rootNavigation } from '@/base/navigation-ref';
import { navigateBack, navigateToNoConnectionPage } from '@/base/root-routes';
import type { ParamsOf, ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import type { GenericTransaction } from '../../generic-transaction';
import { outdatedWallets } from '../../outdated-wallets';
import { paymentAnswered } from '../../unanswered-payments';
import { isUnanswered, type PaymentOutcome } from './send-payment';

type FailedParams = ParamsOf<'pursavoPaymentFailedPage'>;

interface Confirmation extends Omit<FailedParams, 'errorCode' | 'swipeableReset'> {
  navigation: Pick<ScreenNavigation, 'push'>;
  transactionOf: (payment: Extract<PaymentOutcome, { kind: 'made' }>['payment']) => GenericTransaction;
  /** Lets the user confirm again. */
  reset: () => void;
}

/**
 * Opens the result page of a payment. The confirmation page stays below it, with its key. `push` always opens a new
 * page: an earlier payment's result may still be open, and would lead back to that payment.
 */
export function showOutcome(outcome: PaymentOutcome, { navigation, transactionOf, reset, ...params }: Confirmation) {
  const { benefitId, transferOrPayment, onCancelPage } = params;
  // A link or notification that was pressed before the answer must not close the result: the user might pay again.
  if (outcome.kind !== 'abandoned') countOpening();
  switch (outcome.kind) {
    case 'made':
      outdatedWallets.add(benefitId);
      navigation.push('pursavoPaymentSuccessPage', {
        transaction: transactionOf(outcome.payment),
        benefitId,
        isPending: outcome.payment.isPending,
        onDonePage: onCancelPage,
        transferOrPayment,
        isTransferCampaign: false,
        onSeen: () => {
          const { idempotencyKey, payment } = outcome;
          // The page calls this whenever it regains the focus, perhaps after a change of user.
          if (isUnanswered(store.getState(), idempotencyKey)) {
            store.dispatch(paymentAnswered(idempotencyKey, payment.refNumber));
          }
        },
      });
      return;
    case 'refused':
      navigation.push('pursavoPaymentFailedPage', {
        ...params,
        errorCode: outcome.errorCode,
        swipeableReset: reset,
      });
      return;
    case 'unknown':
      if (outcome.isConnectionLost) {
        navigateToNoConnectionPage(false, true, true, reset);
        return;
      }
      // Not the page for failed payments: this payment may have been made.
      rootNavigation().navigate('genericErrorPage', {
        refreshPage: reset,
        goBackBeforeRetry: true,
        onBackCallback: () => {
          navigateBack();
          reset();
        },
      });
      return;
    case 'abandoned':
      reset();
  }
}
