import { createAction, type UnknownAction } from '@reduxjs/toolkit';
import { hasUserChanged } from '@/base/global-actions';

/** For the payer, two payments with the same values are the same payment. */
export interface PaymentIdentity {
  benefitId: string;
  /** The scanned QR code. Undefined for a transfer to the payer's own account. */
  qrString?: string;
  amount: number;
}

interface SentPayment extends PaymentIdentity {
  idempotencyKey: string;
  /** The payee's merchant id or PayNow proxy. Undefined for a transfer to the payer's own account. */
  payeeId?: string;
}

export interface UnansweredPayment extends SentPayment {
  /** The time of the last attempt, in milliseconds. */
  sentAt: number;
  /** The first attempt may be the one that was made. */
  firstSentAt: number;
}

/**
 * Payments that were sent and whose result the user doesn't know. If the user repeats one of them, from any page, it
 * must be sent under the same key, or it may be made twice. So the keys survive a restart of the app, and everything
 * that clears a wallet's payment. Only a change of user deletes them.
 */
export type UnansweredPayments = readonly UnansweredPayment[];

/** On the next day, the same purchase counts as a new payment. Under the old key, the backend wouldn't make it. */
const REPEATED_WITHIN_MS = 12 * 60 * 60 * 1000;

export const paymentSent = createAction('benefits/zkPayment/sent', (payment: SentPayment) => ({
  payload: { ...payment, sentAt: Date.now(), firstSentAt: Date.now() },
}));
/** `refNumber` is the transaction's reference number if the payment was made. */
export const paymentAnswered = createAction('benefits/zkPayment/answered', (key: string, refNumber?: string) => ({
  payload: { key, refNumber },
}));

const isSamePurchase = (one: PaymentIdentity, other: PaymentIdentity) =>
  one.benefitId === other.benefitId && one.qrString === other.qrString && one.amount === other.amount;

const isRecent = ({ sentAt }: UnansweredPayment) => Date.now() - sentAt < REPEATED_WITHIN_MS;

/** Of several identical purchases, only the latest is kept. */
function withSent(payments: UnansweredPayments, payment: UnansweredPayment): UnansweredPayments {
  const { firstSentAt } = payments.find(({ idempotencyKey }) => idempotencyKey === payment.idempotencyKey) ?? payment;
  return [...payments.filter((it) => !isSamePurchase(it, payment)), { ...payment, firstSentAt }];
}

export function UnansweredPaymentsReducer(state: UnansweredPayments = [], action: UnknownAction): UnansweredPayments {
  if (hasUserChanged(action)) return [];
  if (paymentSent.match(action)) return withSent(state, action.payload);
  if (paymentAnswered.match(action)) return state.filter(({ idempotencyKey }) => idempotencyKey !== action.payload.key);
  return state;
}

const KNOWN_TRANSACTIONS = 50;

/** The reference numbers of the latest payments whose result the user has seen. */
export function KnownTransactionsReducer(state: readonly string[] = [], action: UnknownAction): readonly string[] {
  if (hasUserChanged(action)) return [];
  const refNumber = paymentAnswered.match(action) && action.payload.refNumber;
  return refNumber && !state.includes(refNumber) ? [refNumber, ...state].slice(0, KNOWN_TRANSACTIONS) : state;
}

export const keyOfUnanswered = (payments: UnansweredPayments, payment: PaymentIdentity) =>
  payments.find((it) => isSamePurchase(it, payment) && isRecent(it))?.idempotencyKey;

/** The unanswered payments from a wallet, without transfers to the payer's own account. */
export const unansweredFrom = (payments: UnansweredPayments, benefitId: string) =>
  payments.filter((it) => it.benefitId === benefitId && it.payeeId && isRecent(it));
