import type { TranslationTable } from './translation-keys';

export const zh: Partial<TranslationTable> = {};
