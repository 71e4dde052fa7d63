import { type RefObject, useEffect, useRef } from 'react';
import type { ScrollView } from 'react-native';
import { swallowClickAfterDrag } from './browser-extras';
import type { MouseScrollOptions } from './mouse-scroll';

export type { MouseScrollOptions } from './mouse-scroll';

const THRESHOLD = 5;

/** Makes a horizontal scroll view draggable by mouse. A drag doesn't press the element under the pointer. */
export function useMouseScroll(scroller: RefObject<ScrollView | null>, options: MouseScrollOptions = {}): void {
  const latest = useRef(options);
  latest.current = options;

  useEffect(() => {
    const node: unknown = scroller.current?.getScrollableNode();
    if (!(node instanceof HTMLElement)) return;
    let from: { x: number; scroll: number } | undefined;
    let isDragging = false;
    let snapTimer: ReturnType<typeof setTimeout> | undefined;
    const snapType = node.style.scrollSnapType;

    const down = (event: MouseEvent) => {
      isDragging = false;
      if (event.button === 0 && latest.current.enabled !== false) from = { x: event.clientX, scroll: node.scrollLeft };
    };
    const move = (event: MouseEvent) => {
      if (!from) return;
      const moved = event.clientX - from.x;
      if (!isDragging && Math.abs(moved) < THRESHOLD) return;
      if (!isDragging) {
        isDragging = true;
        clearTimeout(snapTimer);
        // Otherwise the browser would snap back to a slide after every small movement.
        node.style.scrollSnapType = 'none';
      }
      event.preventDefault();
      // Keeps the elements around from treating the same movement as a swipe.
      event.stopPropagation();
      node.scrollLeft = from.scroll - moved;
    };
    const up = () => {
      const start = from;
      from = undefined;
      if (!start || !isDragging) return;
      swallowClickAfterDrag();
      const direction = node.scrollLeft >= start.scroll ? 1 : -1;
      const target = latest.current.snapOffset?.(node.scrollLeft, direction);
      if (target !== undefined) scroller.current?.scrollTo({ x: target, animated: true });
      snapTimer = setTimeout(() => {
        node.style.scrollSnapType = snapType;
      }, 500);
    };
    const noNativeDrag = (event: Event) => event.preventDefault();

    node.addEventListener('mousedown', down);
    node.addEventListener('dragstart', noNativeDrag);
    window.addEventListener('mousemove', move, true);
    window.addEventListener('mouseup', up);
    return () => {
      clearTimeout(snapTimer);
      node.removeEventListener('mousedown', down);
      node.removeEventListener('dragstart', noNativeDrag);
      window.removeEventListener('mousemove', move, true);
      window.removeEventListener('mouseup', up);
    };
  }, [scroller]);
}
