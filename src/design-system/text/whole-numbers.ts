import type { ReactNode } from 'react';

/** Tags are passed over: an address in one has to stay as it is. */
const GAP = /<[^>]*>|\$ |\d (?=\d)/g;

/** No line ends within "$ 100" or "1800 555 0160". */
export const withWholeNumbers = (text: string): string =>
  text.replace(GAP, (found) => (found.startsWith('<') ? found : found.replace(' ', '\u00a0')));

/** The same for what a text holds besides other elements. */
export const wholeNumbersIn = (children: ReactNode): ReactNode => {
  if (typeof children === 'string') return withWholeNumbers(children);
  return Array.isArray(children) ? children.map(wholeNumbersIn) : children;
};
