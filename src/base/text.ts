type MaybeText = string | null | undefined;

/** Registers write in capitals throughout; a text that has small letters is written as its owner wants it. */
const withoutCapitals = (text: string) => (text === text.toUpperCase() ? text.toLowerCase() : text);

const raiseFirst = (text: string) => text.charAt(0).toUpperCase() + text.slice(1);

export const capitalizeFirstLetter = (text: MaybeText): string => raiseFirst(withoutCapitals(text ?? ''));

export const capitalizeTheFirstLetterOfEachWord = (text: MaybeText): string =>
  withoutCapitals(text ?? '').replace(/\S+/g, raiseFirst);

/** Articles, conjunctions and prepositions of fewer than four letters. */
const SMALL_WORDS = new Set(
  'a an the and but for nor or so yet as at by if in of off on out per to up via vs'.split(' '),
);

/** A headline's capitals. What follows a hyphen, slash or bracket inside a word stays small. */
export const APStyleTitleCase = (text: MaybeText): string =>
  (text ?? '')
    .trim()
    .toLowerCase()
    .split(' ')
    .map((word, index, { length }) =>
      SMALL_WORDS.has(word) && index > 0 && index < length - 1 ? word : raiseFirst(word),
    )
    .join(' ');

/** Replaces every occurrence; both texts are taken as they stand. */
export const findAndReplace = (text: MaybeText, search: string, replacement: string): string =>
  (text ?? '').split(search).join(replacement);
