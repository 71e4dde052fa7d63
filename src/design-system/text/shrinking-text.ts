/** Lets a text in a row shrink. Without `minWidth`, browsers keep it as wide as its longest word. */
export const shrinkingText = { flexShrink: 1, minWidth: 0 } as const;
