import { useLayoutEffect, useState } from 'react';
import { useAppSelector } from '@/base/hooks';
import type { ScreenNavigation } from '@/base/route-params';
import type { AppState } from '@/base/store';

/** A link can open a later step by itself: without what the steps before have asked, it gives way to the first one. */
export function useStartedFeedback(navigation: ScreenNavigation, isStarted: (state: AppState) => boolean): void {
  const isStartedNow = useAppSelector(isStarted);
  // Decided once: what has been sent is forgotten while the page is still there.
  const [wasStarted] = useState(isStartedNow);
  useLayoutEffect(() => {
    if (!wasStarted) navigation.replace('contactUs');
  }, [wasStarted, navigation]);
}
