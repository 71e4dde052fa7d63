/** Plain records to copy into a style of one's own; the members that follow the copy win. */
export const ViewStyles = {
  FullWidth: { width: '100%', paddingHorizontal: 24 },
  Page: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 40 },
  NoBottomPadding: { paddingHorizontal: 24, paddingTop: 24, paddingBottom: 0 },
  TopPadding: { paddingTop: 24 },
  GrowPriority: { flexGrow: 1, flexShrink: 0 },
} as const;
