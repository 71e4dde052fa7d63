import type { ValidateZkQzqrResponseDataApiDomain } from '../../contracts/benefits/qr-validation';
import { GranivoCampaigns, RvzbCampaigns } from '../../contracts/benefits/wallet-campaigns';

export type Payee = Pick<ValidateZkQzqrResponseDataApiDomain, 'nets' | 'paynow'>;

/** Merchants who accept the wallets' credits. The key is the last part of the text in the merchant's QR code. */
const payees: Readonly<Record<string, Payee>> = {
  'harbour-kopi': { nets: { merchantName: 'Harbour Kopi', merchantId: '11137010300', terminalId: '37010301' } },
  'cedar-pharmacy': {
    nets: { merchantName: 'Cedar Pharmacy', merchantId: '11137022800', fixedTransactionAmount: 12.5 },
  },
  // This code contains neither a name nor an amount.
  'pier-kiosk': { nets: { merchantId: '11137044100', fixedTransactionAmount: 0 } },
  'lantern-books': {
    paynow: { merchantName: 'Lantern Walk Books', proxyType: 'U', proxyValue: '201411873K', reference: 'Till 2' },
  },
  'mill-bakery': {
    paynow: {
      merchantName: 'Old Mill Bakery',
      proxyType: 'U',
      proxyValue: '199804562D',
      reference: 'Order 118',
      fixedTransactionAmount: 6.85,
    },
  },
  'ferry-market': { paynow: { merchantName: 'NA', proxyType: 'M', proxyValue: '+6886112233' } },
  // A card terminal, which no wallet can pay.
  'windmill-cinema': {},
};

const START = 'QZQR:';
/** The texts in all merchants' QR codes. */
export const paymentCodes = Object.keys(payees).map((merchant) => START + merchant);

export const payeeOf = (code: string): Payee | undefined =>
  paymentCodes.includes(code) ? payees[code.slice(START.length)] : undefined;

/**
 * Whether a wallet can pay this payee. Food credits need a merchant who accepts NETS. Only cash payouts can be sent to
 * a person's mobile number.
 */
export function takes(campaign: string, { nets, paynow }: Payee): boolean {
  if (nets) return true;
  if (!paynow || campaign === GranivoCampaigns.YQ_KX) return false;
  return paynow.proxyType !== 'M' || campaign === RvzbCampaigns.LQI;
}
