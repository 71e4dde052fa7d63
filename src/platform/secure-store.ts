import * as SecureStore from 'expo-secure-store';

const options = { keychainAccessible: SecureStore.WHEN_UNLOCKED_THIS_DEVICE_ONLY };

export const set = (key: string, text: string): Promise<void> => SecureStore.setItemAsync(key, text, options);

/** Null when nothing is stored under the key. */
export const get = (key: string): Promise<string | null> => SecureStore.getItemAsync(key, options);

export const remove = (key: string): Promise<void> => SecureStore.deleteItemAsync(key, options);
