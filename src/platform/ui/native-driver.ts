import { Platform } from 'react-native';

/** What to give as `useNativeDriver`: the browser has no native driver and would warn about the wish for one. */
export const nativeDriver = Platform.OS !== 'web';
