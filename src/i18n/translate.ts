import { QELLanguage } from '@contracts/core/language';
import { IsDevelopment } from '@/base/environment';
import { useAppSelector } from '@/base/hooks';
import { getLanguage } from '@/base/profile-state';
import { store } from '@/base/store';
import { isRecord, ownMember, type UnknownRecord } from '@/base/unknown-values';
import { en } from './en';
import { ms } from './ms';
import { refusals } from './refusals';
import { ta } from './ta';
import type { TranslationTable } from './translation-keys';
import { zh } from './zh';

export * as Language from '@contracts/core/language';

export const DEFAULT_LANGUAGE_CODE = QELLanguage.ENGLISH;

/** The languages that users can choose. Each name is written in its own language. */
export const AvailableLanguages = [
  { code: QELLanguage.ENGLISH, text: 'English' },
  { code: QELLanguage.MANDARIN, text: '中文' },
  { code: QELLanguage.MALAY, text: 'Melayu' },
  { code: QELLanguage.TAMIL, text: 'தமிழ்' },
] as const;

type TranslationParams = Readonly<Record<string, string | number>>;

/** These are getters, so that a table's module only runs when its language is first used. */
const builtInTables: Readonly<Record<QELLanguage, TranslationTable>> = {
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

/** The remote texts that override built-in ones. Every change replaces this object and the table of each language. */
const overridesIn = (state: unknown) => valueAt(state, ['remoteStatic', 'data']);

const mergedTables = new Map<string, { overrides: unknown; table: UnknownRecord }>();

/** The built-in texts, merged with the current remote overrides. Unknown languages count as English. */
function importLanguage(language: string): UnknownRecord {
  const code = QELLanguage.fn.values().find((it) => it === language) ?? DEFAULT_LANGUAGE_CODE;
  const overrides = ownMember(overridesIn(store.getState()), code);
  const cached = mergedTables.get(code);
  if (cached && cached.overrides === overrides) return cached.table;
  const builtIn = { ...builtInTables[code], Refusals: refusals[code] };
  const table = isRecord(overrides) ? merge(builtIn, overrides) : builtIn;
  mergedTables.set(code, { overrides, table });
  return table;
}

/** "Events.Label filter" becomes "Events.label-filter". The namespace keeps its capitals. */
export function applyKeyConvention(key: string): string | undefined {
  const [namespace = '', entry, ...rest] = key.split('.');
  if (rest.length > 0) return undefined;
  if (entry === undefined) return namespace.toLowerCase().replace(/\s/g, '-');
  return `${namespace}.${entry.toLowerCase().replaceAll(' ', '-')}`;
}

/**
 * Tries the converted key first, which the overrides use. Some built-in texts have capitals and spaces in their keys,
 * so the original key comes second. An override with an empty text still hides the built-in one.
 */
const findText = (language: string, key: string): string | undefined => {
  const table = importLanguage(language);
  return textAt(table, applyKeyConvention(key)) ?? textAt(table, key);
};

const render = (text: string, params: TranslationParams): string =>
  text.replace(/\{\{(.+?)\}\}/g, (_, name: string) => String(valueAt(params, [name]) ?? ''));

type Lookup = {
  key: string;
  /** By default the profile's language. */
  language?: string;
  profileLanguage: string;
  params?: TranslationParams;
  /** Shows a marker for a missing text. The optimised build of `npm start` shows the English text, as releases do. */
  isDevelopment?: boolean;
};

const showsMarkers = IsDevelopment && __DEV__;

export function lookUp({ key, language, profileLanguage, params, isDevelopment = showsMarkers }: Lookup): string {
  const chosen = language || profileLanguage;
  const missingText = () => {
    if (!isDevelopment) return findText(DEFAULT_LANGUAGE_CODE, key) ?? '';
    return profileLanguage === DEFAULT_LANGUAGE_CODE ? '' : `${chosen.toUpperCase()} Translation`;
  };
  const text = findText(chosen, key) || missingText();
  return params ? render(text, params) : text;
}

/**
 * Returns a text in the given language, by default the user's. The result doesn't change when the user chooses another
 * language, so components use `useTranslation`.
 */
export const translateContext = (key: string, language?: string, params?: TranslationParams): string =>
  lookUp({ key, language, params, profileLanguage: getLanguage(store.getState()) });

/** For analytics and screen names, which are always in English, and for texts without translations. */
export const inEnglish = (key: string, params?: TranslationParams): string =>
  translateContext(key, DEFAULT_LANGUAGE_CODE, params);

/** Returns the user's language. The component renders again when the language changes, or when new texts arrive. */
export function useLanguage(): QELLanguage {
  useAppSelector(overridesIn);
  return useAppSelector(getLanguage);
}

/** Like `translateContext`, but for components: the text follows the user's language and the current overrides. */
export function useTranslation(key: string, params?: TranslationParams): string;
export function useTranslation(key: string | undefined, params?: TranslationParams): string | undefined;
export function useTranslation(key: string | undefined, params?: TranslationParams): string | undefined {
  const profileLanguage = useLanguage();
  return key === undefined ? undefined : lookUp({ key, params, profileLanguage });
}

/** Returns a function that translates, for components with many texts or with texts that they don't always show. */
export function useTexts(): (key: string, params?: TranslationParams) => string {
  const language = useLanguage();
  return (key, params) => translateContext(key, language, params);
}

const activeLanguageCode = (state: unknown) => valueAt(state, ['activeLanguage', 'code']);

/** Both always return undefined, because no slice stores an active language. The user's language is in the profile. */
export const languageSelectors = { getActiveLanguage: activeLanguageCode, getPreviousLanguage: activeLanguageCode };
