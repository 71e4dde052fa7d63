import { os, pixelDensity, windowSize } from '@/platform/device';

// Read once, when the app starts. Later changes of the window don't affect the sizes.
const { width, height } = windowSize();
const density = pixelDensity();

const BASE_WIDTH = os === 'android' ? 414 : 375;
const BASE_HEIGHT = 667;

/**
 * Reduces a size on windows that are narrower than the base width. Never enlarges it. For components of the design
 * system only: older widgets use the `scale` of `app-theme`.
 */
export const scale = (size: number): number =>
  width < BASE_WIDTH ? Math.round((width / BASE_WIDTH) * size * density) / density : size;

export const vScale = (size: number): number => (height / BASE_HEIGHT) * size;

export const moderateScale = (size: number, factor = 0.5): number => size + (scale(size) - size) * factor;
