import { PaymentSystem, usePaymentMaintenance } from '@/benefits/wallet/payment-maintenance';

/** The state of both payment systems, for wallets that accept NETS and PayNow codes. */
export function usePaymentRails() {
  const paynow = usePaymentMaintenance(PaymentSystem.PAYNOW);
  const nets = usePaymentMaintenance(PaymentSystem.OCBC_NETS);
  return { paynow, nets, areDown: Boolean(paynow.isUnderMaintenance && nets.isUnderMaintenance) };
}

export type PaymentRails = ReturnType<typeof usePaymentRails>;
