import { Logger } from '@/base/logger';
import { fonts } from '@/design-system/fonts';
import { loadFonts } from '@/platform/fonts';
import { createTimeBudget } from './time-budget';

/** The first screen with text waits for the fonts. If they don't load in time, it uses the system's font. */
export const fontsReady: Promise<void> = createTimeBudget()
  .waitFor(loadFonts(fonts))
  .catch((error: unknown) => Logger.error('Loading the fonts failed', error));
