import { loadAsync } from 'expo-font';

/** Makes font files available under the given names. */
export const loadFonts = (fonts: Record<string, number>): Promise<void> => loadAsync(fonts);
