import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const profileScreens = {} satisfies ScreenMap;
