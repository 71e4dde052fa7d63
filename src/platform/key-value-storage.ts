import AsyncStorage from '@react-native-async-storage/async-storage';
import { lenient } from './lenient-storage';

export const { getItem, setItem, removeItem } = lenient(AsyncStorage);
export const clear = (): Promise<void> => AsyncStorage.clear();
/** Only a browser runs the app more than once. */
export const onChangeElsewhere = (_key: string, _listener: () => void): void => {};
