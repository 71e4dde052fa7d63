/** For texts in a row. Without the minimum a browser would keep them as wide as their longest word. */
export const shrinkingText = { flexShrink: 1, minWidth: 0 } as const;
