import { useLayoutEffect, useMemo, useRef } from 'react';
import { debounce } from '@/base/debounce';

const QUIET_PERIOD = 1000;

/**
 * A press handler that runs the action on the first press of a burst and drops the rest of it. The handler outlives
 * drawings: a press that redraws its button would otherwise let the next press through.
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
