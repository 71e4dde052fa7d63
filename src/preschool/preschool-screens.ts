import type { ScreenMap } from '@/navigation/helpers/screen-map';

export const preschoolScreens = {} satisfies ScreenMap;
