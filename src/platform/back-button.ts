import { BackHandler, type NativeEventSubscription } from 'react-native';
import { addBackHandler as add, pressBack } from './back-handlers';

export { BackKeyLayer } from './back-handlers';

let subscription: NativeEventSubscription | undefined;

export const addBackHandler: typeof add = (...handler) => {
  // Subscribes again to stay ahead of the navigation container's listener: the system asks the latest one first.
  subscription?.remove();
  subscription = BackHandler.addEventListener('hardwareBackPress', pressBack);
  return add(...handler);
};
