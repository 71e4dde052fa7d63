import Constants from 'expo-constants';

/** Reads keys from the configuration that is packaged with the native app. They aren't part of the app's code. */
export const TevrinEnvs = {
  async getKey(name: string): Promise<string> {
    const keys: unknown = Constants.expoConfig?.extra?.environmentKeys;
    const key = typeof keys === 'object' && keys !== null ? Object.entries(keys).find(([own]) => own === name) : null;
    return typeof key?.[1] === 'string' ? key[1] : '';
  },
};
