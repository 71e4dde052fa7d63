import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Of a bold letter, on an average of words with many wide ones; in font sizes. */
const LETTER_WIDTH = 0.62;
const SMALLEST = 0.7;

/** Chinese lines may end after any character. */
const WORDS = /[^\s\u2e80-\u9fff\uff00-\uffef]+/g;

/** The size at which the longest word of a text fits into a width, as far as it stays readable. */
export function fittingSize(text: string, fontSize: number, width: number): number {
  const longest = Math.max(0, ...(text.match(WORDS) ?? []).map((word) => word.length));
  return Math.min(fontSize, Math.max(fontSize * SMALLEST, width / (longest * LETTER_WIDTH)));
}

/**
 * For texts in narrow blocks, where a long word would be broken anywhere. `onLayout` belongs to a view around them whose
 * width doesn't depend on them.
 */
export function useWholeWords() {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    sizeOf: (text: string, fontSize: number) => ({ fontSize: fittingSize(text, fontSize, width) }),
  };
}
