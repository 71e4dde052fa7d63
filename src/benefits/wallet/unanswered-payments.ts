import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';

/** What makes two payments the same one to the person who pays. */
export interface PaymentIdentity {
  benefitId: string;
  /** The scanned code; none for a transfer to the own account. */
  qrString?: string;
  amount: number;
  /**
   * Of the wallet, as the payer saw it. Once it is another one, money has moved, and whoever buys the same again means
   * another payment. One that couldn't be read tells nothing.
   */
  balance?: number;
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

const isSamePurchase = (one: PaymentIdentity, other: PaymentIdentity) =>
  one.benefitId === other.benefitId && one.qrString === other.qrString && one.amount === other.amount;

/** The backend may send null for a balance. */
const hasMoneyMoved = ({ balance: before }: PaymentIdentity, { balance: now }: PaymentIdentity) =>
  typeof before === 'number' && typeof now === 'number' && before !== now;

/** Of the same purchases only the latest can be meant. */
function withSent(payments: UnansweredPayments, payment: UnansweredPayment): UnansweredPayments {
  const earlier = payments.find(({ idempotencyKey }) => idempotencyKey === payment.idempotencyKey);
  // Since the first try the wallet may have told of the money that this has moved.
  const balance = earlier?.balance ?? payment.balance;
  return [...payments.filter((it) => !isSamePurchase(it, payment)), { ...payment, balance }];
}

export function UnansweredPaymentsReducer(state: UnansweredPayments = [], action: UnknownAction): UnansweredPayments {
  if (hasUserChanged(action)) return [];
  if (paymentSent.match(action)) return withSent(state, action.payload);
  if (paymentAnswered.match(action)) return state.filter(({ idempotencyKey }) => idempotencyKey !== action.payload);
  return state;
}

export const keyOfUnanswered = (payments: UnansweredPayments, payment: PaymentIdentity) =>
  payments.find(
    (it) => isSamePurchase(it, payment) && !hasMoneyMoved(it, payment) && Date.now() - it.sentAt < REPEATED_WITHIN_MS,
  )?.idempotencyKey;
