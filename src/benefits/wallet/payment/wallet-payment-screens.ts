import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const walletPaymentScreens = {} satisfies ScreenMap;
