import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const schemePageScreens = {} satisfies ScreenMap;
