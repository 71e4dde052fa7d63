import { Logger } from '@/base/logger';
import { Nationality } from '@/codes/nationality';

type DisplayTexts = Readonly<Record<string, string>>;

/** Looks texts up that users see. A key that the table lacks is a fault in the data, which the log tells. */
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
