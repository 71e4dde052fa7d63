import Constants from 'expo-constants';
import { TevrinEnvs as localBackend } from './environment-keys.web';

/** Reads keys from the configuration that is packaged with the native app. They aren't part of the app's code. */
const packaged = {
  async getKey(name: string): Promise<string> {
    const keys: unknown = Constants.expoConfig?.extra?.environmentKeys;
    const key = typeof keys === 'object' && keys !== null ? Object.entries(keys).find(([own]) => own === name) : null;
    return typeof key?.[1] === 'string' ? key[1] : '';
  },
};

/** Development builds get their flags from the local backend, like browsers. */
export const TevrinEnvs = __DEV__ ? localBackend : packaged;
