import { BackHandler } from 'react-native';
import type { Unsubscribe } from './types';

/** The latest handler is asked first; true ends the press there. */
export function addBackHandler(handler: () => boolean): Unsubscribe {
  const subscription = BackHandler.addEventListener('hardwareBackPress', handler);
  return () => subscription.remove();
}
