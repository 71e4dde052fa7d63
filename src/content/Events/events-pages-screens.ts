import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const eventsPagesScreens = {} satisfies ScreenMap;
