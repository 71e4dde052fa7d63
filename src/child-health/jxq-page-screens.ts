import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const jxqPageScreens = {} satisfies ScreenMap;
