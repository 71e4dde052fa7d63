import { useSyncExternalStore } from 'react';
import { NavigationEvent, NavigationManager } from '@/base/navigation-manager';
import { navigationRef } from '@/base/navigation-ref';

/** Whether the home page is in view. Check this before opening something there: the user may have moved on. */
export const isHomeInView = (): boolean =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'citizenHomepage';

const subscribe = (onChange: () => void) =>
  NavigationManager.eventEmitter.addListener(NavigationEvent.SCREEN_CHANGE, onChange);

export const useIsHomeInView = (): boolean => useSyncExternalStore(subscribe, isHomeInView);
