import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const rqwScreens = {} satisfies ScreenMap;
