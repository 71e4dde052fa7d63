import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useRef } from 'react';
import { type AppState, store } from '@/base/store';

/**
 * For a page that shows the record selected in the store. On a page above it, the user may select another record. When
 * they come back, `selectAgain` gets the selection that they left, and puts it back into the store.
 */
export function useOwnSelection<T>(select: (state: AppState) => T, selectAgain: (own: T) => void): void {
  const isFocused = useIsFocused();
  // A page that is opened again gets new parameters. It then shows the new selection.
  const { params } = useRoute();
  const left = useRef<{ params: unknown; selection: T }>(undefined);

  const appear = useEffectEvent(() => {
    if (left.current && left.current.params === params) selectAgain(left.current.selection);
  });
  const disappear = useEffectEvent(() => {
    left.current = { params, selection: select(store.getState()) };
  });
  useLayoutEffect(() => {
    if (!isFocused) return undefined;
    appear();
    return () => disappear();
  }, [isFocused]);
}
