import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';

/** What makes two payments the same one to the person who pays. */
export interface PaymentIdentity {
  benefitId: string;
  /** The scanned code; none for a transfer to the own account. */
  qrString?: string;
  amount: number;
}

interface SentPayment extends PaymentIdentity {
  idempotencyKey: string;
}

interface UnansweredPayment extends SentPayment {
  /** In milliseconds. */
  sentAt: number;
}

/**
 * Payments that were sent, and of which nobody knows yet whether they were made. Sent again, from whatever page, one must
 * carry the same key, else it is paid twice. So they outlive everything that clears a wallet's payment, and the app's end;
 * only the user takes them along.
 */
export type UnansweredPayments = readonly UnansweredPayment[];

/** Whoever buys the same at the same place tomorrow means another payment: under the old key none would be made. */
const REPEATED_WITHIN_MS = 12 * 60 * 60 * 1000;

export const paymentSent = createAction('benefits/zkPayment/sent', (payment: SentPayment) => ({
  payload: { ...payment, sentAt: Date.now() },
}));
export const paymentAnswered = createAction<string>('benefits/zkPayment/answered');

export function UnansweredPaymentsReducer(state: UnansweredPayments = [], action: UnknownAction): UnansweredPayments {
  if (hasUserChanged(action)) return [];
  const others = (idempotencyKey: string) => state.filter((payment) => payment.idempotencyKey !== idempotencyKey);
  if (paymentSent.match(action)) return [...others(action.payload.idempotencyKey), action.payload];
  if (paymentAnswered.match(action)) return others(action.payload);
  return state;
}

export const keyOfUnanswered = (payments: UnansweredPayments, { benefitId, qrString, amount }: PaymentIdentity) =>
  payments.find(
    (it) =>
      it.benefitId === benefitId &&
      it.qrString === qrString &&
      it.amount === amount &&
      Date.now() - it.sentAt < REPEATED_WITHIN_MS,
  )?.idempotencyKey;
