import Constants from 'expo-constants';

/** Keys that the native side holds: they stand in the packaged configuration, not in the app's code. */
export const TevrinEnvs = {
  async getKey(name: string): Promise<string> {
    const keys: unknown = Constants.expoConfig?.extra?.environmentKeys;
    const key = typeof keys === 'object' && keys !== null ? Object.entries(keys).find(([own]) => own === name) : null;
    return typeof key?.[1] === 'string' ? key[1] : '';
  },
};
