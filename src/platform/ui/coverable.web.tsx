import { useEffect, useRef } from 'react';
import type { CoverableProps } from './coverable';

export type { CoverableProps };

export function Coverable({ isCovered, children }: CoverableProps) {
  const element = useRef<HTMLDivElement>(null);
  useEffect(() => {
    if (!isCovered || !element.current) return;
    const { current } = element;
    const focused = document.activeElement;
    current.inert = true;
    return () => {
      current.inert = false;
      // Restores the focus, so that keyboard users can continue where they were.
      if (document.activeElement === document.body && focused instanceof HTMLElement) {
        focused.focus({ preventScroll: true });
      }
    };
  }, [isCovered]);
  return (
    <div
      ref={element}
      style={{ display: 'flex', flexDirection: 'column', flex: 1, minHeight: 0, position: 'relative' }}
    >
      {children}
    </div>
  );
}
