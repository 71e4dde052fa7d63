import { PaymentSystem, usePaymentMaintenance } from '@/benefits/wallet/payment-maintenance';

/** The rails of the wallets that pay by both kinds of code. */
export function usePaymentRails() {
  const paynow = usePaymentMaintenance(PaymentSystem.PAYNOW);
  const nets = usePaymentMaintenance(PaymentSystem.OCBC_NETS);
  return { paynow, nets, areDown: Boolean(paynow.isUnderMaintenance && nets.isUnderMaintenance) };
}

export type PaymentRails = ReturnType<typeof usePaymentRails>;
