import { QELLanguage } from '@contracts/core/language';
import { IsDevelopment } from '@/base/environment';
import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { store } from '@/base/store';
import { isRecord, ownMember, type UnknownRecord } from '@/base/unknown-values';
import { en } from './en';
import { ms } from './ms';
import { ta } from './ta';
import type { TranslationTable } from './translation-keys';
import { zh } from './zh';

export * as Language from '@contracts/core/language';

export const DEFAULT_LANGUAGE_CODE = QELLanguage.ENGLISH;

/** What the language pickers offer; each language is named in itself. */
export const AvailableLanguages = [
  { code: QELLanguage.ENGLISH, text: 'English' },
  { code: QELLanguage.MANDARIN, text: '中文' },
  { code: QELLanguage.MALAY, text: 'Melayu' },
  { code: QELLanguage.TAMIL, text: 'தமிழ்' },
] as const;

type TranslationParams = Readonly<Record<string, string | number>>;

/** A table's module runs when its language is first shown. */
const builtInTables: Readonly<Record<string, TranslationTable>> = {
  get EN() {
    return en;
  },
  get ZH() {
    return zh;
  },
  get MS() {
    return ms;
  },
  get TA() {
    return ta;
  },
};

const valueAt = (source: unknown, path: readonly string[]): unknown => path.reduce(ownMember, source);

const textAt = (table: UnknownRecord, key: string | undefined): string | undefined => {
  const value = key === undefined ? undefined : valueAt(table, key.split('.'));
  return typeof value === 'string' ? value : undefined;
};

function merge(base: UnknownRecord, overrides: UnknownRecord): UnknownRecord {
  const merged: Record<string, unknown> = { ...base };
  for (const [name, value] of Object.entries(overrides)) {
    if (name === '__proto__') continue;
    const below = ownMember(base, name);
    merged[name] = isRecord(value) ? merge(isRecord(below) ? below : {}, value) : value;
  }
  return merged;
}

const mergedTables = new Map<string, { overrides: UnknownRecord; table: UnknownRecord }>();

/** The built-in table with the remote overrides in force laid over it. Any code but the four means English. */
function importLanguage(language: string): UnknownRecord {
  const code = Object.hasOwn(builtInTables, language) ? language : DEFAULT_LANGUAGE_CODE;
  const builtIn = builtInTables[code] ?? en;
  const overrides = valueAt(store.getState(), ['remoteStatic', 'data', code]);
  if (!isRecord(overrides)) return builtIn;

  // Loading or resetting the overrides replaces their record, so the same record means the same texts.
  const cached = mergedTables.get(code);
  if (cached?.overrides === overrides) return cached.table;
  const table = merge(builtIn, overrides);
  mergedTables.set(code, { overrides, table });
  return table;
}

/** "Events.Label filter" is stored as "Events.label-filter"; the namespace keeps its capitals. */
export function applyKeyConvention(key: string): string | undefined {
  const [namespace = '', entry, ...rest] = key.split('.');
  if (rest.length > 0) return undefined;
  if (entry === undefined) return namespace.toLowerCase().replace(/\s/g, '-');
  return `${namespace}.${entry.toLowerCase().replaceAll(' ', '-')}`;
}

/**
 * Overrides are stored under the converted key, while some built-in entries keep capitals and spaces: so the key as
 * passed comes second. An override with an empty text still hides the built-in one.
 */
const findText = (language: string, key: string): string | undefined => {
  const table = importLanguage(language);
  return textAt(table, applyKeyConvention(key)) ?? textAt(table, key);
};

const render = (text: string, params: TranslationParams): string =>
  text.replace(/\{\{(.+?)\}\}/g, (_, name: string) => String(valueAt(params, [name]) ?? ''));

type Lookup = {
  key: string;
  /** The language to show; the profile's when absent. */
  language?: string;
  profileLanguage: string;
  params?: TranslationParams;
  /** A development build makes visible what no table has. Texts left empty on purpose are English in every build. */
  isDevelopment?: boolean;
};

export function lookUp({ key, language, profileLanguage, params, isDevelopment = IsDevelopment }: Lookup): string {
  const chosen = language || profileLanguage;
  const found = findText(chosen, key);
  const missingText = () => {
    if (!isDevelopment || found === '') return findText(DEFAULT_LANGUAGE_CODE, key) ?? '';
    return profileLanguage === DEFAULT_LANGUAGE_CODE ? '' : `${chosen.toUpperCase()} Translation`;
  };
  const text = found || missingText();
  return params ? render(text, params) : text;
}

/**
 * The text of a key in the user's language, or in the one given, as of now: whoever keeps the result looks it up again
 * when the profile language changes.
 */
export const translateContext = (key: string, language?: string, params?: TranslationParams): string =>
  lookUp({ key, language, params, profileLanguage: getLanguage(store.getState()) });

/** For analytics and screen names, which are in English whatever the user's language, and for texts without translations. */
export const inEnglish = (key: string, params?: TranslationParams): string =>
  translateContext(key, DEFAULT_LANGUAGE_CODE, params);

/** `translateContext` for screens, which are drawn again when the user changes the language. */
export function useTranslation(key: string, params?: TranslationParams): string;
export function useTranslation(key: string | undefined, params?: TranslationParams): string | undefined;
export function useTranslation(key: string | undefined, params?: TranslationParams): string | undefined {
  const profileLanguage = useAppSelector(getLanguage);
  return key === undefined ? undefined : lookUp({ key, params, profileLanguage });
}

/** For screens with many texts, or with some that only show at times. */
export function useTexts(): (key: string, params?: TranslationParams) => string {
  const language = useAppSelector(getLanguage);
  return (key, params) => translateContext(key, language, params);
}

const activeLanguageCode = (state: unknown) => valueAt(state, ['activeLanguage', 'code']);

/** No slice keeps an active language, so both give none: the user's language is the profile's. */
export const languageSelectors = { getActiveLanguage: activeLanguageCode, getPreviousLanguage: activeLanguageCode };
