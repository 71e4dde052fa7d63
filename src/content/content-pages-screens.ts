import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const contentPagesScreens = {} satisfies ScreenMap;
