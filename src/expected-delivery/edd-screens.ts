import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const EddScreens = {} satisfies ScreenMap;
