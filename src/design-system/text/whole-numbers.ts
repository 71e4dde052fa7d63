import type { ReactNode } from 'react';

/** Matches whole tags, too, so that addresses in them stay unchanged. */
const GAP = /<[^>]*>|\$ |\d (?=\d)/g;

/** Prevents line breaks within amounts and telephone numbers, such as "$ 100" and "1800 555 0160". */
export const withWholeNumbers = (text: string): string =>
  text.replace(GAP, (found) => (found.startsWith('<') ? found : found.replace(' ', '\u00a0')));

/** Like `withWholeNumbers`, for the children of a text. Nested elements stay unchanged. */
export const wholeNumbersIn = (children: ReactNode): ReactNode => {
  if (typeof children === 'string') return withWholeNumbers(children);
  return Array.isArray(children) ? children.map(wholeNumbersIn) : children;
};
