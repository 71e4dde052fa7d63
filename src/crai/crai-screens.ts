import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const craiScreens = {} satisfies ScreenMap;
