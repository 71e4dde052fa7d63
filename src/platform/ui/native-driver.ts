import { Platform } from 'react-native';

/** For `useNativeDriver`: browsers have no native driver, and React Native would warn about it. */
export const nativeDriver = Platform.OS !== 'web';
