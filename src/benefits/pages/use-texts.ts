import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { type TranslationParams, translateContext } from '@/i18n/translate';

/** Looks up a page's texts in the user's language. The page is drawn again when that changes. */
export function useTexts() {
  const language = useAppSelector(getLanguage);
  return (key: string, params?: TranslationParams) => translateContext(key, language, params);
}
