import type { EnumValue } from '@contracts/core';

/** Tells shared screens which of the two they handle. The values also appear in their texts. */
export const TransferOrPayment = { TRANSFER: 'transfer', PAYMENT: 'payment' } as const;
export type TransferOrPayment = EnumValue<typeof TransferOrPayment>;
