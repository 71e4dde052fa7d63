import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';

/** What makes two payments the same one to the person who pays. */
export interface PaymentIdentity {
  benefitId: string;
  /** The scanned code; none for a transfer to the own account. */
  qrString?: string;
  amount: number;
}

export interface UnansweredPayment extends PaymentIdentity {
  idempotencyKey: string;
}

/**
 * Payments that were sent, and of which nobody knows yet whether they were made. Sent again, from whatever page, one must
 * carry the same key, else it is paid twice. So they outlive everything that clears a wallet's payment, but for the user.
 */
export type UnansweredPayments = readonly UnansweredPayment[];

export const paymentSent = createAction<UnansweredPayment>('benefits/zkPayment/sent');
export const paymentAnswered = createAction<string>('benefits/zkPayment/answered');

export function UnansweredPaymentsReducer(state: UnansweredPayments = [], action: UnknownAction): UnansweredPayments {
  if (hasUserChanged(action)) return [];
  const others = (idempotencyKey: string) => state.filter((payment) => payment.idempotencyKey !== idempotencyKey);
  if (paymentSent.match(action)) return [...others(action.payload.idempotencyKey), action.payload];
  if (paymentAnswered.match(action)) return others(action.payload);
  return state;
}

export const keyOfUnanswered = (payments: UnansweredPayments, { benefitId, qrString, amount }: PaymentIdentity) =>
  payments.find((it) => it.benefitId === benefitId && it.qrString === qrString && it.amount === amount)?.idempotencyKey;
