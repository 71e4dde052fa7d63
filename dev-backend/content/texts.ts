import { QELTranslation } from '../../contracts/content/translation';
import { QELLanguage } from '../../contracts/core';

export const texts = (EN: string, ZH: string, MS: string, TA: string): QELTranslation => ({ EN, ZH, MS, TA });

/** What an unknown language asks for comes in English, like what has no translation. */
export const inLanguage = (translation: QELTranslation, language: unknown): string =>
  QELTranslation.get(translation, QELLanguage.fn.toEnumValue(language) ?? QELLanguage.ENGLISH) ?? '';
