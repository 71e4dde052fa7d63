import * as SecureStore from 'expo-secure-store';
import { lenient } from './lenient-storage';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const {
  getItem: get,
  setItem: set,
  removeItem: remove,
} = lenient({
  getItem: (key) => SecureStore.getItemAsync(key, options),
  setItem: (key, text) => SecureStore.setItemAsync(key, text, options),
  removeItem: (key) => SecureStore.deleteItemAsync(key, options),
});
