import { inEnglish, useTranslation } from '@/i18n/translate';

// The analytics know what is on the profile pages by its English name, whatever the user's language.

/** For the header of a card. */
export const useCardTitle = (key: string) => ({ title: useTranslation(key), titleEN: inEnglish(key) });

/** For a column of a `ContentsRow`. */
export const useSubject = (key: string) => ({ subject: useTranslation(key), subjectEN: inEnglish(key) });
