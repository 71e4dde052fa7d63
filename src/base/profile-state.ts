import { QELLanguage } from '@contracts/core/language';
import { Theme } from './theme';

/**
 * The profile slice belongs to a feature. What every floor needs of it, the language and the theme, is read by path,
 * so that nobody below has to know that feature.
 */
interface WithUserProfile {
  readonly profile?: {
    readonly userProfile?: { readonly language?: string | null; readonly ageGroup?: string | null };
  };
}

function userProfileOf(state: object | undefined) {
  const holder: WithUserProfile = state ?? {};
  return holder.profile?.userProfile;
}

export function getLanguage(state: object | undefined): QELLanguage {
  const language = userProfileOf(state)?.language;
  return QELLanguage.fn.values().find((code) => code === language) ?? QELLanguage.ENGLISH;
}

export const getTheme = (state: object | undefined): Theme =>
  userProfileOf(state)?.ageGroup === 'SENIOR' ? Theme.THEME_2 : Theme.THEME_1;
