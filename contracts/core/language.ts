import { type EnumValue, enumOf } from './enumerations';

export const QELLanguage = enumOf({ ENGLISH: 'EN', MANDARIN: 'ZH', MALAY: 'MS', TAMIL: 'TA' }, (fn) => ({
  /** Accepts the code or the name of a language, in any letter case. */
  toEnumValue(input: unknown): 'EN' | 'ZH' | 'MS' | 'TA' | undefined {
    const value = fn.toEnumValue(input);
    if (value || typeof input !== 'string') return value;
    const names: string[] = fn.keys();
    return fn.values()[names.indexOf(input.toUpperCase())];
  },
}));
export type QELLanguage = EnumValue<typeof QELLanguage>;
