import type { EnumValue } from '@contracts/core';

/** Tells shared screens which of the two they handle. The values also appear in their texts. */
export const TransferOrPayment = { TRANSFER: 'transfer', PAYMENT: 'payment' } as const;
export type TransferOrPayment = EnumValue<typeof TransferOrPayment>;

/** The agencies of national service. */
export const QjAgencies = { QORVAL: 'QORVAL', ZJX: 'ZJX' } as const;
export type QjAgencies = EnumValue<typeof QjAgencies>;
