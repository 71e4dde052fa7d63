import light from '@expo-google-fonts/open-sans/300Light/OpenSans_300Light.ttf';
import regular from '@expo-google-fonts/open-sans/400Regular/OpenSans_400Regular.ttf';
import semiBold from '@expo-google-fonts/open-sans/600SemiBold/OpenSans_600SemiBold.ttf';
import bold from '@expo-google-fonts/open-sans/700Bold/OpenSans_700Bold.ttf';
import './script-fonts';
import { FontFamily } from './theme/tokens';

/** The font files for `expo-font`, under the names that the styles use. */
export const fonts: Record<string, number> = {
  [FontFamily.REGULAR]: regular,
  [FontFamily.SEMI_BOLD]: semiBold,
  [FontFamily.BOLD]: bold,
  [FontFamily.LIGHT]: light,
};
