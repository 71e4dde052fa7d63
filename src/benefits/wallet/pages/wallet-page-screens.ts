import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const walletPageScreens = {} satisfies ScreenMap;
