import {
  type PursavoTransactionHistoryApiDomain,
  PursavoTransactionType,
} from '@contracts/benefits/transaction-history';
import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffectEvent, useState } from 'react';
import { AsyncAuth } from '@/auth/async-auth';
import { attempt } from '@/base/attempt';
import type { ScreenNavigation } from '@/base/route-params';
import { store } from '@/base/store';
import { RetryCondition } from '@/shared/requests/async-action';
import { BenefitsApiClient } from '../../../benefits-client';
import { benefitsSelectors, getUnansweredPayments, isKnownTransaction } from '../../../benefits-selectors';
import type { WalletPage } from '../../../wallets';
import { getBenefitsApiCampaign } from '../../campaign-codes';
import { transformPaymentResponseToGenericTransaction } from '../../transaction-texts';
import { TransferOrPayment } from '../../transfer-or-payment';
import type { UnansweredPayment } from '../../unanswered-payments';
import { beingSent } from '../confirm/send-payment';
import { showOutcome } from '../confirm/show-outcome';

const COMPLETED: readonly string[] = [PursavoTransactionType.NETS_COMPLETE, PursavoTransactionType.PAYNOW_COMPLETE];
/** The phone's clock may be ahead of the backend's by this time. */
const CLOCK_DIFFERENCE_MS = 5 * 60 * 1000;

const isTransactionOf = (payment: UnansweredPayment, transaction: PursavoTransactionHistoryApiDomain) =>
  COMPLETED.includes(transaction.type) &&
  Math.abs(transaction.amount) === payment.amount &&
  (transaction.netsDetails?.merchantId ?? transaction.paynowDetails?.proxyValue) === payment.payeeId &&
  transaction.transactionDate.toInstant().toEpochMilli() > payment.firstSentAt - CLOCK_DIFFERENCE_MS &&
  !isKnownTransaction(store.getState(), transaction.refNumber);

/** Without those that are being sent: their answer may still arrive. */
const getPaymentsInDoubt = (benefitId: string) =>
  getUnansweredPayments(store.getState(), benefitId).filter(({ idempotencyKey }) => !beingSent.has(idempotencyKey));

/** Finds out from the wallet's transactions whether a payment was made although its answer was lost. */
async function findMadePayment(benefitId: string) {
  const payments = getPaymentsInDoubt(benefitId);
  const wallet = benefitsSelectors.getPursavoViewModal(store.getState(), benefitId);
  const campaign = getBenefitsApiCampaign(benefitId, wallet);
  if (payments.length === 0 || !campaign) return undefined;
  const { pastTransactions } = await AsyncAuth.create((token) =>
    BenefitsApiClient.getZkTransactionHistory(token, campaign),
  )
    .options({ showLoadingModal: true, retry: RetryCondition.NONE })
    .executeOrFail();
  // The latest first: an equal payment before it may not have been made.
  for (const payment of payments.reverse()) {
    const { idempotencyKey, amount } = payment;
    const transaction = pastTransactions.find((it) => isTransactionOf(payment, it));
    if (transaction) return { idempotencyKey, payment: { ...transaction, amount, isPending: false } };
  }
  return undefined;
}

/**
 * After a lost answer, the user doesn't know whether their payment was made, and might pay again. If it was made, this
 * opens its result in place of the scanner. Returns whether the user may scan.
 */
export function useEarlierPayment(navigation: ScreenNavigation, benefitId: string, onCancelPage?: WalletPage): boolean {
  const [isClear, setClear] = useState(() => getPaymentsInDoubt(benefitId).length === 0);

  const look = useEffectEvent(async () => {
    const made = await attempt('Looking for an earlier payment', () => findMadePayment(benefitId));
    if (!made || !onCancelPage || !navigation.isFocused()) {
      // If the transactions can't be loaded, the user may scan: with the same QR code, the payment is made only once.
      setClear(true);
      return;
    }
    showOutcome(
      { kind: 'made', ...made },
      {
        navigation: { push: navigation.replace },
        benefitId,
        onCancelPage,
        transferOrPayment: TransferOrPayment.PAYMENT,
        transactionOf: (payment) => transformPaymentResponseToGenericTransaction(payment, benefitId),
        reset: () => {},
      },
    );
  });
  // At each focus, because an answer may be lost while the scanner is open.
  useFocusEffect(useCallback(() => void look(), []));
  return isClear;
}
