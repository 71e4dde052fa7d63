import AsyncStorage from '@react-native-async-storage/async-storage';
import { lenient } from './lenient-storage';

export const { getItem, setItem, removeItem } = lenient(AsyncStorage);
export const clear = (): Promise<void> => AsyncStorage.clear();
/** No-op: only a browser can run the app several times at once, in different tabs. */
export const onChangeElsewhere = (_key: string, _listener: () => void): void => {};
