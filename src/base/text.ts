type MaybeText = string | null | undefined;

/** "İ", as in "TÜRKİYE", becomes a plain "i". By itself, `toLowerCase` would give it a second dot. */
const toSmallLetters = (text: string) => text.toLowerCase().replaceAll('i\u0307', 'i');

/** Government registers write everything in capitals. A text with small letters is already as its owner wants it. */
const withoutCapitals = (text: string) => (text === text.toUpperCase() ? toSmallLetters(text) : text);

const raiseFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const capitalizeFirstLetter = (text: MaybeText): string => raiseFirst(withoutCapitals(text ?? ''));

export const capitalizeTheFirstLetterOfEachWord = (text: MaybeText): string =>
  withoutCapitals(text ?? '').replace(/\S+/g, raiseFirst);

/** Articles, conjunctions and prepositions of fewer than four letters. */
const SMALL_WORDS = new Set(
  'a an the and but for nor or so yet as at by if in of off on out per to up via vs'.split(' '),
);

/** Those in the names of occupations and countries. */
const ABBREVIATIONS = /\b(d\.p\.r|ent|ict|it|lrt|mrt|nec|sar|us)\b/gi;

/** Capitalises the words of a headline. Letters after a hyphen, slash or bracket within a word stay small. */
export const APStyleTitleCase = (text: MaybeText): string =>
  toSmallLetters((text ?? '').trim())
    .split(' ')
    .map((word, index, { length }) =>
      SMALL_WORDS.has(word) && index > 0 && index < length - 1 ? word : raiseFirst(word),
    )
    .join(' ')
    .replace(ABBREVIATIONS, (it) => it.toUpperCase());

/** Replaces every occurrence. Both texts are taken literally, not as patterns. */
export const findAndReplace = (text: MaybeText, search: string, replacement: string): string =>
  (text ?? '').split(search).join(replacement);
