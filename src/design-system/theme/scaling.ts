import { os, pixelDensity, windowSize } from '@/platform/device';

// Read once: the sizes of a run stay what they were at its start, whatever the window does later.
const { width, height } = windowSize();
const density = pixelDensity();

const BASE_WIDTH = os === 'android' ? 414 : 375;
const BASE_HEIGHT = 667;

/**
 * Shrinks a size on windows narrower than the base width; never enlarges it. For everything drawn with the design system;
 * widgets in the older styles of `kit-styles` have a function of the same name there.
 */
export const scale = (size: number): number =>
  width < BASE_WIDTH ? Math.round((width / BASE_WIDTH) * size * density) / density : size;

export const vScale = (size: number): number => (height / BASE_HEIGHT) * size;

export const moderateScale = (size: number, factor = 0.5): number => size + (scale(size) - size) * factor;
