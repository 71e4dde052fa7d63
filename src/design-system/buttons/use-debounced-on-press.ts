import { useLayoutEffect, useMemo, useRef } from 'react';
import { debounce } from '@/base/debounce';

const QUIET_PERIOD = 1000;

/**
 * Returns a press handler that ignores double taps: only the first press of a burst runs the action. The handler stays
 * the same across renders. Otherwise a press that renders the button again would let the next press through.
 */
export function useDebouncedOnPress(onPress: (() => unknown) | undefined, interval?: number): () => void {
  const action = useRef(onPress);
  useLayoutEffect(() => {
    action.current = onPress;
  });
  return useMemo(() => {
    const run = () => {
      action.current?.();
    };
    if (interval === 0) return run;
    const once = debounce(run, interval ?? QUIET_PERIOD, { leading: true, trailing: false });
    return () => once();
  }, [interval]);
}
