import { useSyncExternalStore } from 'react';
import { NavigationEvent, NavigationManager } from '@/base/navigation-manager';
import { navigationRef } from '@/base/navigation-ref';

/** Whether the user is on the home page now: what speaks to them there may be ready only after they have moved on. */
export const isHomeInView = (): boolean =>
  navigationRef.isReady() && navigationRef.getCurrentRoute()?.name === 'citizenHomepage';

const subscribe = (onChange: () => void) =>
  NavigationManager.eventEmitter.addListener(NavigationEvent.SCREEN_CHANGE, onChange);

export const useIsHomeInView = (): boolean => useSyncExternalStore(subscribe, isHomeInView);
