import { UserRatingsPages } from '@contracts/analytics/vocabulary';
import { isGranivoBenefit, isMVZBenefit, isQjBenefit, isRvzbBenefit, isXQWBenefit } from '../../benefit-id';
import type { WalletPage } from '../wallet-routes';

interface WalletGroup {
  /** Where its payments begin, and where they lead back to. */
  page: WalletPage;
  /** Codes may also come from a picture. */
  takesPictures: boolean;
  /** Beside NETS. */
  takesPayNow: boolean;
  unsupportedCodeText: string;
  ratingsPage: UserRatingsPages;
}

const unsupported = (codes: string) =>
  `We could not recognise the QR code you scanned. Please scan a valid ${codes} code.`;

const common = {
  takesPictures: true,
  takesPayNow: true,
  unsupportedCodeText: unsupported('NETS QR or PayNow QKR QR'),
};

const groups: readonly (readonly [isMember: (benefitId: string) => boolean, group: WalletGroup])[] = [
  [isQjBenefit, { ...common, page: 'pursavoQjBenefits', ratingsPage: UserRatingsPages.pursavoQjPaymentSuccessPage }],
  [
    isRvzbBenefit,
    {
      page: 'pursavoRvzbBenefits',
      takesPictures: false,
      takesPayNow: true,
      unsupportedCodeText: unsupported('NETS QR or PayNow QR'),
      ratingsPage: UserRatingsPages.pursavoRvzbPaymentSuccessPage,
    },
  ],
  [
    isGranivoBenefit,
    {
      page: 'pursavoGranivoBenefits',
      takesPictures: true,
      takesPayNow: false,
      unsupportedCodeText: unsupported('NETS QR'),
      ratingsPage: UserRatingsPages.pursavoGranivoPaymentSuccessPage,
    },
  ],
  [isMVZBenefit, { ...common, page: 'pursavoMVZBenefits', ratingsPage: UserRatingsPages.pursavoMVZPaymentSuccessPage }],
  [isXQWBenefit, { ...common, page: 'pursavoXQWBenefits', ratingsPage: UserRatingsPages.pursavoXQWPaymentSuccessPage }],
];

/** Nothing for a benefit that is no wallet. */
export const walletGroupOf = (benefitId: string): WalletGroup | undefined =>
  groups.find(([isMember]) => isMember(benefitId))?.[1];
