import type { RefObject } from 'react';
import type { ScrollView } from 'react-native';

export interface MouseScrollOptions {
  enabled?: boolean;
  /** Where the strip comes to rest after a drag in a direction (1 forward, -1 back); where it was left when absent. */
  snapOffset?: (offset: number, direction: 1 | -1) => number;
}

/** Lets a mouse drag a horizontal scroll view, as fingers do. Phones need no help. */
export function useMouseScroll(_scroller: RefObject<ScrollView | null>, _options: MouseScrollOptions = {}): void {}
