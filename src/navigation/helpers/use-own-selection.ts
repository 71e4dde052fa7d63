import { useIsFocused, useRoute } from '@react-navigation/native';
import { useEffectEvent, useLayoutEffect, useState } from 'react';
import { useAppSelector } from '@/base/hooks';
import { type AppState, store } from '@/base/store';

/**
 * For a page that shows the record selected in the store. On a page above it, the user may select another record: the
 * page below keeps its own. When they come back, `selectAgain` puts that one back into the store.
 *
 * Returns the selection to show. Give the page's content the record's id as its `key`: it then starts at its top with
 * another record, and stays where it was scrolled to with its own.
 */
export function useOwnSelection<T>(select: (state: AppState) => T, selectAgain: (own: T) => void): T {
  const isFocused = useIsFocused();
  // A page that is opened again gets new parameters. It then shows the new selection.
  const { params } = useRoute();
  const selected = useAppSelector(select);
  const [left, setLeft] = useState<{ params: unknown; selection: T }>();

  const appear = useEffectEvent(() => {
    if (left && left.params === params) selectAgain(left.selection);
    setLeft(undefined);
  });
  const disappear = useEffectEvent(() => setLeft({ params, selection: select(store.getState()) }));
  useLayoutEffect(() => {
    if (!isFocused) return undefined;
    appear();
    return () => disappear();
  }, [isFocused]);
  return left ? left.selection : selected;
}
