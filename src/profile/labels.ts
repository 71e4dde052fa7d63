import { inEnglish, useTranslation } from '@/i18n/translate';

// The analytics identify cards and columns by their English names, whatever the user's language.

/** Props for the header of a card. */
export const useCardTitle = (key: string) => ({ title: useTranslation(key), titleEN: inEnglish(key) });

/** Props for a column of a `ContentsRow`. */
export const useSubject = (key: string) => ({ subject: useTranslation(key), subjectEN: inEnglish(key) });
