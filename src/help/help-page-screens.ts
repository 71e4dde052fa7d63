import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const helpPageScreens = {} satisfies ScreenMap;
