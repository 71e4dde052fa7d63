// Exported as `Utils`: random values that the builders share.
import type { QELTranslation } from '../content/translation';
import { QELLanguage, sampleJwdxqb } from '../core';
import { digits, oneOf, wholeNumber, words } from './random-values';

/** After this many repeats in a row, there are probably no other values. */
const MOST_REPEATS = 1000;

export interface RandomArrayOptions<T> {
  /** Limits for the number of values. Both are included. */
  min: number;
  max: number;
  /** The values to choose from. A generator takes precedence. */
  elements?: readonly T[];
  generator?: () => T;
  /** Avoids duplicates. The list is shorter if there aren't enough different values. */
  unique?: boolean;
}

export function randomArray<T>({ min, max, elements = [], generator, unique }: RandomArrayOptions<T>): T[] {
  const length = wholeNumber(min, max);
  const values: T[] = [];
  let repeats = 0;
  while (values.length < length && repeats < MOST_REPEATS) {
    const value = generator ? generator() : oneOf(elements);
    if (unique && values.includes(value)) {
      repeats++;
    } else {
      values.push(value);
      repeats = 0;
    }
  }
  return values;
}

/** A text in every language. */
export const randomQELTranslation = ({ generator = words }: { generator?: () => string } = {}): QELTranslation =>
  Object.fromEntries(QELLanguage.fn.values().map((language) => [language, generator()]));

export const randomQZJwdxqb = (): string => sampleJwdxqb(oneOf(['S', 'T', 'F', 'G', 'M']), Number(digits(7)));
export const randomQZPostalCode = (): string => digits(6);
export const randomQZPhoneNumber = (): string => oneOf(['3', '6', '8', '9']) + digits(7);
