import { navigationRef, rootNavigation } from '@/base/navigation-ref';

const isOpening = () => rootNavigation().getRoute()?.name === 'CommonStack';

/**
 * Resolves when the stack that a reset has just opened shows its page. Navigating earlier changes what the stack opens
 * with: the page would never come.
 */
export function commonStackOpened(): Promise<void> {
  if (!isOpening()) return Promise.resolve();
  return new Promise((resolve) => {
    const unsubscribe = navigationRef.addListener('state', () => {
      if (isOpening()) return;
      unsubscribe();
      resolve();
    });
  });
}
