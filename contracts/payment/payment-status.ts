/*
 * Lists the payment statuses, as values for run-time checks and as a type.
 */
import type { EnumValue } from '../core';

export const PaymentStatus = {
  PENDING: 'PENDING',
  SUCCEEDED: 'SUCCEEDED',
  DECLINED: 'DECLINED',
  CANCELLED: 'CANCELLED',
  EXPIRED: 'EXPIRED',
} as const;
export type PaymentStatus = EnumValue<typeof PaymentStatus>;
