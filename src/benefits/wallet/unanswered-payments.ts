import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';

/** For the payer, two payments with the same values are the same payment. */
export interface PaymentIdentity {
  benefitId: string;
  /** The scanned QR code. Undefined for a transfer to the payer's own account. */
  qrString?: string;
  amount: number;
  /**
   * The wallet's balance that the payer saw. If it has changed since, money has moved, and the same purchase counts as
   * a new payment. An unknown balance proves nothing.
   */
  balance?: number;
}

interface SentPayment extends PaymentIdentity {
  idempotencyKey: string;
}

interface UnansweredPayment extends SentPayment {
  /** A time in milliseconds. */
  sentAt: number;
}

/**
 * Payments that were sent and whose result is unknown. If the user repeats one of them, from any page, it must be sent
 * under the same key, or it may be made twice. So the keys survive a restart of the app, and everything that clears a
 * wallet's payment. Only a change of user deletes them.
 */
export type UnansweredPayments = readonly UnansweredPayment[];

/** On the next day, the same purchase counts as a new payment. Under the old key, the backend wouldn't make it. */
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

/** Of several identical purchases, only the latest is kept. */
function withSent(payments: UnansweredPayments, payment: UnansweredPayment): UnansweredPayments {
  const earlier = payments.find(({ idempotencyKey }) => idempotencyKey === payment.idempotencyKey);
  // Keeps the balance from before the first attempt. The current one may already reflect that attempt.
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
