import { BackHandler, type NativeEventSubscription } from 'react-native';
import { addBackHandler as add, pressBack } from './back-handlers';

export { BackKeyLayer } from './back-handlers';

let subscription: NativeEventSubscription | undefined;

export const addBackHandler: typeof add = (...handler) => {
  // Subscribed anew each time: the system asks the latest first, and the navigation container has a listener of its own.
  subscription?.remove();
  subscription = BackHandler.addEventListener('hardwareBackPress', pressBack);
  return add(...handler);
};
