import { windowSize } from '@/platform/device';
import { browserStyle } from '@/platform/ui/browser-extras';

/** Between the edge of the screen and what a page shows. */
const PAGE_INSET = 20;

/** Plain records to copy into a style of one's own; the members that follow the copy win. */
export const ViewStyles = {
  /**
   * From edge to edge of the screen, whether or not what holds it has an inset of its own: a box that is wider than its
   * place, and centred there, reaches equally far beyond both sides.
   */
  FullWidth: {
    alignSelf: 'center',
    width: windowSize().width,
    // A browser's window changes its size.
    ...browserStyle({ width: '100vw' }),
    paddingHorizontal: PAGE_INSET,
  },
  Page: { paddingHorizontal: PAGE_INSET, paddingTop: 24, paddingBottom: 40 },
  NoBottomPadding: { paddingHorizontal: PAGE_INSET, paddingTop: 24, paddingBottom: 0 },
  TopPadding: { paddingTop: 24 },
  GrowPriority: { flexGrow: 1, flexShrink: 0 },
} as const;
