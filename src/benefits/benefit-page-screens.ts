import type { ScreenMap } from '@/navigation/helpers/screen-map';
import { schemePageScreens } from './scheme-page-screens';
import { walletPageScreens } from './wallet/pages/wallet-page-screens';
import { walletPaymentScreens } from './wallet/payment/wallet-payment-screens';

export const benefitPageScreens = {
  ...schemePageScreens,
  ...walletPageScreens,
  ...walletPaymentScreens,
} satisfies ScreenMap;
