import { windowSize } from '@/platform/device';
import { browserStyle } from '@/platform/ui/browser-extras';

/** Space between the edge of the screen and the contents of a page. */
const PAGE_INSET = 20;

/** Plain objects, to be spread into other styles. */
export const ViewStyles = {
  /**
   * Spans the whole screen, even if the parent has side padding. A centred box that is wider than its parent extends
   * equally far beyond both sides.
   */
  FullWidth: {
    alignSelf: 'center',
    width: windowSize().width,
    // The window of a browser can change its size.
    ...browserStyle({ width: '100vw' }),
    paddingHorizontal: PAGE_INSET,
  },
  Page: { paddingHorizontal: PAGE_INSET, paddingTop: 24, paddingBottom: 40 },
  NoBottomPadding: { paddingHorizontal: PAGE_INSET, paddingTop: 24, paddingBottom: 0 },
  TopPadding: { paddingTop: 24 },
  GrowPriority: { flexGrow: 1, flexShrink: 0 },
} as const;
