import type { TranslationTable } from './translation-keys';

export const ta: Partial<TranslationTable> = {};
