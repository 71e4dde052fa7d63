import { QELLanguage } from '@contracts/core/language';
import { Theme } from './theme';

/**
 * The profile slice belongs to a feature, which lower folders may not import. They need its language and theme, so this
 * file reads these by path.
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
