/** Space between the edge of the screen and the contents of a page. */
const PAGE_INSET = 20;

/** Plain objects, to be spread into other styles. */
export const ViewStyles = {
  /** Extends a block across the page's inset, to both edges of the screen. The block's contents keep that inset. */
  FullWidth: { marginHorizontal: -PAGE_INSET, paddingHorizontal: PAGE_INSET },
  Page: { paddingHorizontal: PAGE_INSET, paddingTop: 24, paddingBottom: 40 },
  NoBottomPadding: { paddingHorizontal: PAGE_INSET, paddingTop: 24, paddingBottom: 0 },
  TopPadding: { paddingTop: 24 },
  GrowPriority: { flexGrow: 1, flexShrink: 0 },
} as const;
