import type { TranslationTable } from './translation-keys';

export const ms: Partial<TranslationTable> = {};
