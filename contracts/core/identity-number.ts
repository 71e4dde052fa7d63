import { Regex } from './regex';

const WEIGHTS = [3, 5, 7, 9, 11, 13, 17];
const CHECK_LETTERS = 'ABCDEFGHJKLMNPRTUVWXYZQ';

/**
 * Calculates the last letter from the first letter and a weighted sum of the digits. This rule is specific to the
 * country, and only implemented here.
 */
function checkLetterOf(firstLetter: string, digits: string): string {
  const sum = WEIGHTS.reduce((total, weight, position) => total + weight * Number(digits[position]), 0);
  return CHECK_LETTERS[(sum + 'STFGM'.indexOf(firstLetter) * 3) % CHECK_LETTERS.length] ?? '';
}

export function validateJwdxqb(value: unknown): boolean {
  if (typeof value !== 'string' || !Regex.JWDXQB.test(value)) return false;
  return value.at(-1) === checkLetterOf(value.charAt(0), value.slice(1, 8));
}

/** Creates a valid identity number for samples and tests. `serial` provides the digits. */
export function sampleJwdxqb(firstLetter: 'S' | 'T' | 'F' | 'G' | 'M' = 'S', serial = 1234567): string {
  const digits = String(Math.abs(Math.trunc(serial)) % 10_000_000).padStart(7, '0');
  return `${firstLetter}${digits}${checkLetterOf(firstLetter, digits)}`;
}

export const RedactUtils = {
  /** Masks everything except for the first letter and the last four characters. */
  redactJwdxqb: (value: string): string =>
    value.length > 5 ? `${value.charAt(0)}${'*'.repeat(value.length - 5)}${value.slice(-4)}` : '*'.repeat(value.length),
};
