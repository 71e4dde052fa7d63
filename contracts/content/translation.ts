import type { QELLanguage } from '../core';

/** A text by language code. Any language may be missing. */
export type QELTranslation = { readonly [L in QELLanguage]?: string };

export const QELTranslation = {
  /** The text in the language, else in English; null without a record. */
  get(translation: QELTranslation | null | undefined, language: QELLanguage): string | null | undefined {
    if (!translation) return null;
    return translation[language] || translation.EN;
  },
};
