import { QELTranslation } from '../../contracts/content/translation';
import { QELLanguage } from '../../contracts/core';

export const texts = (EN: string, ZH: string, MS: string, TA: string): QELTranslation => ({ EN, ZH, MS, TA });

/** Falls back to English for an unknown language or a missing translation. */
export const inLanguage = (translation: QELTranslation, language: unknown): string =>
  QELTranslation.get(translation, QELLanguage.fn.toEnumValue(language) ?? QELLanguage.ENGLISH) ?? '';
