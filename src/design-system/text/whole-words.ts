import { useState } from 'react';
import type { LayoutChangeEvent } from 'react-native';

/** Width of a bold letter, as a fraction of the font size. An average for words with many wide letters. */
const LETTER_WIDTH = 0.62;
const SMALLEST = 0.7;

/** Without Chinese characters, because a line may break after any of them. */
const WORDS = /[^\s\u2e80-\u9fff\uff00-\uffef]+/g;

/** The font size at which the longest word fits into the width. It never gets too small to read. */
export function fittingSize(text: string, fontSize: number, width: number): number {
  const longest = Math.max(0, ...(text.match(WORDS) ?? []).map((word) => word.length));
  return Math.min(fontSize, Math.max(fontSize * SMALLEST, width / (longest * LETTER_WIDTH)));
}

/**
 * Shrinks texts in narrow blocks, so that no line breaks within a long word. Pass `onLayout` to a view around the
 * texts, whose width doesn't depend on them.
 */
export function useWholeWords() {
  const [width, setWidth] = useState(Number.POSITIVE_INFINITY);
  return {
    onLayout: ({ nativeEvent }: LayoutChangeEvent) => setWidth(nativeEvent.layout.width),
    sizeOf: (text: string, fontSize: number) => ({ fontSize: fittingSize(text, fontSize, width) }),
  };
}
