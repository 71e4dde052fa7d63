import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

export interface MouseScrollOptions {
  enabled?: boolean;
  /** Returns the offset at which the view stops after a drag forward (1) or back (-1). By default it stays in place. */
  snapOffset?: (offset: number, direction: 1 | -1) => number;
}

/** Makes a horizontal scroll view draggable by mouse. No-op on phones. */
export function useMouseScroll(_scroller: RefObject<ScrollView | null>, _options: MouseScrollOptions = {}): void {}
