import { Logger } from '@/base/logger';
import { Nationality } from '@/codes/nationality';

type DisplayTexts = Readonly<Record<string, string>>;

/** Returns a function that looks up display texts. An unknown key is an error in the data, and is logged. */
export function displayValueWithDefault(mapping: DisplayTexts, fallback = '') {
  return (key: string | null | undefined): string => {
    if (!key) return fallback;
    const text = Object.hasOwn(mapping, key) ? mapping[key] : undefined;
    if (text) return text;
    Logger.error(`Unable to resolve ${key} with the following mapping ${JSON.stringify(mapping)}`);
    return fallback;
  };
}

export const NationalityDisplayMapping: DisplayTexts = Object.freeze(
  Object.fromEntries(Object.values(Nationality).map((key) => [key, key.replaceAll('_', ' ')])),
);

export const nationalityDisplayMapper = displayValueWithDefault(NationalityDisplayMapping);
