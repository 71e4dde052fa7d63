import type { EnumValue } from '@contracts/core';

/** Which of the two a shared screen serves. The words also stand in its texts. */
export const TransferOrPayment = { TRANSFER: 'transfer', PAYMENT: 'payment' } as const;
export type TransferOrPayment = EnumValue<typeof TransferOrPayment>;

/** The agencies of national service. */
export const QjAgencies = { QORVAL: 'QORVAL', ZJX: 'ZJX' } as const;
export type QjAgencies = EnumValue<typeof QjAgencies>;
