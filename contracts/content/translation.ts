import type { QELLanguage } from '../core';

/** A text in several languages, by language code. Any language can be missing. */
export type QELTranslation = { readonly [L in QELLanguage]?: string };

export const QELTranslation = {
  /** The text in the given language, or else in English. Null if there is no translation at all. */
  get(translation: QELTranslation | null | undefined, language: QELLanguage): string | null | undefined {
    if (!translation) return null;
    return translation[language] || translation.EN;
  },
};
