import { useEffect, useEffectEvent } from 'react';
import type { ScreenNavigation } from '@/base/route-params';

/** A link opens every page, also one that can't work without what the pages before it hand on. */
export function useNotFoundInstead(navigation: ScreenNavigation, isSomethingMissing: boolean): void {
  const leave = useEffectEvent(() => {
    if (isSomethingMissing) navigation.replace('pageNotFound');
  });
  useEffect(() => leave(), []);
}
