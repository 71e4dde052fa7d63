import { useEffect, useRef } from 'react';

/** For answers that come after the user has gone back: they must not open anything any more. */
export function useIsOpen() {
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);
  return isOpen;
}
